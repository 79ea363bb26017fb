import * as v from 'valibot';
import type { Requests } from '@/core/api/Api';
import { POD } from '@/core/api/endpoints';
import { readAnswer } from '@/core/api/readAnswer';
import { flag, maybe, numeric } from '@/core/data/readers';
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
