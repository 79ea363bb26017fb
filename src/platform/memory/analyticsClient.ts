import type { AnalyticsClient } from '../analyticsClient';

/** Everything that was reported, in order, for tests that ask. */
export const reportedEvents: { title: string; properties?: Readonly<Record<string, unknown>> }[] = [];

const doNothing = () => {};

export const createAnalyticsClient = (): AnalyticsClient => ({
  track: (title, properties) => {
    reportedEvents.push({ title, properties });
  },
  timeEvent: doNothing,
  identify: doNothing,
  registerSuperProperties: doNothing,
  getPeople: () => ({ set: doNothing }),
  reset: doNothing,
  flush: doNothing,
});
