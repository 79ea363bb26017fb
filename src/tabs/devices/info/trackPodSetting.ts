import Analytics, { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { screens } from '@/core/analytics/screens';

/** In analytics the pod's commands belong to the settings screen, wherever they are given. */
export const trackPodSetting = (label: string, event: keyof typeof AnalyticsEventNames) =>
  Analytics.trackEvent(screens.SettingsScreen, label, new AnalyticsEvent(AnalyticsEventNames[event]));
