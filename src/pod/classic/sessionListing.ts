import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { LAST_UPLOADED } from '@/core/api/endpoints';
import { RequestFailure } from '@/core/api/RequestFailure';
import { check } from '@/core/data/check';
import { listOf, numeric } from '@/core/data/readers';
import { sleep } from '@/core/time/waiting';
import { MAX_SNAPSHOTS } from '@/pod/link/BleManager';
import { type PodLink, podLink } from '@/pod/link/podLink';
import type { PodRecord } from '@/pod/PodRecord';
import { type PodSnapshot, podTimeToMs } from '@/pod/RecordedSession';
import { logPodInformationToServer } from '@/pod/server/podLog';
import { missedSessions } from '@/pod/upload/missedSessions';
import { clearRecordsOfEmptiedPod, clearRecordsOfUnconfirmedReset } from './uploadRecords';

const PAUSE_BEFORE_RETRY_MS = 50;

/** What the server says of a pod's uploads. */
const UploadState = v.object({
  /** The last session that it got; a new pod has none. */
  sessionNumber: v.nullish(numeric, 0),
  /** Sessions that it wants again. */
  sessionsToForceUpload: v.fallback(v.nullish(listOf(v.object({ folderNumber: numeric })), []), []),
});
type UploadState = v.InferOutput<typeof UploadState>;

/** Must not use stored answers: an old number would offer sessions that the server already has. */
export const readUploadState = async (api: Api, uuid: string): Promise<UploadState> => {
  await clearRecordsOfEmptiedPod(api, uuid);
  const { data } = await api.plain.get(LAST_UPLOADED({ mpuId: uuid }));
  const state = check(UploadState, data);
  if (!state) {
    throw new RequestFailure('unreachable');
  }
  return state;
};

const describeListing = (listed: number, kept: number) => {
  if (kept > 0) {
    return { logType: 'Snapshots Received', message: 'Snapshots Received' };
  }
  return listed > 0
    ? { logType: 'NoNewSessions', message: 'No new sessions found, but snapshots received!' }
    : { logType: 'NoNewSessions', message: 'No snapshots received from pod, pod may be blank' };
};

/** A pod lists only so many sessions at once; a fuller one is asked for the rest. */
const listAll = async (link: PodLink, start: number) => {
  const listed = new Map<number, PodSnapshot>();
  for (;;) {
    const known = listed.size;
    const page = await link.getSnapshots(start + known);
    if (!page && known === 0) {
      return null;
    }
    for (const snapshot of page ?? []) {
      listed.set(snapshot.sessionNumber, snapshot);
    }
    if (!page || page.length < MAX_SNAPSHOTS || listed.size === known) {
      return [...listed.values()];
    }
  }
};

/** Asks the pod for its sessions until it answers a list. The pod's own errors go into the log only. */
const getSnapShotsWithRetry = async (api: Api, pod: PodRecord, start: number, attempts: number) => {
  const link = podLink(pod, api.signal);
  for (let attempt = 0; attempt < attempts; attempt++) {
    await sleep(PAUSE_BEFORE_RETRY_MS * attempt);
    try {
      const snapshots = await listAll(link, start);
      if (snapshots) {
        return snapshots;
      }
    } catch (error) {
      logPodInformationToServer(api, {
        logType: 'Error - NoNewSessions',
        pod,
        snapshots: [],
        message: error,
      });
    }
  }
  throw new Error('No Snapshots Found - Past retry attempts');
};

/**
 * An emptied pod counts its sessions anew, and holds none from before its reset. By the numbers alone it could
 * not be told once it has reached the old ones again.
 */
const seemsEmptied = (snapshots: readonly PodSnapshot[], lastUploaded: number, resetAt: number) =>
  snapshots.length > 0 &&
  (snapshots.every(({ sessionNumber }) => sessionNumber < lastUploaded) ||
    snapshots.every(({ startTime }) => podTimeToMs(startTime) > resetAt));

interface ListingOptions {
  /** Keeps what the server has too. */
  fetchAll?: boolean;
  /** The position of the first session to list. */
  start?: number;
  attempts?: number;
}

/** Lists a pod and tells what the server lacks of it. */
export const compareWithServer = async (
  api: Api,
  pod: PodRecord,
  { sessionNumber: lastUploaded, sessionsToForceUpload }: UploadState,
  { fetchAll = false, start = 0, attempts = 3 }: ListingOptions = {},
) => {
  const missed = await missedSessions(api, pod.uuid);
  const forced = new Set(sessionsToForceUpload.map(({ folderNumber }) => folderNumber));
  const onPod = await getSnapShotsWithRetry(api, pod, start, attempts);
  const newestOnPod = Math.max(0, ...onPod.map(({ sessionNumber }) => sessionNumber));
  const keepsAll =
    fetchAll ||
    (await clearRecordsOfUnconfirmedReset(api, pod.uuid, (resetAt) =>
      seemsEmptied(onPod, lastUploaded, resetAt),
    ));
  const isNew = ({ sessionNumber, estimatedNumMessages }: PodSnapshot) => {
    const isMissed = missed.has(sessionNumber);
    const isStillEmpty = isMissed && sessionNumber === newestOnPod && estimatedNumMessages === 0;
    return (sessionNumber > lastUploaded || isMissed) && !isStillEmpty;
  };
  /** Oldest first. */
  const newSessions = onPod
    .filter((snapshot) => keepsAll || forced.has(snapshot.sessionNumber) || isNew(snapshot))
    .sort((a, b) => a.sessionNumber - b.sessionNumber);
  logPodInformationToServer(api, {
    pod,
    snapshots: onPod,
    ...describeListing(onPod.length, newSessions.length),
  });
  return { newSessions, newestOnPod };
};

/** The sessions on the pod that are not on the server yet, or all of them; oldest first. */
export const checkForNewSessions = async (api: Api, pod: PodRecord, options?: ListingOptions) =>
  (await compareWithServer(api, pod, await readUploadState(api, pod.uuid), options)).newSessions;
