import { Mixpanel } from 'mixpanel-react-native';

type Properties = Readonly<Record<string, unknown>>;

export interface AnalyticsClient {
  track: (title: string, properties?: Properties) => void;
  /** The next event of the same title then tells how long it took. */
  timeEvent: (title: string) => void;
  identify: (distinctId: string) => void;
  registerSuperProperties: (properties: Properties) => void;
  getPeople: () => { set: (properties: Properties) => void };
  reset: () => void;
  flush: () => void;
}

const doNothing = () => {};

/** What a build without the service's token reports to. */
const silentClient: AnalyticsClient = {
  track: doNothing,
  timeEvent: doNothing,
  identify: doNothing,
  registerSuperProperties: doNothing,
  getPeople: () => ({ set: doNothing }),
  reset: doNothing,
  flush: doNothing,
};

export const createAnalyticsClient = (token: string | undefined): AnalyticsClient => {
  if (!token) {
    return silentClient;
  }
  const client = new Mixpanel(token, false);
  client.init().catch(doNothing);
  return client;
};
