import { getLocales } from 'expo-localization';

/** The language the phone's owner put first, such as "fr-FR". */
export const getDeviceLocale = () => getLocales()[0]?.languageTag ?? 'en';

export const usesMetricSystem = () => getLocales()[0]?.measurementSystem !== 'us';
