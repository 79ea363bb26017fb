import type { Api } from '@/core/api/Api';
import { LAST_UPLOADED } from '@/core/api/endpoints';
import { isRecord } from '@/core/isRecord';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { MOST_SNAPSHOTS } from '@/pod/link/BleManager';
import { messageOf } from '@/pod/link/messageOf';
import { type PodLink, podLink } from '@/pod/link/podLink';
import { say } from '@/pod/link/say';
import type { PodRecord } from '@/pod/PodRecord';
import { SCANNING, SNAPSHOTS_ERROR, SNAPSHOTS_RECEIVED, SYNCING_COMPLETE } from '@/pod/podActions';
import { isRunvikPodFromLocalName } from '@/pod/podBrand';
import type { PodSnapshot } from '@/pod/RecordedSession';
import { logPodInformationToServer } from '@/pod/server/podLog';
import { missedSessions } from './missedSessions';
import { clearRecordsOfEmptiedPod, clearRecordsOfUnconfirmedReset } from './uploadRecords';

const PAUSE_BEFORE_RETRY_MS = 50;

/** What the server says of a pod's uploads. */
interface UploadState {
  lastUploaded: number;
  /** Sessions that it wants again. */
  forced: number[];
}

/** Never from the stored answers: an old number would offer sessions that the server has. */
const readUploadState = async (api: Api, uuid: string): Promise<UploadState> => {
  await clearRecordsOfEmptiedPod(api, uuid);
  const { data } = await api.plain.get(LAST_UPLOADED({ mpuId: uuid }));
  if (!isRecord(data)) {
    throw new Error('The server did not say which session it has');
  }
  const { sessionNumber, sessionsToForceUpload } = data;
  const entries = Array.isArray(sessionsToForceUpload) ? sessionsToForceUpload.filter(isRecord) : [];
  return {
    lastUploaded: Number(sessionNumber) || 0,
    forced: entries.map(({ folderNumber }) => Number(folderNumber)),
  };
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
    if (!page || page.length < MOST_SNAPSHOTS || listed.size === known) {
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

/** A pod that still has its latest session was not emptied. */
const seemsEmptied = (snapshots: readonly PodSnapshot[], lastUploaded: number) =>
  snapshots.length > 0 && snapshots.every(({ sessionNumber }) => sessionNumber < lastUploaded);

/** The sessions on the pod that are not on the server yet, or all of them; oldest first. */
export const checkForNewSessions = async (
  api: Api,
  pod: PodRecord,
  { fetchAll = false, start = 0, attempts = 3 } = {},
) => {
  const { lastUploaded, forced } = await readUploadState(api, pod.uuid);
  const wanted = new Set([...forced, ...(await missedSessions(api.token, pod.uuid))]);
  const snapshots = await getSnapShotsWithRetry(api, pod, start, attempts);
  const keepsAll =
    fetchAll ||
    (seemsEmptied(snapshots, lastUploaded) && (await clearRecordsOfUnconfirmedReset(api, pod.uuid)));
  const kept = snapshots
    .filter(({ sessionNumber }) => keepsAll || sessionNumber > lastUploaded || wanted.has(sessionNumber))
    .sort((a, b) => a.sessionNumber - b.sessionNumber);
  logPodInformationToServer(api, { pod, snapshots, ...describeListing(snapshots.length, kept.length) });
  return kept;
};

/** Puts all that the pod holds into the store. */
export const getSnapshots =
  (pod: PodRecord, start = 0): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    dispatch(SCANNING());
    try {
      if (isRunvikPodFromLocalName(pod.localName)) {
        await podLink(pod, api.signal).setLEDState(true, false);
      }
      dispatch(SNAPSHOTS_RECEIVED(await checkForNewSessions(api, pod, { fetchAll: true, start })));
    } catch (error) {
      dispatch(SNAPSHOTS_ERROR(messageOf(error)));
      dispatch(say(messageOf(error)));
    }
  };

/** The last session that the server holds from a pod; null when it does not say. */
export const getLastUploadNumber =
  (uuid: string): AppThunk<Promise<number | null>> =>
  async (_dispatch, _getState, { api }) => {
    try {
      return (await readUploadState(api, uuid)).lastUploaded;
    } catch (error) {
      logError(error);
      return null;
    }
  };

/** The user goes on from the finished sync to setting its sessions up. */
export const sessionUploadComplete = (): AppThunk => (dispatch) => {
  dispatch(SYNCING_COMPLETE());
};
