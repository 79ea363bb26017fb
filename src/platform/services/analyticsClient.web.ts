import { silentAnalytics } from './silentAnalytics';

/** Reports nothing, since the browser is only for trying the app. */
export const createAnalyticsClient = (_token: string | undefined) => silentAnalytics;
