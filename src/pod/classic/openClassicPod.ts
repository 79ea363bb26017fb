import type { Api } from '@/core/api/Api';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { rawFile } from '@/platform/files/rawFile';
import type { SessionRequest } from '@/pod/link/BleManager';
import { ErrorCodes } from '@/pod/link/ErrorCodes';
import { logDiagnostic } from '@/pod/link/logDiagnostic';
import { codeOf } from '@/pod/link/messageOf';
import { type PodLink, podLink } from '@/pod/link/podLink';
import type { PodRecord } from '@/pod/PodRecord';
import { isPodSnapshot, type PodSnapshot, sessionNumberOf } from '@/pod/RecordedSession';
import { logPodInformationToServer } from '@/pod/server/podLog';
import { atMostOnceASecond } from '@/pod/upload/atMostOnceASecond';
import {
  forgetMissedSessions,
  rememberMissedSession,
  rememberSkippedSessions,
} from '@/pod/upload/missedSessions';
import type { PodList, PodSource } from '@/pod/upload/podList';
import { readReceipts } from '@/pod/upload/receipts';
import { isLonger } from '@/pod/upload/recording';
import type { SessionSource } from '@/pod/upload/SessionSource';
import { sendEmptySessionNotice } from '@/pod/upload/upload';
import { assertPodNotRecording } from './assertPodNotRecording';
import { classicSource } from './sessionListing';
import { readUploadRecords, type UploadRecords } from './uploadRecords';

const PAUSE_AFTER_LIGHTS_MS = 300;
const MAX_READS = 5;

/** What a pod needs to finish writing a session. */
const PAUSE_BEFORE_REREAD_MS = 2000;

/** Retries, since a single failed request does not tell what the server has. */
const readRecordsWithRetry = (api: Api, uuid: string) =>
  readUploadRecords(api, uuid).catch(() => readUploadRecords(api, uuid));

/** Null when the pod calls the session empty. It also does so for a session that it is still writing. */
const readFile = async (link: PodLink, request: SessionRequest) => {
  for (let attempt = 1; attempt <= MAX_READS; attempt++) {
    try {
      return await link.getSession(request);
    } catch (error) {
      if (codeOf(error) !== ErrorCodes.EmptySession) {
        throw error;
      }
    }
    if (request.estimatedNumMessages > 0 && attempt < MAX_READS) {
      await sleep(PAUSE_BEFORE_REREAD_MS);
    }
  }
  return null;
};

/** What a sync has learnt so far of a pod's sessions, by their numbers. */
interface SyncState {
  /** What the pod listed last. */
  listed: PodList<PodSnapshot>;
  newestOnPod: number;
  /** What the server said last. */
  records: UploadRecords | null;
  /** The lowest `lastByServer` since the sync began. Sessions above it were not on the server before. */
  leastUploaded: number;
  /** The highest session that this phone has read, also in an earlier sync. */
  highestRead: number;
}

/**
 * Once the server has a session, it counts all lower numbers as received too. So the numbers that a sync skips are
 * first noted on the phone, which will offer them again.
 */
const noteSkippedSessions = async (
  api: Api,
  source: PodSource<PodSnapshot>,
  { listed, records, highestRead }: SyncState,
  { sessionNumber }: PodSnapshot,
) => {
  const highestDone = Math.max(records?.lastUploaded ?? 0, highestRead);
  const first = highestDone + 1;
  if (first >= sessionNumber) {
    return;
  }
  try {
    await rememberSkippedSessions(api, source.uuid, first, sessionNumber - 1);
  } catch (error) {
    // Without the note the session must wait, unless no session was really skipped: a pod that is new to the server
    // has often dropped its first recordings.
    const again = await source.list();
    const hasSkipped = [...listed.recorded, ...again.recorded].some(
      (other) => first <= other.sessionNumber && other.sessionNumber < sessionNumber,
    );
    if (highestDone > 0 || !again.isReadable || hasSkipped) {
      throw error;
    }
    logError(error);
  }
};

const reportEmptySession = async (
  api: Api,
  source: PodSource<PodSnapshot>,
  { newestOnPod }: SyncState,
  snapshot: PodSnapshot,
) => {
  const { sessionNumber, estimatedNumMessages } = snapshot;
  if (sessionNumber !== newestOnPod) {
    // The list may have given too short a length, and the pod sends no more than it is asked for.
    const { recorded } = await source.list();
    if (recorded.some((again) => again.sessionNumber === sessionNumber && isLonger(again, snapshot))) {
      throw new Error('The session is longer than the pod was asked for');
    }
    await sendEmptySessionNotice(api, source.uuid, sessionNumber).catch(logError);
    await forgetMissedSessions(api, source.uuid, sessionNumber);
    return 'empty';
  }
  if (estimatedNumMessages === 0) {
    // The pod may just have begun this session. The server gets no notice that it is empty, so that every phone
    // offers it once it holds something.
    await rememberMissedSession(api, source.uuid, snapshot).catch(logError);
    return 'empty';
  }
  return 'unfinished';
};

/** Makes a classic pod ready to hand out its sessions. */
export const openClassicPod =
  (
    pod: PodRecord,
    release: (pod: PodRecord) => AppThunk<Promise<unknown>>,
  ): AppThunk<Promise<SessionSource<PodSnapshot>>> =>
  async (dispatch, _getState, { api }) => {
    const { uuid } = pod;
    const link = podLink(pod, api.signal);
    const source = classicSource(api, pod, { readRecords: () => readRecordsWithRetry(api, uuid) });
    const isOwnBrand = source.reportsRecording;
    const syncState: SyncState = {
      listed: { recorded: [], isReadable: true },
      newestOnPod: 0,
      records: null,
      leastUploaded: Number.POSITIVE_INFINITY,
      highestRead: 0,
    };
    let logRead = () => {};

    const assertNotRecording = async () => {
      if (isOwnBrand) {
        await assertPodNotRecording(link);
      }
    };

    await assertNotRecording();
    if (isOwnBrand) {
      await link.setLEDState(true, true);
      await sleep(PAUSE_AFTER_LIGHTS_MS);
    }

    return {
      ...source,
      assertNotRecording,
      logStart: (snapshots) => {
        const message = 'Syncing data for pod';
        logRead = atMostOnceASecond(() => {
          logPodInformationToServer(api, { logType: 'Sync Data Started ', pod, snapshots, message });
        });
      },
      list: async () => {
        syncState.listed = await source.list();
        syncState.newestOnPod = Math.max(
          syncState.newestOnPod,
          syncState.listed.recorded.at(-1)?.sessionNumber ?? 0,
        );
        return syncState.listed;
      },
      askServer: async (recorded) => {
        const answer = await source.askServer(recorded);
        syncState.records = answer.records;
        syncState.leastUploaded = Math.min(syncState.leastUploaded, answer.records.lastByServer);
        // The server's count may lag behind, so sessions that it has confirmed to this phone count as well.
        const { isAccepted } = await readReceipts(api, uuid);
        syncState.highestRead = Math.max(
          syncState.highestRead,
          ...recorded.filter(isAccepted).map(sessionNumberOf),
        );
        return answer;
      },
      read: async (snapshot, onProgress) => {
        const { sessionNumber, estimatedNumMessages } = snapshot;
        logRead();
        await noteSkippedSessions(api, source, syncState, snapshot);
        // The newest one may still grow, and is not sent then.
        syncState.highestRead = Math.max(
          syncState.highestRead,
          Math.min(sessionNumber, syncState.newestOnPod - 1),
        );
        const filePath = await readFile(link, {
          sessionNumber,
          estimatedNumMessages,
          reportsBattery: isOwnBrand,
          onProgress: (percent) => {
            dispatch(logDiagnostic(`progress: ${percent}`));
            onProgress(percent);
          },
        });
        if (filePath === null) {
          return reportEmptySession(api, source, syncState, snapshot);
        }
        if ((await rawFile.stat(filePath))?.size === 0) {
          throw new Error('The pod sent an empty file');
        }
        return {
          uuid,
          sessionNumber,
          firmwareVersion: pod.installedFirmwareVersion ?? '',
          snapshot: String(snapshot.snapshotBuffer),
          filePath,
        };
      },
      isReachable: () =>
        (isOwnBrand ? assertNotRecording() : link.getActiveFolderNumber()).then(
          () => true,
          () => false,
        ),
      // If the server had already reached this number before the upload, its answer proves nothing.
      hasArrived: async ({ sessionNumber }) =>
        (await readUploadRecords(api, uuid)).lastByServer === sessionNumber &&
        sessionNumber > syncState.leastUploaded,
      // A session that the server asks for again is there, but unusable, so it must be sent.
      mayHaveArrived: ({ sessionNumber }) => !syncState.records?.forced.has(sessionNumber),
      isOfFamily: isPodSnapshot,
      isListedByServer: false,
      release: async () => {
        // No missed session is left on the pod now, except perhaps the newest one, which may just have begun.
        await forgetMissedSessions(api, uuid, 0, syncState.newestOnPod - 1);
        await forgetMissedSessions(api, uuid, syncState.newestOnPod + 1, Number.POSITIVE_INFINITY);
        await dispatch(release(pod));
      },
      leave: async () => {
        if (isOwnBrand) {
          await link.setLEDState(true, false);
        }
      },
    };
  };
