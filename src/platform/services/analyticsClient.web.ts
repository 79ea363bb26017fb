import { silentAnalytics } from './silentAnalytics';

/** The browser is for trying the app: nobody's use of it is reported. */
export const createAnalyticsClient = (_token: string | undefined) => silentAnalytics;
