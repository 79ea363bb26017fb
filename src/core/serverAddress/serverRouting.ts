import type { Api } from '@/core/api/Api';
import { encodeSegment, type Segment } from '@/core/api/endpoint';
import { SERVER_ROUTING_ENDPOINT } from '@/core/config/AppConfig';
import { EnvConfig } from '@/core/config/EnvConfig';
import { isRecord } from '@/core/isRecord';
import { logError } from '@/core/log';
import { RUNVIK_API_SERVER_CACHE, retrieveData, storeData } from '@/core/storage/keyValueStorage';
import { BASE_URL, setApiBaseUrl } from './baseUrl';

const GET_USER_SERVER = ({ id }: { id: Segment }) =>
  `${SERVER_ROUTING_ENDPOINT}/server/2/${encodeSegment(id)}`;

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
