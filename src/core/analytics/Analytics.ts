import { isRecord } from '@/core/isRecord';
import type { AnalyticsEventNames } from './AnalyticsEventNames';
import { MixpanelInstance } from './MixpanelInstance';

export type AnalyticsProperties = Readonly<Record<string, unknown>>;

/** The details of an event. Only `params` is sent; `name` tells readers of the code which event it is. */
export class AnalyticsEvent {
  constructor(
    readonly name: (typeof AnalyticsEventNames)[keyof typeof AnalyticsEventNames],
    readonly params?: AnalyticsProperties,
  ) {}
}

/** Reports events and screen views to the analytics service. */
const Analytics = {
  trackScreenView(screenName: string) {
    MixpanelInstance.track(`Entered ${screenName}`);
  },

  trackScreenViewExit(screenName: string) {
    MixpanelInstance.track(`Exit ${screenName}`);
  },

  trackEvent(title: string, label?: string, event?: AnalyticsEvent, extraProperties?: unknown) {
    const extra = isRecord(extraProperties) ? extraProperties : undefined;
    MixpanelInstance.track(label ? `${title}: ${label}` : title, { ...event?.params, ...extra });
  },

  setUserProperty(name: string, value: unknown) {
    MixpanelInstance.getPeople().set({ [name]: value });
  },
};

export default Analytics;
