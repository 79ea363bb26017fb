import type { AnalyticsClient } from './analyticsClient';

const doNothing = () => {};

/** The browser is for trying the app: nobody's use of it is reported. */
export const createAnalyticsClient = (_token: string | undefined): AnalyticsClient => ({
  track: doNothing,
  timeEvent: doNothing,
  identify: doNothing,
  registerSuperProperties: doNothing,
  getPeople: () => ({ set: doNothing }),
  reset: doNothing,
  flush: doNothing,
});
