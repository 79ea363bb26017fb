import { RequestFailure } from '@/core/api/answers/RequestFailure';
import { AppEventBus } from '@/core/events/AppEventBus';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { allowScreenToSleep } from '@/platform/screen/screenAwake';
import { logDiagnostic } from '@/pod/link/logDiagnostic';
import { messageOf } from '@/pod/link/messageOf';
import { DeviceType, type PodRecord } from '@/pod/PodRecord';
import {
  SNAPSHOTS_ERROR,
  SNAPSHOTS_RECEIVED,
  SYNC_FAILED,
  SYNC_START,
  SYNCING_COMPLETE,
} from '@/pod/podActions';
import { selectOfferedSessions } from '@/pod/podSlice';
import type { RecordedSession } from '@/pod/RecordedSession';
import { finishSync, reportSuccess } from './finishSync';
import type { SessionSource } from './SessionSource';
import { createSync, hasUploadedAll, type Sync } from './Sync';
import { syncAll } from './syncAll';
import { trackSyncFailed } from './syncReport';

/** Called when the user continues from the finished sync to the set-up of its sessions. */
export const sessionUploadComplete = (): AppThunk => (dispatch) => {
  dispatch(SYNCING_COMPLETE());
};

const FAILED_AFTER_UPLOAD = 'All sessions synced but something happened';

export interface SyncOptions<Session extends RecordedSession = RecordedSession> {
  playerId?: number | null;
  /** Called after each uploaded session. */
  onArrival?: () => void;
  /** Uploads only these, even if the server has them, and leaves the pod as it is. */
  only?: readonly Session[];
}

/** Makes a sync upload only the wanted sessions, even if the server has them, and not release the pod. */
const limitToSessions = <Session extends RecordedSession>(
  source: SessionSource<Session>,
  wanted: readonly Session[],
): SessionSource<Session> => {
  let recorded: readonly Session[] = [];
  return {
    ...source,
    list: async () => {
      ({ recorded } = await source.list());
      return { recorded: wanted, isReadable: true };
    },
    askServer: async () => {
      // The answer changes nothing here, but a classic pod's source needs it to note the sessions that are skipped.
      await source.askServer(recorded);
      return { lacks: () => true, wantsAgain: () => true };
    },
    release: source.leave,
    mayHaveArrived: () => false,
  };
};

/**
 * Uploads a pod's new sessions, one after another. Lists them again first, since other phones may have uploaded
 * some. Never rejects: the result is in the store.
 */
export const syncData =
  <Session extends RecordedSession>(
    pod: PodRecord,
    open: (pod: PodRecord) => AppThunk<Promise<SessionSource<Session>>>,
    { playerId = null, onArrival = () => {}, only }: SyncOptions<Session> = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    const offered = selectOfferedSessions(getState(), pod);
    dispatch(SYNC_START([...(only ?? getState().pod.snapshots ?? [])]));
    AppEventBus.emit(SYNC_START.type);
    allowScreenToSleep(false).catch(logError);
    let sync: Sync<Session> | undefined;
    try {
      const source = await dispatch(open(pod));
      if (api.signal.aborted) {
        throw new RequestFailure('cancelled');
      }
      sync = createSync({
        api,
        dispatch,
        pod,
        playerId,
        source: only ? limitToSessions(source, only) : source,
        onArrival,
        known: only ? [] : (offered ?? []).filter(source.isOfFamily),
      });
      await finishSync(sync, await syncAll(sync));
    } catch (error) {
      // This event is about no single session, so it has one of these texts in place of an id.
      trackSyncFailed(error, pod.deviceType === DeviceType.K5 ? 'None' : FAILED_AFTER_UPLOAD);
      dispatch(logDiagnostic(messageOf(error)));
      const hasCompleted = sync !== undefined && hasUploadedAll(sync);
      if (sync && hasCompleted) {
        // All sessions had arrived before the failure, so the user still sees a success.
        dispatch(logDiagnostic(FAILED_AFTER_UPLOAD));
        dispatch(reportSuccess(sync.sessionIds, getState().pod.snapshots ?? []));
        // The app does not claim that the pod is empty now, since it may have recorded more meanwhile.
        dispatch(SNAPSHOTS_ERROR(messageOf(error)));
      }
      dispatch(SYNC_FAILED({ error, hasCompleted }));
      if (sync && sync.waiting.length > 0) {
        dispatch(SNAPSHOTS_RECEIVED(sync.waiting));
      }
      sync?.source.leave().catch(logError);
    } finally {
      allowScreenToSleep(true).catch(logError);
    }
  };
