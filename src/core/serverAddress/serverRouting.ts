import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { encodeSegment, type Segment } from '@/core/api/endpoint';
import { SERVER_ROUTING_ENDPOINT } from '@/core/config/AppConfig';
import { EnvConfig } from '@/core/config/EnvConfig';
import { parseData } from '@/core/data/parseData';
import { logDebugInfo, logError } from '@/core/log';
import { RUNVIK_API_SERVER_CACHE, retrieveData, storeData } from '@/core/storage/keyValueStorage';
import { setApiBaseUrl } from './baseUrl';
import { trustedServer } from './trustedServer';

const GET_USER_SERVER = ({ id }: { id: Segment }) =>
  `${SERVER_ROUTING_ENDPOINT}/server/2/${encodeSegment(id)}`;

/** The routing service's answer. Both texts are empty for an unknown user. */
const UserServerRecord = v.object({ domain: v.string(), apiFolder: v.string() });

/** The sign-in can continue without the answer, so the timeout is short. */
const ROUTING_TIMEOUT_MS = 5000;

const isRoutingOn = () =>
  EnvConfig.SERVER_ROUTING_ENABLED && Boolean(SERVER_ROUTING_ENDPOINT && EnvConfig.SERVER_ROUTING_TOKEN);

/**
 * The address of the server that holds a user's data. Null when routing is off or has no usable answer: then
 * the current server is used.
 */
export const findUserServer = async ({ direct }: Api, userKey: string) => {
  if (!isRoutingOn()) {
    return null;
  }
  try {
    const { data } = await direct.get(GET_USER_SERVER({ id: userKey }), {
      headers: { 'x-auth': EnvConfig.SERVER_ROUTING_TOKEN ?? '' },
      timeoutMs: ROUTING_TIMEOUT_MS,
    });
    const answer = parseData(UserServerRecord, data);
    if (!answer?.domain) {
      return null;
    }
    const server = trustedServer(`${answer.domain}/${answer.apiFolder}`);
    if (!server) {
      logDebugInfo('The routing service named a server that this build does not trust');
    }
    return server;
  } catch (error) {
    logError(error);
    return null;
  }
};

/** Sends all further requests to this server, also after a restart. */
export const moveToServer = async (url: string) => {
  await storeData(RUNVIK_API_SERVER_CACHE, url);
  setApiBaseUrl(url);
};

/** Restores the server of the last sign-in. Must run before any request of its user. */
export const discoverApiEndpoint = async () => {
  const known = isRoutingOn() && trustedServer(await retrieveData(RUNVIK_API_SERVER_CACHE));
  if (known) {
    setApiBaseUrl(known);
  }
};
