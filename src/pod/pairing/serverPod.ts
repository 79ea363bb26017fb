import * as v from 'valibot';
import type { Api, Requests } from '@/core/api/Api';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { POD, UNPAIR_POD } from '@/core/api/endpoints';
import { anyRecord, flag, maybe, numeric } from '@/core/data/schemas';
import type { PodRecord } from '@/pod/PodRecord';

const textOrEmpty = v.fallback(v.optional(v.string(), ''), '');

/** A pod as the server lists it. */
const ServerPod = v.object({
  uuid: v.pipe(v.string(), v.nonEmpty()),
  bleAddress: textOrEmpty,
  lastSessionNumber: v.fallback(v.optional(numeric, 0), 0),
  localName: maybe(v.string()),
  /** Null when the server does not know it. */
  isFlightMode: v.fallback(v.optional(v.nullable(flag), false), false),
  installedFirmware: textOrEmpty,
  forcePodUpdate: v.fallback(flag, false),
  deviceType: maybe(numeric),
});

const podRecordOf = ({
  installedFirmware,
  localName,
  deviceType,
  ...pod
}: v.InferOutput<typeof ServerPod>): PodRecord => ({
  ...pod,
  lastSeen: 0,
  localName: localName ?? null,
  installedFirmwareVersion: installedFirmware,
  deviceType: deviceType ?? null,
});

/**
 * Reads the user's pods. Rejects if an entry is damaged: the app uses the first pod, and the next one must not take
 * its place. Pass `api.direct` to bypass the cache.
 */
export const readUsersPods = async (requests: Pick<Requests, 'get'>) =>
  readAnswer(v.array(ServerPod), await requests.get(POD)).map(podRecordOf);

/** Long enough for weak reception, but not longer, since the user waits for these answers. */
const TIMEOUT = { timeoutMs: 30_000 };

/** The user's pods, for decisions about who owns a pod. Asks twice, since one failed request proves nothing. */
export const readUsersPodsWithRetry = ({ direct }: Api) => {
  const ask = () => readUsersPods({ get: (path) => direct.get(path, TIMEOUT) });
  return ask().catch(ask);
};

/** Whether the server lists the pod as the user's. Rejects when it does not answer. */
export const isRegistered = async (api: Api, uuid: string) =>
  (await readUsersPodsWithRetry(api)).some((pod) => pod.uuid === uuid);

/**
 * Removes a pod from the user's account. After an error the server's list decides: the answer may have got lost, or
 * another phone may have removed the pod before.
 */
export const unregisterPod = async (api: Api, uuid: string) => {
  try {
    readAnswer(anyRecord, await api.delete(UNPAIR_POD({ mpuId: uuid }), { ...TIMEOUT, retryPolicy: 'fail' }));
  } catch (error) {
    if (await isRegistered(api, uuid)) {
      throw error;
    }
  }
};
