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

/** Gives the pod time to finish writing a session. */
const PAUSE_BEFORE_REREAD_MS = 2000;

/** Asks twice, since a single request may fail by chance. */
const readRecordsWithRetry = (api: Api, uuid: string) =>
  readUploadRecords(api, uuid).catch(() => readUploadRecords(api, uuid));

/** Resolves to null when the pod reports the session as empty, which it also does while it is still writing it. */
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

/** What a running sync knows about the pod's sessions. The numbers are session numbers. */
interface ClassicSyncState {
  /** The pod's latest list of sessions. */
  listed: PodList<PodSnapshot>;
  newestOnPod: number;
  /** The server's latest answer about the pod's uploads. */
  records: UploadRecords | null;
  /** The lowest `lastReportedByServer` since the sync began. Sessions above it were not yet on the server. */
  lowestUploaded: number;
  /** The highest number of a session that this phone has read, in this sync or an earlier one. */
  highestRead: number;
}

/**
 * Once the server has a session, it considers all lower numbers received too. So this phone first notes the numbers
 * that a sync skips, and offers them again later.
 */
const noteSkippedSessions = async (
  api: Api,
  source: PodSource<PodSnapshot>,
  { listed, records, highestRead }: ClassicSyncState,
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
    // Without this note the session must wait, unless the skipped numbers belong to no session: a pod that is new
    // to the server has often deleted its first recordings.
    const secondList = await source.list();
    const hasSkipped = [...listed.recorded, ...secondList.recorded].some(
      (other) => first <= other.sessionNumber && other.sessionNumber < sessionNumber,
    );
    if (highestDone > 0 || !secondList.isReadable || hasSkipped) {
      throw error;
    }
    logError(error);
  }
};

const reportEmptySession = async (
  api: Api,
  source: PodSource<PodSnapshot>,
  { newestOnPod }: ClassicSyncState,
  snapshot: PodSnapshot,
) => {
  const { sessionNumber, estimatedNumMessages } = snapshot;
  if (sessionNumber !== newestOnPod) {
    // The pod may have listed too short a length, and it sends no more than the app requests.
    const { recorded } = await source.list();
    if (recorded.some((other) => other.sessionNumber === sessionNumber && isLonger(other, snapshot))) {
      throw new Error('The session is longer than the pod was asked for');
    }
    await sendEmptySessionNotice(api, source.uuid, sessionNumber).catch(logError);
    await forgetMissedSessions(api, source.uuid, sessionNumber);
    return 'empty';
  }
  if (estimatedNumMessages === 0) {
    // The pod may just have begun this session. The server is not told that it is empty, so that every phone offers
    // it once it contains data.
    await rememberMissedSession(api, source.uuid, snapshot).catch(logError);
    return 'empty';
  }
  return 'unfinished';
};

/** Prepares a classic pod for the transfer of its sessions. */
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
    const state: ClassicSyncState = {
      listed: { recorded: [], isReadable: true },
      newestOnPod: 0,
      records: null,
      lowestUploaded: Number.POSITIVE_INFINITY,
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
      await link.showTransferLights();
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
        state.listed = await source.list();
        state.newestOnPod = Math.max(state.newestOnPod, state.listed.recorded.at(-1)?.sessionNumber ?? 0);
        return state.listed;
      },
      askServer: async (recorded) => {
        const answer = await source.askServer(recorded);
        state.records = answer.records;
        state.lowestUploaded = Math.min(state.lowestUploaded, answer.records.lastReportedByServer);
        // The server's count may lag behind, so sessions that it has confirmed to this phone count as well.
        const { isAccepted } = await readReceipts(api, uuid);
        state.highestRead = Math.max(state.highestRead, ...recorded.filter(isAccepted).map(sessionNumberOf));
        return answer;
      },
      read: async (snapshot, onProgress) => {
        const { sessionNumber, estimatedNumMessages } = snapshot;
        logRead();
        await noteSkippedSessions(api, source, state, snapshot);
        // The newest session does not count as read, since the pod may still be recording it.
        state.highestRead = Math.max(state.highestRead, Math.min(sessionNumber, state.newestOnPod - 1));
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
          return reportEmptySession(api, source, state, snapshot);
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
        (await readUploadRecords(api, uuid)).lastReportedByServer === sessionNumber &&
        sessionNumber > state.lowestUploaded,
      // If the server requests a session again, its copy is unusable, so the session must be sent.
      mayHaveArrived: ({ sessionNumber }) => !state.records?.forced.has(sessionNumber),
      isOfFamily: isPodSnapshot,
      isListedByServer: false,
      release: async () => {
        // No missed session is left on the pod now, except perhaps the newest one, which may just have begun.
        await forgetMissedSessions(api, uuid, 0, state.newestOnPod - 1);
        await forgetMissedSessions(api, uuid, state.newestOnPod + 1, Number.POSITIVE_INFINITY);
        await dispatch(release(pod));
      },
      leave: async () => {
        if (isOwnBrand) {
          await link.showLights();
        }
      },
    };
  };
