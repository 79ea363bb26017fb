import type { AnalyticsClient } from './analyticsClient';

const doNothing = () => {};

/** Takes every report and sends none. */
export const silentAnalytics: AnalyticsClient = {
  track: doNothing,
  timeEvent: doNothing,
  identify: doNothing,
  registerSuperProperties: doNothing,
  getPeople: () => ({ set: doNothing }),
  reset: doNothing,
  flush: doNothing,
};
