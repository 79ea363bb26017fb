import { END_OF_TIME_MS, loadSessionDaysInTimeFrame, refreshCardsForSelectedDay } from '@/calendar/days';
import type { Api } from '@/core/api/Api';
import { RequestFailure } from '@/core/api/RequestFailure';
import { addError } from '@/core/errors/errorSlice';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { getLatestSession } from '@/home/latestSession';
import { allowScreenToSleep } from '@/platform/device/screenAwake';
import { messageOf } from '@/pod/link/messageOf';
import type { PodRecord } from '@/pod/PodRecord';
import {
  SNAPSHOTS_RECEIVED,
  SYNC_FAILED,
  SYNC_SESSION_COMPLETE,
  SYNC_SESSION_START,
  SYNC_START,
  SYNC_SUCCESS,
} from '@/pod/podActions';
import { isK5DeviceSession, type K5DeviceSession, type RecordedSession } from '@/pod/RecordedSession';
import { logPodInformationToServer } from '@/pod/server/podLog';
import { updateFirmwareVersion } from '@/pod/server/podServer';
import { progressReporter } from '@/pod/upload/syncProgress';
import { trackSyncComplete, trackSyncFailed, trackSyncStarted } from '@/pod/upload/syncReport';
import { sessionIdFrom, uploadSession } from '@/pod/upload/upload';
import {
  type DeviceDetails,
  getDeviceBleId,
  getDeviceDetails,
  setDownloadModeIfNotAlready,
  turnOffDevice,
} from './device';
import { downloadK5Session } from './download';
import { listK5Sessions } from './sessionList';

const NO_RESPONSE = 'No response from upload';

/** The pod of a sync, found and ready to hand out its sessions. */
interface ReadyPod {
  pod: PodRecord & { deviceId: string };
  details: DeviceDetails;
  playerId: number | null;
}

const firmwareVersionOf = ({ family, firmware }: DeviceDetails) => `${family}${firmware}`;

interface K5Upload {
  uuid: string;
  filePath: string;
  installedFirmwareVersion: string;
  /** The server tells a newer pod's sessions apart by their start. */
  snapshotNumber: number;
}

/** Answers the server's id of the session, or null when the server did not take it. */
export const uploadK5Session = (
  api: Api,
  { uuid, filePath, installedFirmwareVersion, snapshotNumber }: K5Upload,
) =>
  uploadSession(api, {
    uuid,
    filePath,
    sessionNumber: snapshotNumber,
    firmwareVersion: installedFirmwareVersion,
    snapshot: 'a',
  })
    .then(sessionIdFrom)
    .catch(() => null);

/** Brings one session from the pod to the server. Answers its id there; rejects when the pod gave it not whole. */
const syncSession =
  (
    { pod, details, playerId }: ReadyPod,
    session: K5DeviceSession,
    progressCallback: (percent: number) => void,
  ): AppThunk<Promise<number | null>> =>
  async (dispatch, _getState, { api }) => {
    const syncId = trackSyncStarted(playerId);
    dispatch(SYNC_SESSION_START(session));
    const deviceInfo = { ...details, name: pod.uuid, deviceId: pod.deviceId };
    const download = await dispatch(downloadK5Session({ deviceInfo, session, progressCallback }));
    if ('error' in download) {
      // The reports count a failed download twice, and always have.
      trackSyncFailed(download.error, syncId);
      trackSyncFailed(download.error, syncId);
      throw new Error(download.error);
    }

    const sessionId = await uploadK5Session(api, {
      uuid: pod.uuid,
      filePath: download.filePath,
      installedFirmwareVersion: firmwareVersionOf(details),
      snapshotNumber: session.createTime,
    });
    if (sessionId === null) {
      dispatch(SYNC_SESSION_COMPLETE({ snapshot: session, sessionId: -1 }));
      trackSyncFailed(NO_RESPONSE, syncId);
      dispatch(addError(NO_RESPONSE));
      return null;
    }
    dispatch(SYNC_SESSION_COMPLETE({ snapshot: session, sessionId, sessionNumber: 0 }));
    trackSyncComplete(syncId);
    dispatch(addError(`Sync completed. Session ID is ${sessionId}`));
    if (playerId !== null) {
      dispatch(getLatestSession(playerId));
    }
    return sessionId;
  };

interface SyncResult {
  /** The server's ids of what has arrived. */
  sessionIds: number[];
  /** What the server did not take. */
  missed: K5DeviceSession[];
}

/** Brings the sessions to the server, one after another. */
const syncAll =
  (ready: ReadyPod, sessions: readonly K5DeviceSession[]): AppThunk<Promise<SyncResult>> =>
  async (dispatch, _getState, { api }) => {
    const count = sessions.length;
    const message = `Syncing ${count} sessions`;
    logPodInformationToServer(api, {
      logType: 'K5 Session Sync',
      pod: ready.pod,
      snapshots: sessions,
      message,
    });
    dispatch(addError(message));

    const report = progressReporter(dispatch);
    const sessionIds: number[] = [];
    const missed: K5DeviceSession[] = [];
    for (const [position, session] of [...sessions].sort((a, b) => a.index - b.index).entries()) {
      const progressCallback = (percent: number) =>
        report(Math.round((100 * position + percent) / count), position + 1);
      const sessionId = await dispatch(syncSession(ready, session, progressCallback));
      if (api.signal.aborted) {
        throw new RequestFailure('ended');
      }
      if (sessionId === null) {
        missed.push(session);
      } else {
        sessionIds.push(sessionId);
      }
    }
    if (count > 0 && sessionIds.length === 0) {
      throw new Error(NO_RESPONSE);
    }
    return { sessionIds, missed };
  };

const makeReady =
  (pod: PodRecord, playerId: number | null): AppThunk<Promise<ReadyPod | null>> =>
  async (dispatch) => {
    const deviceId = await dispatch(getDeviceBleId(pod));
    if (!deviceId || !(await dispatch(setDownloadModeIfNotAlready({ ...pod, deviceId })))) {
      return null;
    }
    const foundPod = { ...pod, deviceId };
    const told = await dispatch(getDeviceDetails(foundPod));
    const details = { firmware: told?.firmware || 'Unknown', family: told?.family || 'K5' };
    if (!pod.installedFirmwareVersion) {
      dispatch(updateFirmwareVersion(pod, firmwareVersionOf(details)));
    }
    return { pod: foundPod, details, playerId };
  };

const listAgain =
  (pod: PodRecord): AppThunk<Promise<K5DeviceSession[] | undefined>> =>
  async (dispatch) => {
    const sessions = await dispatch(listK5Sessions(pod));
    dispatch(SYNC_START(sessions ?? []));
    return sessions;
  };

/**
 * Brings a newer pod's new sessions to the server and then switches the pod off. A retry lists them again, since
 * some may have arrived. Never rejects: the store tells how it went.
 */
export const syncK5Sessions =
  (
    pod: PodRecord | null,
    listed: readonly RecordedSession[] | null,
    playerId: number | null,
    isRetry = false,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!pod) {
      return;
    }
    dispatch(SYNC_START([...(listed ?? [])]));
    allowScreenToSleep(false).catch(logError);
    try {
      const ready = await dispatch(makeReady(pod, playerId));
      if (!ready) {
        dispatch(SYNC_FAILED({ error: 'Error putting device in download mode', hasCompleted: false }));
        return;
      }
      const sessions = isRetry ? await dispatch(listAgain(ready.pod)) : listed?.filter(isK5DeviceSession);
      if (!sessions) {
        throw new Error('The pod lists no sessions');
      }
      const { sessionIds, missed } = await dispatch(syncAll(ready, sessions));
      dispatch(SYNC_SUCCESS(sessionIds));
      if (missed.length > 0) {
        // The pod stays on and its card goes on to offer them.
        dispatch(SNAPSHOTS_RECEIVED(missed));
      } else {
        dispatch(addError('All sessions synced successfully'));
        dispatch(turnOffDevice(ready.pod));
      }
      if (playerId !== null) {
        dispatch(loadSessionDaysInTimeFrame(playerId, 0, END_OF_TIME_MS));
        dispatch(refreshCardsForSelectedDay(playerId));
      }
    } catch (error) {
      trackSyncFailed(error, 'None');
      dispatch(addError(messageOf(error)));
      dispatch(SYNC_FAILED({ error: messageOf(error), hasCompleted: false }));
    } finally {
      allowScreenToSleep(true).catch(logError);
    }
  };
