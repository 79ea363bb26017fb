import type { AnalyticsClient } from '@/platform/services/analyticsClient';
import { silentAnalytics } from '@/platform/services/silentAnalytics';

/** Everything that was reported, in order, for tests that ask. */
export const reportedEvents: { title: string; properties?: Readonly<Record<string, unknown>> }[] = [];

export const createAnalyticsClient = (): AnalyticsClient => ({
  ...silentAnalytics,
  track: (title, properties) => {
    reportedEvents.push({ title, properties });
  },
});
