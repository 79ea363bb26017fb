import { SERVER_ROUTING_ENDPOINT } from '../config/AppConfig';
import { EnvConfig } from '../config/EnvConfig';
import { isRecord } from '../isRecord';
import { logError } from '../log';
import { RUNVIK_API_SERVER_CACHE, retrieveData, storeData } from '../storage/keyValueStorage';
import type { Api } from './Api';
import { BASE_URL, setApiBaseUrl } from './baseUrl';
import { path, type Segment } from './path';

const GET_USER_SERVER = ({ id }: { id: Segment }) => `${SERVER_ROUTING_ENDPOINT}/server/2/${path`${id}`}`;

/** The routing service's answer. */
interface UserServerRecord {
  domain: string;
  apiFolder: string;
}

const isUserServerRecord = (data: unknown): data is UserServerRecord =>
  isRecord(data) && typeof data.domain === 'string' && typeof data.apiFolder === 'string';

/** Answers, and is answered, only where the build names the service. */
const isRoutingOn = () =>
  EnvConfig.SERVER_ROUTING_ENABLED && Boolean(SERVER_ROUTING_ENDPOINT && EnvConfig.SERVER_ROUTING_TOKEN);

/**
 * The address of the server that holds a user's data. Null when routing is off, silent or knows nothing of
 * him: then the server in force is as good as any.
 */
export const findUserServer = async (api: Api, userKey: string) => {
  if (!isRoutingOn()) {
    return null;
  }
  try {
    const { data } = await api.get(GET_USER_SERVER({ id: userKey }), {
      headers: { 'x-auth': EnvConfig.SERVER_ROUTING_TOKEN ?? '' },
    });
    return isUserServerRecord(data) && data.domain ? `${data.domain}/${data.apiFolder}` : null;
  } catch (error) {
    logError(error);
    return null;
  }
};

/** From now on, and at the next start too, requests go there. */
export const moveToServer = async (url: string) => {
  await storeData(RUNVIK_API_SERVER_CACHE, url);
  setApiBaseUrl(url);
};

/** Returns to the server found at the last sign-in. */
export const discoverApiEndpoint = async () => {
  if (isRoutingOn()) {
    const known = await retrieveData(RUNVIK_API_SERVER_CACHE);
    await moveToServer(typeof known === 'string' ? known : BASE_URL);
  }
};
