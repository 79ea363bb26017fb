import Analytics, { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { screens } from '@/core/analytics/screens';

/** Reports a command to the pod. Analytics count it under the settings screen, whichever screen sent it. */
export const trackPodSetting = (label: string, event: keyof typeof AnalyticsEventNames) =>
  Analytics.trackEvent(screens.SettingsScreen, label, new AnalyticsEvent(AnalyticsEventNames[event]));
