import type { AnalyticsClient } from './analyticsClient';

const doNothing = () => {};

/** Accepts all events, but sends none. */
export const silentAnalytics: AnalyticsClient = {
  track: doNothing,
  timeEvent: doNothing,
  identify: doNothing,
  registerSuperProperties: doNothing,
  getPeople: () => ({ set: doNothing }),
  reset: doNothing,
  flush: doNothing,
};
