import type { RootState } from '@/app/rootReducer';
import { announceChange } from '@/core/api/changes/change';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { getTimeZone } from '@/platform/device/timeZone';
import { writeToPodLog } from '@/pod/classic/podCommands';
import { familyOf } from '@/pod/familyOf';
import { getK5Sessions } from '@/pod/newer/sessionList';
import { PodMode } from '@/pod/PodMode';
import { loadPod, searchAndPair } from '@/pod/pairing/pairing';
import type { PodState } from '@/pod/podSlice';
import { atMostOnceASecond } from '@/pod/upload/atMostOnceASecond';
import { sessionUploadComplete } from '@/pod/upload/syncData';
import { getLatestSession } from '@/sessions/latest/latestSession';
import { getTeams } from '@/teams/loadTeams';
import { getTrevaniEditorials } from '@/training/editorials/editorials';
import { reconcilePairedPod } from './reconcilePairedPod';

/** After this time the next scene has covered the tracker. */
const SCENE_OPENING_MS = 1000;

/** What a reading of the pod has found, besides the pod's new state in the store. */
export interface Findings {
  /** The pod was recording before the reading and still is. */
  isStillInVest: boolean;
  /** The pod listed its sessions, and all of them are on the server. */
  hasNothingNew: boolean;
  reportsBattery: boolean;
}

const findingsIn = (
  { podMode, snapshots, batteryLevel, failureReason }: PodState,
  previousMode: PodMode | null,
): Findings => ({
  isStillInVest: podMode === PodMode.Active && previousMode === PodMode.Active,
  hasNothingNew: failureReason === null && snapshots?.length === 0,
  reportsBattery: Boolean(batteryLevel),
});

/** Reads the paired pod. Resolves to null when there is none, or when it is being read already. */
export const readPairedPod = (): AppThunk<Promise<Findings | null>> => async (dispatch, getState) => {
  const { pairedPod, podMode, silentLoading } = getState().pod;
  if (!pairedPod || silentLoading) {
    return null;
  }
  await dispatch(familyOf(pairedPod).read(pairedPod, { light: true }));
  await dispatch(reconcilePairedPod());
  return findingsIn(getState().pod, podMode);
};

/** Lists a newer pod's sessions. Resolves to the same as `readPairedPod`. */
export const listPairedPodsSessions =
  (): AppThunk<Promise<Findings | null>> => async (dispatch, getState) => {
    const { pairedPod, silentLoading } = getState().pod;
    if (!pairedPod || silentLoading) {
      return null;
    }
    await dispatch(getK5Sessions(pairedPod));
    await dispatch(reconcilePairedPod());
    return findingsIn(getState().pod, null);
  };

/**
 * Reads the pod again if the last work on it failed for lack of a network. A newer pod is not asked for its
 * sessions: that would interrupt a training that it may be recording.
 */
export const checkPodAgain = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { failureReason, isBusy } = getState().pod;
  if (failureReason === 'network' && !isBusy) {
    await dispatch(readPairedPod());
  }
};

/** Loads the pod again unless it is known to belong to another user. */
export const loadMissingPod = (): AppThunk => (dispatch, getState) => {
  const { noPodReason, silentLoading } = getState().pod;
  if (noPodReason !== null && noPodReason !== 'notYours' && !silentLoading) {
    dispatch(loadPod());
  }
};

/** Resolves to true when a pod is now paired; that can also change the user's teams. */
export const pairFromTracker = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const isPaired = (await dispatch(searchAndPair())) === true;
  if (isPaired) {
    dispatch(getTeams());
  }
  return isPaired;
};

const refreshEditorials =
  (userId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(getTrevaniEditorials(userId, await getTimeZone()));
  };

/** Resolves to true when sessions came to the server. */
export const syncPairedPod = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const {
    pod: { pairedPod, isBusy },
    userData: { playerId, userId, isFTU },
  } = getState();
  if (!pairedPod || !playerId || isBusy) {
    return false;
  }
  const onArrival = atMostOnceASecond(() => {
    // Not needed after the last session: the change that is reported below loads it.
    if (getState().pod.snapshots?.length) {
      dispatch(getLatestSession(playerId));
    }
  });
  await dispatch(familyOf(pairedPod).sync(pairedPod, { playerId, onArrival }));
  // A failed sync is reported too, since it may have brought some sessions. The change names no days: the
  // phone would drop what it has stored of them, and show nothing there without a network.
  dispatch(announceChange({ subject: 'sessions' }));
  await dispatch(reconcilePairedPod());
  const hasSynced = (getState().pod.completedSessions ?? []).length > 0;
  if (hasSynced && isFTU && userId) {
    dispatch(refreshEditorials(userId));
  }
  return hasSynced;
};

export const updatePairedPod = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { pairedPod, isBusy, latestFirmwareVersion } = getState().pod;
  if (pairedPod && !isBusy) {
    await dispatch(familyOf(pairedPod).update(pairedPod, latestFirmwareVersion));
  }
};

/** Whether the session was set up in the calendar meanwhile. The form then opens with those details. */
const isSetUp = ({ calendar }: RootState, sessionId: number) =>
  Object.values(calendar.dayCards).some(({ cards }) =>
    cards.some((card) => card.sessionId === sessionId && card.hasBeenSetUp),
  );

export const openSessionSetup =
  (sessionIds: readonly number[]): AppThunk =>
  (_dispatch, getState) => {
    const [sessionId = -1] = sessionIds;
    if (sessionIds.length > 1) {
      router.open('syncedSessions');
    } else if (sessionId > -1) {
      const isEditExisting = isSetUp(getState(), sessionId);
      router.open('sessionSetup', { sessionId, isEditExisting, isHomeFlow: true });
    }
  };

/** Takes the finished sync off the tracker while the user sets its sessions up. */
export const dismissFinishedSync = (): AppThunk<Promise<void>> => async (dispatch) => {
  await sleep(SCENE_OPENING_MS);
  dispatch(sessionUploadComplete());
};

/** Logs an error of the pod's module, which sends it as a text or as a record. */
export const logSnapshotError =
  (error: unknown): AppThunk =>
  (dispatch, getState) => {
    const message = typeof error === 'string' ? error : JSON.stringify(error);
    dispatch(writeToPodLog('Error Syncing Session', getState().pod.pairedPod, message));
  };
