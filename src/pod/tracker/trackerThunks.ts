import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { getTrevaniEditorials } from '@/home/editorials';
import { getTimeZone } from '@/platform/device/timeZone';
import { updateFirmware } from '@/pod/classic/firmware';
import { writeToPodLog } from '@/pod/classic/podCommands';
import { getPodFullState } from '@/pod/classic/readPod';
import { sessionUploadComplete } from '@/pod/classic/sessionListing';
import { syncData } from '@/pod/classic/sync';
import { k5ScanForDeviceDetails } from '@/pod/newer/pairing';
import { getK5Sessions } from '@/pod/newer/sessionList';
import { syncK5Sessions } from '@/pod/newer/sync';
import { PodMode } from '@/pod/PodMode';
import { DeviceType } from '@/pod/PodRecord';
import { searchAndPair } from '@/pod/pairing/pairing';
import { SYNC_START } from '@/pod/podActions';
import type { PodState } from '@/pod/podSlice';
import { getLatestFirmwareVersion } from '@/pod/server/podServer';
import { getTeams } from '@/teams/loadTeams';
import { findReadingFailure, type ReadingFailure } from './findReadingFailure';
import { isListOutdated } from './isListOutdated';

/** The next scene has covered the tracker by then. */
const HAND_OVER_MS = 1000;

/** What the user should learn from a reading of his pod, beside the pod's new state. */
export interface Findings {
  /** It recorded before the reading and still does. */
  isStillInVest: boolean;
  /** It listed its sessions, and all of them are on the server. */
  hasNothingNew: boolean;
  tellsBattery: boolean;
  failure: ReadingFailure | null;
}

const findingsIn = (
  { podMode, snapshots, batteryLevel }: PodState,
  previousMode: PodMode | null,
  failure: ReadingFailure | null,
): Findings => ({
  failure,
  isStillInVest: podMode === PodMode.Active && previousMode === PodMode.Active,
  hasNothingNew: podMode !== PodMode.Unknown && snapshots?.length === 0,
  tellsBattery: Boolean(batteryLevel),
});

/** Null while there is no pod to read, or it is being read already. */
export const readPairedPod = (): AppThunk<Promise<Findings | null>> => async (dispatch, getState) => {
  const { pairedPod, podMode, silentLoading } = getState().pod;
  if (!pairedPod || silentLoading) {
    return null;
  }
  await dispatch(
    pairedPod.deviceType === DeviceType.K5
      ? k5ScanForDeviceDetails(pairedPod)
      : getPodFullState(pairedPod, pairedPod.lastSessionNumber, false, true, true),
  );
  const failure = await dispatch(findReadingFailure());
  return findingsIn(getState().pod, podMode, failure);
};

/** The same for the sessions of a newer pod. */
export const listPairedPodsSessions =
  (): AppThunk<Promise<Findings | null>> => async (dispatch, getState) => {
    const { pairedPod, silentLoading } = getState().pod;
    if (!pairedPod || silentLoading) {
      return null;
    }
    await dispatch(getK5Sessions(pairedPod));
    const failure = await dispatch(findReadingFailure());
    return findingsIn(getState().pod, null, failure);
  };

/** Answers whether a pod is now paired; that can also change the user's teams. */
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

/** Answers whether sessions came to the server. A retry lists them anew, since some may have arrived before. */
export const syncPairedPod =
  (isRetry: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const {
      pod: { pairedPod, snapshots, isBusy },
      userData: { playerId, userId, isFTU },
    } = getState();
    if (!pairedPod || !playerId || isBusy) {
      return false;
    }
    const listed = snapshots ?? [];
    // From here on the pod is busy, so that a second tap begins nothing.
    dispatch(SYNC_START(listed));
    const listsAnew = isRetry || (await dispatch(isListOutdated(pairedPod, listed)));
    const sync = pairedPod.deviceType === DeviceType.K5 ? syncK5Sessions : syncData;
    await dispatch(sync(pairedPod, snapshots, playerId, listsAnew));
    const hasSynced = (getState().pod.completedSessions ?? []).length > 0;
    if (hasSynced && isFTU && userId) {
      dispatch(refreshEditorials(userId));
    }
    return hasSynced;
  };

/** The server may demand an update before it has told the version. */
export const updatePairedPod = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!getState().pod.latestFirmwareVersion) {
    await dispatch(getLatestFirmwareVersion());
  }
  const { pairedPod, isBusy, latestFirmwareVersion } = getState().pod;
  if (pairedPod && !isBusy) {
    await dispatch(updateFirmware(pairedPod, latestFirmwareVersion));
  }
};

/** Takes the finished sync off the tracker while the user sets its sessions up. */
export const handSessionsOver = (): AppThunk<Promise<void>> => async (dispatch) => {
  await sleep(HAND_OVER_MS);
  dispatch(sessionUploadComplete());
};

export const logSnapshotError =
  (message: unknown): AppThunk =>
  (dispatch, getState) => {
    dispatch(writeToPodLog('Error Syncing Session', getState().pod.pairedPod, message));
  };
