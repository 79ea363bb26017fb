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
import type { PodList } from '@/pod/upload/podList';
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
    let listed: PodList<PodSnapshot> = { recorded: [], isReadable: true };
    let logRead = () => {};
    let records: UploadRecords | undefined;
    let newestOnPod = 0;
    /** The least that the server has had since the sync began: what is above it is new there. */
    let leastUploaded = Number.POSITIVE_INFINITY;
    let highestRead = 0;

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

    const reportEmptySession = async (snapshot: PodSnapshot) => {
      const { sessionNumber, estimatedNumMessages } = snapshot;
      if (sessionNumber !== newestOnPod) {
        // A list may have lacked its length, and the pod sends no more than it is asked for.
        const { recorded } = await source.list();
        if (recorded.some((again) => again.sessionNumber === sessionNumber && isLonger(again, snapshot))) {
          throw new Error('The session is longer than the pod was asked for');
        }
        await sendEmptySessionNotice(api, uuid, sessionNumber).catch(logError);
        await forgetMissedSessions(api, uuid, sessionNumber);
        return 'empty';
      }
      if (estimatedNumMessages === 0) {
        // The pod may just have begun it. Without a notice, every phone offers it once it holds something.
        await rememberMissedSession(api, uuid, snapshot).catch(logError);
        return 'empty';
      }
      return 'unfinished';
    };

    /**
     * The server takes all below a session that it gets for received: also what the pod has left out of its list,
     * what could not be read there, and what was not to be sent.
     */
    const noteSkippedBelow = async ({ sessionNumber }: PodSnapshot) => {
      const passed = Math.max(records?.lastUploaded ?? 0, highestRead);
      const first = passed + 1;
      if (first >= sessionNumber) {
        return;
      }
      await rememberSkippedSessions(api, uuid, first, sessionNumber - 1).catch(async (error: unknown) => {
        const again = await source.list();
        const isSkipped = (snapshot: PodSnapshot) =>
          snapshot.sessionNumber >= first && snapshot.sessionNumber < sessionNumber;
        // A pod that is new to the server has often dropped its first recordings.
        if (passed > 0 || !again.isReadable || [...listed.recorded, ...again.recorded].some(isSkipped)) {
          throw error;
        }
        logError(error);
      });
    };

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
        listed = await source.list();
        newestOnPod = Math.max(newestOnPod, listed.recorded.at(-1)?.sessionNumber ?? 0);
        return listed;
      },
      askServer: async (recorded) => {
        const answer = await source.askServer(recorded);
        records = answer.records;
        leastUploaded = Math.min(leastUploaded, records.lastByServer);
        // A server that lags has got further than it says.
        const { isTaken } = await readReceipts(api, uuid);
        highestRead = Math.max(highestRead, ...recorded.filter(isTaken).map(sessionNumberOf));
        return answer;
      },
      read: async (snapshot, onProgress) => {
        logRead();
        await noteSkippedBelow(snapshot);
        // The newest one may still grow, and is not sent then.
        highestRead = Math.max(highestRead, Math.min(snapshot.sessionNumber, newestOnPod - 1));
        const filePath = await readFile(link, {
          sessionNumber: snapshot.sessionNumber,
          estimatedNumMessages: snapshot.estimatedNumMessages,
          tellsBattery: isOwnBrand,
          onProgress: (percent) => {
            dispatch(say(`progress: ${percent}`));
            onProgress(percent);
          },
        });
        if (filePath === null) {
          return reportEmptySession(snapshot);
        }
        if ((await rawFile.stat(filePath))?.size === 0) {
          throw new Error('The pod sent an empty file');
        }
        return {
          uuid,
          sessionNumber: snapshot.sessionNumber,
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
        (await readUploadRecords(api, uuid)).lastByServer === sessionNumber && sessionNumber > leastUploaded,
      // What the server wants again is there, but of no use.
      mayHaveArrived: ({ sessionNumber }) => !records?.forced.has(sessionNumber),
      isOfFamily: isPodSnapshot,
      isListedByServer: false,
      release: async () => {
        // Nothing that was missed is on the pod any more, but perhaps a session that it has just begun.
        await forgetMissedSessions(api, uuid, 0, newestOnPod - 1);
        await forgetMissedSessions(api, uuid, newestOnPod + 1, Number.POSITIVE_INFINITY);
        await dispatch(release(pod));
      },
      leave: async () => {
        if (isOwnBrand) {
          await link.setLEDState(true, false);
        }
      },
    };
  };
