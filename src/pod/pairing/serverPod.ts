import * as v from 'valibot';
import type { Api, Requests } from '@/core/api/Api';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { POD, UNPAIR_POD } from '@/core/api/endpoints';
import { anyRecord, flag, maybe, numeric } from '@/core/data/readers';
import type { PodRecord } from '@/pod/PodRecord';

const textOrEmpty = v.fallback(v.optional(v.string(), ''), '');

/** A pod as the server lists it. */
const ServerPod = v.object({
  uuid: v.pipe(v.string(), v.nonEmpty()),
  bleAddress: textOrEmpty,
  lastSessionNumber: v.fallback(v.optional(numeric, 0), 0),
  localName: maybe(v.string()),
  /** Null for a pod that has never been asked. */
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
 * The user's pods. Rejects when the server gives no list, or one with a damaged pod: neither means that the pod is
 * not the user's, and the next one in the list must not take its place. Only `api.plain` is sure to ask the server and
 * not the stored answers.
 */
export const readUsersPods = async (requests: Pick<Requests, 'get'>) =>
  readAnswer(v.array(ServerPod), await requests.get(POD)).map(podRecordOf);

/** Enough for weak reception. The user waits for these answers. */
const PATIENCE = { timeoutMs: 30_000 };

/** For whoever decides by them what a pod's owner is told. Asks twice, since one failed request proves nothing. */
export const askForUsersPods = ({ plain }: Api) => {
  const ask = () => readUsersPods({ get: (path) => plain.get(path, PATIENCE) });
  return ask().catch(ask);
};

/** Rejects when the server does not tell. */
export const isRegistered = async (api: Api, uuid: string) =>
  (await askForUsersPods(api)).some((pod) => pod.uuid === uuid);

/**
 * Takes a pod from the user's account. What the server then lists counts for more than how it answered: an answer gets
 * lost or comes from a proxy, and another phone may have been quicker.
 */
export const unregisterPod = async (api: Api, uuid: string) => {
  try {
    readAnswer(anyRecord, await api.delete(UNPAIR_POD({ mpuId: uuid }), { ...PATIENCE, whenLost: 'fail' }));
  } catch (error) {
    if (await isRegistered(api, uuid)) {
      throw error;
    }
  }
};
