import type { Api } from '@/core/api/Api';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { rawFile } from '@/platform/files/rawFile';
import { ErrorCodes } from '@/pod/link/ErrorCodes';
import { codeOf } from '@/pod/link/messageOf';
import { podLink } from '@/pod/link/podLink';
import type { PodRecord } from '@/pod/PodRecord';
import { isPodSnapshot, type PodSnapshot } from '@/pod/RecordedSession';
import { logPodInformationToServer } from '@/pod/server/podLog';
import { atMostOnceASecond } from '@/pod/upload/atMostOnceASecond';
import { forgetMissedSessions, rememberMissedSessions } from '@/pod/upload/missedSessions';
import type { SessionSource } from '@/pod/upload/SessionSource';
import { sendEmptySessionNotice } from '@/pod/upload/upload';
import { expectRestingPod } from './expectRestingPod';
import { askClassicPod } from './sessionListing';
import { noteSentSession, readUploadRecords } from './uploadRecords';

const PAUSE_AFTER_LIGHTS_MS = 300;
const MAX_READS = 5;

/** What a pod needs to finish writing a session. */
const PAUSE_BEFORE_REREAD_MS = 2000;

/** Retries, since a single failed request does not tell what the server has. */
const readRecordsPatiently = (api: Api, uuid: string) =>
  readUploadRecords(api, uuid).catch(() => readUploadRecords(api, uuid));

/** Makes a classic pod ready to hand out its sessions. */
export const openClassicPod =
  (
    pod: PodRecord,
    isOwnBrand: boolean,
    release: (pod: PodRecord) => AppThunk<Promise<unknown>>,
  ): AppThunk<Promise<SessionSource<PodSnapshot>>> =>
  async (dispatch, _getState, { api }) => {
    const { uuid } = pod;
    const link = podLink(pod, api.signal);
    let answer: Awaited<ReturnType<typeof askClassicPod>> | undefined;
    /** The least that the server has had since the sync began: what is above it is new there. */
    let leastUploaded = Number.POSITIVE_INFINITY;
    let highestRead = 0;

    /** The player may go on to play while a sync runs. */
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

    const logStart = atMostOnceASecond(() => {
      const message = 'Syncing data for pod';
      const snapshots = answer?.recorded ?? [];
      logPodInformationToServer(api, { logType: 'Sync Data Started ', pod, snapshots, message });
    });

    /** Null when the pod calls the session empty. It also does so for a session that it is still writing. */
    const readFile = async (
      { sessionNumber, estimatedNumMessages }: PodSnapshot,
      onProgress: (percent: number) => void,
    ) => {
      const request = { sessionNumber, estimatedNumMessages, tellsBattery: isOwnBrand, onProgress };
      await expectRest();
      for (let attempt = 1; attempt <= MAX_READS; attempt++) {
        try {
          return await link.getSession(request);
        } catch (error) {
          if (codeOf(error) !== ErrorCodes.EmptySession) {
            throw error;
          }
        }
        if (estimatedNumMessages > 0 && attempt < MAX_READS) {
          await sleep(PAUSE_BEFORE_REREAD_MS);
        }
      }
      return null;
    };

    const reportEmptySession = async ({ sessionNumber, estimatedNumMessages }: PodSnapshot) => {
      if (sessionNumber !== answer?.newestOnPod) {
        await sendEmptySessionNotice(api, uuid, sessionNumber).catch(logError);
        await forgetMissedSessions(api, uuid, sessionNumber);
        await noteSentSession(api, uuid, sessionNumber);
        return 'empty';
      }
      if (estimatedNumMessages === 0) {
        // The pod may just have begun it. Without a notice, every phone offers it once it holds something.
        await rememberMissedSessions(api, uuid, sessionNumber).catch(logError);
        return 'empty';
      }
      // Must come first: after the notice the server treats the session as received.
      await rememberMissedSessions(api, uuid, sessionNumber);
      await sendEmptySessionNotice(api, uuid, sessionNumber).catch(logError);
      return 'unfinished';
    };

    /**
     * The server takes all below a session that it gets for received: also what the pod has left out of its list,
     * what could not be read there, and what was not to be sent.
     */
    const noteSkippedBelow = async ({ sessionNumber }: PodSnapshot) => {
      const { recorded = [], isReadable = true, records } = answer ?? {};
      const lastUploaded = records?.lastUploaded ?? 0;
      const passed = Math.max(lastUploaded, highestRead);
      const first = passed + 1;
      highestRead = Math.max(highestRead, sessionNumber);
      if (first >= sessionNumber) {
        return;
      }
      await rememberMissedSessions(api, uuid, first, sessionNumber - 1).catch((error: unknown) => {
        const isSkipped = (snapshot: PodSnapshot) =>
          snapshot.sessionNumber >= first && snapshot.sessionNumber < sessionNumber;
        // A pod that is new to the server has often dropped its first recordings.
        if (passed > 0 || !isReadable || recorded.some(isSkipped)) {
          throw error;
        }
        logError(error);
      });
    };

    return {
      ask: async () => {
        await expectRest();
        answer = await askClassicPod(api, pod, {}, () => readRecordsPatiently(api, uuid));
        leastUploaded = Math.min(leastUploaded, answer.records.lastByServer);
        return answer;
      },
      read: async (snapshot, onProgress) => {
        logStart();
        await noteSkippedBelow(snapshot);
        const filePath = await readFile(snapshot, onProgress);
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
      mayHaveArrived: ({ sessionNumber }) => !answer?.records.forced.has(sessionNumber),
      noteArrival: ({ sessionNumber }) => noteSentSession(api, uuid, sessionNumber),
      isOfFamily: isPodSnapshot,
      tellsRecording: isOwnBrand,
      isListedByServer: false,
      release: async () => {
        // Nothing that was missed is on the pod any more, but perhaps a session that it has just begun.
        const { newestOnPod = 0 } = answer ?? {};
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
