import { Mixpanel } from 'mixpanel-react-native';
import { silentAnalytics } from './silentAnalytics';

type Properties = Readonly<Record<string, unknown>>;

export interface AnalyticsClient {
  track: (title: string, properties?: Properties) => void;
  /** Starts a timer: the next event with this title reports the time since this call. */
  timeEvent: (title: string) => void;
  identify: (distinctId: string) => void;
  registerSuperProperties: (properties: Properties) => void;
  getPeople: () => { set: (properties: Properties) => void };
  reset: () => void;
  flush: () => void;
}

/** A build without the service's token reports nothing. */
export const createAnalyticsClient = (token: string | undefined): AnalyticsClient => {
  if (!token) {
    return silentAnalytics;
  }
  const client = new Mixpanel(token, false);
  client.init().catch(() => {});
  return client;
};
