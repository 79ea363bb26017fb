import type { Api } from '@/core/api/Api';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { rawFile } from '@/platform/files/rawFile';
import type { SessionRequest } from '@/pod/link/BleManager';
import { ErrorCodes } from '@/pod/link/ErrorCodes';
import { codeOf } from '@/pod/link/messageOf';
import { type PodLink, podLink } from '@/pod/link/podLink';
import { say } from '@/pod/link/say';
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
import { expectRestingPod } from './expectRestingPod';
import { classicSource } from './sessionListing';
import { readUploadRecords, type UploadRecords } from './uploadRecords';

const PAUSE_AFTER_LIGHTS_MS = 300;
const MAX_READS = 5;

/** What a pod needs to finish writing a session. */
const PAUSE_BEFORE_REREAD_MS = 2000;

/** Retries, since a single failed request does not tell what the server has. */
const readRecordsPatiently = (api: Api, uuid: string) =>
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
interface Learnt {
  /** What the pod listed last. */
  listed: PodList<PodSnapshot>;
  newestOnPod: number;
  /** What the server said last. */
  records: UploadRecords | null;
  /** The least that the server has had since the sync began: what is above it is new there. */
  leastUploaded: number;
  /** The highest session that this phone has read, also in an earlier sync. */
  highestRead: number;
}

/**
 * The server takes all below a session that it gets for received: also what the pod has left out of its list,
 * what could not be read there, and what was not to be sent.
 */
const noteSkippedBelow = async (
  api: Api,
  source: PodSource<PodSnapshot>,
  { listed, records, highestRead }: Learnt,
  { sessionNumber }: PodSnapshot,
) => {
  const passed = Math.max(records?.lastUploaded ?? 0, highestRead);
  const first = passed + 1;
  if (first >= sessionNumber) {
    return;
  }
  try {
    await rememberSkippedSessions(api, source.uuid, first, sessionNumber - 1);
  } catch (error) {
    // The session then waits, unless nothing was skipped: a pod that is new to the server has often dropped its first
    // recordings.
    const again = await source.list();
    const hasSkipped = [...listed.recorded, ...again.recorded].some(
      (other) => first <= other.sessionNumber && other.sessionNumber < sessionNumber,
    );
    if (passed > 0 || !again.isReadable || hasSkipped) {
      throw error;
    }
    logError(error);
  }
};

const reportEmptySession = async (
  api: Api,
  source: PodSource<PodSnapshot>,
  { newestOnPod }: Learnt,
  snapshot: PodSnapshot,
) => {
  const { sessionNumber, estimatedNumMessages } = snapshot;
  if (sessionNumber !== newestOnPod) {
    // A list may have lacked its length, and the pod sends no more than it is asked for.
    const { recorded } = await source.list();
    if (recorded.some((again) => again.sessionNumber === sessionNumber && isLonger(again, snapshot))) {
      throw new Error('The session is longer than the pod was asked for');
    }
    await sendEmptySessionNotice(api, source.uuid, sessionNumber).catch(logError);
    await forgetMissedSessions(api, source.uuid, sessionNumber);
    return 'empty';
  }
  if (estimatedNumMessages === 0) {
    // The pod may just have begun it. Without a notice, every phone offers it once it holds something.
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
    const source = classicSource(api, pod, { readRecords: () => readRecordsPatiently(api, uuid) });
    const isOwnBrand = source.tellsRecording;
    const learnt: Learnt = {
      listed: { recorded: [], isReadable: true },
      newestOnPod: 0,
      records: null,
      leastUploaded: Number.POSITIVE_INFINITY,
      highestRead: 0,
    };
    let logRead = () => {};

    const expectRest = async () => {
      if (isOwnBrand) {
        await expectRestingPod(link);
      }
    };

    await expectRest();
    if (isOwnBrand) {
      await link.setLEDState(true, true);
      await sleep(PAUSE_AFTER_LIGHTS_MS);
    }

    return {
      ...source,
      expectRest,
      logStart: (snapshots) => {
        const message = 'Syncing data for pod';
        logRead = atMostOnceASecond(() => {
          logPodInformationToServer(api, { logType: 'Sync Data Started ', pod, snapshots, message });
        });
      },
      list: async () => {
        learnt.listed = await source.list();
        learnt.newestOnPod = Math.max(learnt.newestOnPod, learnt.listed.recorded.at(-1)?.sessionNumber ?? 0);
        return learnt.listed;
      },
      askServer: async (recorded) => {
        const answer = await source.askServer(recorded);
        learnt.records = answer.records;
        learnt.leastUploaded = Math.min(learnt.leastUploaded, answer.records.lastByServer);
        // A server that lags has got further than it says.
        const { isTaken } = await readReceipts(api, uuid);
        learnt.highestRead = Math.max(learnt.highestRead, ...recorded.filter(isTaken).map(sessionNumberOf));
        return answer;
      },
      read: async (snapshot, onProgress) => {
        const { sessionNumber, estimatedNumMessages } = snapshot;
        logRead();
        await noteSkippedBelow(api, source, learnt, snapshot);
        // The newest one may still grow, and is not sent then.
        learnt.highestRead = Math.max(learnt.highestRead, Math.min(sessionNumber, learnt.newestOnPod - 1));
        const filePath = await readFile(link, {
          sessionNumber,
          estimatedNumMessages,
          tellsBattery: isOwnBrand,
          onProgress: (percent) => {
            dispatch(say(`progress: ${percent}`));
            onProgress(percent);
          },
        });
        if (filePath === null) {
          return reportEmptySession(api, source, learnt, snapshot);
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
      isThere: () =>
        (isOwnBrand ? expectRest() : link.getActiveFolderNumber()).then(
          () => true,
          () => false,
        ),
      // A number that the server had reached before proves nothing.
      hasArrived: async ({ sessionNumber }) =>
        (await readUploadRecords(api, uuid)).lastByServer === sessionNumber &&
        sessionNumber > learnt.leastUploaded,
      // What the server wants again is there, but of no use.
      mayHaveArrived: ({ sessionNumber }) => !learnt.records?.forced.has(sessionNumber),
      isOfFamily: isPodSnapshot,
      isListedByServer: false,
      release: async () => {
        // Nothing that was missed is on the pod any more, but perhaps a session that it has just begun.
        await forgetMissedSessions(api, uuid, 0, learnt.newestOnPod - 1);
        await forgetMissedSessions(api, uuid, learnt.newestOnPod + 1, Number.POSITIVE_INFINITY);
        await dispatch(release(pod));
      },
      leave: async () => {
        if (isOwnBrand) {
          await link.setLEDState(true, false);
        }
      },
    };
  };
