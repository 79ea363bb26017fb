import { EnvConfig } from '@/core/config/EnvConfig';
import { type AnalyticsClient, createAnalyticsClient } from '@/platform/services/analyticsClient';

/** The one client of the analytics service; without a token it takes everything and sends nothing. */
export const MixpanelInstance: AnalyticsClient = createAnalyticsClient(EnvConfig.MIXPANEL_API_TOKEN);
