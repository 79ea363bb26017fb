import type { Api } from '@/core/api/Api';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { rawFile } from '@/platform/files/rawFile';
import { ErrorCodes } from '@/pod/link/ErrorCodes';
import { codeOf } from '@/pod/link/messageOf';
import { podLink } from '@/pod/link/podLink';
import type { PodRecord } from '@/pod/PodRecord';
import type { PodSnapshot } from '@/pod/RecordedSession';
import { logPodInformationToServer } from '@/pod/server/podLog';
import { atMostOnceASecond } from '@/pod/upload/atMostOnceASecond';
import { forgetMissedSession, rememberMissedSession } from '@/pod/upload/missedSessions';
import type { SessionSource } from '@/pod/upload/SessionSource';
import { sendEmptySessionNotice } from '@/pod/upload/upload';
import { expectRestingPod } from './expectRestingPod';
import { compareWithServer, readUploadState } from './sessionListing';

const PAUSE_AFTER_LIGHTS_MS = 300;
const MAX_READS = 5;

/** What a pod needs to finish writing a session. */
const PAUSE_BEFORE_REREAD_MS = 2000;

/** Retries, since a single failed request does not tell what the server has. */
const readUploadStatePatiently = (api: Api, uuid: string) =>
  readUploadState(api, uuid).catch(() => readUploadState(api, uuid));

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
    let snapshots: PodSnapshot[] = [];
    let newestOnPod = 0;
    /** The least that the server has had since the sync began: what is above it is new there. */
    let lastUploaded = Number.POSITIVE_INFINITY;

    if (isOwnBrand) {
      await expectRestingPod(link);
      await link.setLEDState(true, true);
      await sleep(PAUSE_AFTER_LIGHTS_MS);
    }

    const logStart = atMostOnceASecond(() => {
      const message = 'Syncing data for pod';
      logPodInformationToServer(api, { logType: 'Sync Data Started ', pod, snapshots, message });
    });

    /** Null when the pod calls the session empty. It also does so for a session that it is still writing. */
    const readFile = async (
      { sessionNumber, estimatedNumMessages }: PodSnapshot,
      onProgress: (percent: number) => void,
    ) => {
      const request = { sessionNumber, estimatedNumMessages, tellsBattery: isOwnBrand, onProgress };
      if (isOwnBrand) {
        await expectRestingPod(link);
      }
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
      if (sessionNumber !== newestOnPod) {
        await sendEmptySessionNotice(api, uuid, sessionNumber).catch(logError);
        await forgetMissedSession(api, uuid, sessionNumber);
        return 'empty';
      }
      if (estimatedNumMessages === 0) {
        // The pod may just have begun it. Without a notice, every phone offers it once it holds something.
        await rememberMissedSession(api, uuid, sessionNumber).catch(logError);
        return 'empty';
      }
      // Must come first: after the notice the server treats the session as received.
      await rememberMissedSession(api, uuid, sessionNumber);
      await sendEmptySessionNotice(api, uuid, sessionNumber).catch(logError);
      return 'unfinished';
    };

    return {
      list: async () => {
        const state = await readUploadStatePatiently(api, uuid);
        const listing = await compareWithServer(api, pod, state);
        lastUploaded = Math.min(lastUploaded, state.sessionNumber);
        newestOnPod = listing.newestOnPod;
        snapshots = listing.newSessions;
        return snapshots;
      },
      read: async (snapshot, onProgress) => {
        logStart();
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
        (isOwnBrand ? expectRestingPod(link) : link.getActiveFolderNumber()).then(
          () => true,
          () => false,
        ),
      // A number that the server had reached before proves nothing.
      hasArrived: async ({ sessionNumber }) =>
        (await readUploadState(api, uuid)).sessionNumber === sessionNumber && sessionNumber > lastUploaded,
      isListedByServer: false,
      keepsFiles: false,
      release: () => dispatch(release(pod)),
      leave: async () => {
        if (isOwnBrand) {
          await link.setLEDState(true, false);
        }
      },
    };
  };
