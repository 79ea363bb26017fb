import Analytics, { type AnalyticsEvent } from '@/core/analytics/Analytics';

/** Reports a screen's events. The visit itself is reported by `TrackedScreen`. */
export const useTrackedScreen = (name: string) => ({
  getScreenName: () => name,

  /** The event's name consists of the screen and the action: "settings: Button Pressed". */
  trackRunvikEvent: (action?: string, screen = name, event?: AnalyticsEvent, extra?: unknown) =>
    Analytics.trackEvent(screen || name, action, event, extra),
});
