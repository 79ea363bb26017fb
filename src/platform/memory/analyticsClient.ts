import type { AnalyticsClient } from '@/platform/services/analyticsClient';
import { silentAnalytics } from '@/platform/services/silentAnalytics';

/** All reported events in their order, for tests to check. */
export const reportedEvents: { title: string; properties?: Readonly<Record<string, unknown>> }[] = [];

export const createAnalyticsClient = (): AnalyticsClient => ({
  ...silentAnalytics,
  track: (title, properties) => {
    reportedEvents.push({ title, properties });
  },
});
