import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';

/** Reports what was done on the settings screen. */
export const trackSetting = (label: string) => Analytics.trackEvent(screens.SettingsScreen, label);
