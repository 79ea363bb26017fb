import type { Api } from '@/core/api/Api';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { podLink } from '@/pod/link/podLink';
import type { PodRecord } from '@/pod/PodRecord';
import { isPodSnapshot, type PodSnapshot, sessionNumberOf } from '@/pod/RecordedSession';
import { logPodInformationToServer } from '@/pod/server/podLog';
import { atMostOnceASecond } from '@/pod/upload/atMostOnceASecond';
import { forgetMissedSessions } from '@/pod/upload/missedSessions';
import { readReceipts } from '@/pod/upload/receipts';
import type { SessionSource } from '@/pod/upload/SessionSource';
import { assertPodNotRecording } from './assertPodNotRecording';
import { type ClassicSync, readClassicSession } from './readClassicSession';
import { classicSource } from './sessionListing';
import { readUploadRecords } from './uploadRecords';

const PAUSE_AFTER_LIGHTS_MS = 300;

/** Asks twice, since a single request may fail by chance. */
const readRecordsWithRetry = (api: Api, uuid: string) =>
  readUploadRecords(api, uuid).catch(() => readUploadRecords(api, uuid));

/** Prepares a classic pod for the transfer of its sessions. `release` is what it does once all have arrived. */
export const openClassicPod =
  (
    pod: PodRecord,
    release: (pod: PodRecord) => AppThunk<Promise<unknown>>,
  ): AppThunk<Promise<SessionSource<PodSnapshot>>> =>
  async (dispatch, _getState, { api }) => {
    const { uuid } = pod;
    const link = podLink(pod, api.signal);
    const source = classicSource(api, pod, { readRecords: () => readRecordsWithRetry(api, uuid) });
    // Only the own brand's pods report that they are recording.
    const isOwnBrand = source.reportsRecording;
    const sync: ClassicSync = {
      api,
      dispatch,
      pod,
      link,
      source,
      listed: { recorded: [], isReadable: true },
      newestOnPod: 0,
      records: null,
      highestRead: 0,
    };
    /** The lowest number that the server has reported as its last since the sync began. */
    let lowestReported = Number.POSITIVE_INFINITY;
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
        sync.listed = await source.list();
        sync.newestOnPod = Math.max(sync.newestOnPod, sync.listed.recorded.at(-1)?.sessionNumber ?? 0);
        return sync.listed;
      },
      askServer: async (recorded) => {
        const answer = await source.askServer(recorded);
        sync.records = answer.records;
        lowestReported = Math.min(lowestReported, answer.records.lastReportedByServer);
        // The server's count may lag behind, so sessions that it has confirmed to this phone count as well.
        const { isAccepted } = await readReceipts(api, uuid);
        sync.highestRead = Math.max(sync.highestRead, ...recorded.filter(isAccepted).map(sessionNumberOf));
        return answer;
      },
      read: (snapshot, onProgress) => {
        logRead();
        return readClassicSession(sync, snapshot, onProgress);
      },
      isReachable: () =>
        (isOwnBrand ? assertNotRecording() : link.getActiveFolderNumber()).then(
          () => true,
          () => false,
        ),
      // If the server had already reached this number before the upload, its answer proves nothing.
      hasArrived: async ({ sessionNumber }) =>
        (await readUploadRecords(api, uuid)).lastReportedByServer === sessionNumber &&
        sessionNumber > lowestReported,
      // If the server requests a session again, its copy is unusable, so the session must be sent.
      mayHaveArrived: ({ sessionNumber }) => !sync.records?.forced.has(sessionNumber),
      isOfFamily: isPodSnapshot,
      isListedByServer: false,
      release: async () => {
        // No missed session is left on the pod now, except perhaps the newest one, which may just have begun.
        await forgetMissedSessions(api, uuid, 0, sync.newestOnPod - 1);
        await forgetMissedSessions(api, uuid, sync.newestOnPod + 1, Number.POSITIVE_INFINITY);
        await dispatch(release(pod));
      },
      leave: async () => {
        if (isOwnBrand) {
          await link.showLights();
        }
      },
    };
  };
