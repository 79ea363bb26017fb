export const getDeviceLocale = () => navigator.language || 'en';

export const usesMetricSystem = () => !getDeviceLocale().endsWith('-US');
