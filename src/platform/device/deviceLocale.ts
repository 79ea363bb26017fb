import { getLocales } from 'expo-localization';

/** The first language in the phone's settings, such as "fr-FR". */
export const getDeviceLocale = () => getLocales()[0]?.languageTag ?? 'en';

export const usesMetricSystem = () => getLocales()[0]?.measurementSystem !== 'us';
