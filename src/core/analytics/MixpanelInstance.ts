import { EnvConfig } from '@/core/config/EnvConfig';
import { type AnalyticsClient, createAnalyticsClient } from '@/platform/services/analyticsClient';

/** The app's only client of the analytics service. Without a token it sends nothing. */
export const MixpanelInstance: AnalyticsClient = createAnalyticsClient(EnvConfig.MIXPANEL_API_TOKEN);
