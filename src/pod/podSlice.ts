import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import { CHANGE_SAVED } from '@/core/api/changes/change';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { LOW_BATTERY } from './lowBattery';
import { DataTransferMode, PodMode, podModeFromRaw } from './PodMode';
import type { PodRecord } from './PodRecord';
import type { PairingErrorRecord } from './podActions';
import * as actions from './podActions';
import type { PodFailureReason } from './podFailure';
import { type RecordedSession, sessionNumberOf } from './RecordedSession';
import { shortVersion } from './shortVersion';

/** The user's pod and its latest known state. Null stands for "not known" or "none". */
export interface PodState {
  /** The id of the user who owns the pod. */
  ownerId: number | null;
  pairedPod: PodRecord | null;
  /** In percent. */
  batteryLevel: number | null;
  isBusy: boolean;
  /** Rises each time that work on a pod begins. `watchForNewWork` uses it to find out if an answer is outdated. */
  startedWorkCount: number;
  /** "unknown" when the pod did not report it. */
  firmwareVersion: string | null;
  activeFolderNumber: number;
  /** The progress of the running sync or firmware update, in percent. */
  progress: number;
  /** Which session of the sync is being transferred, counted from 1. */
  session: number | null;
  /** The sessions on the pod that are not on the server yet. */
  snapshots: RecordedSession[] | null;
  /** The server's ids of the sessions that the last sync uploaded. */
  completedSessions: number[] | null;
  /**
   * The server's ids of sessions that have arrived since the last successful sync, even if their own sync failed.
   * The next success moves them to `completedSessions`.
   */
  arrivedSessions: number[];
  /** How many sessions of the last sync were empty. */
  emptySessions: number;
  /** How many sessions stayed on the pod because the server can't read them. */
  refusedSessions: number;
  podMode: PodMode;
  /** The pod's own mode number. */
  rawPodMode: number | null;
  dataTransferMode: DataTransferMode;
  latestFirmwareVersion: string | null;
  canShowFirmwareUpdateAvailable: boolean;
  isPairing: boolean | null;
  /** The outcome of the last pairing, update and sync. Null before it is known, and once the user need not see it. */
  podPairedSuccessfully: boolean | null;
  firmwareUpdatedSuccessfully: boolean | null;
  syncedSuccessfully: boolean | null;
  pairingErrors: PairingErrorRecord[] | null;
  /** Whether the user has continued from the finished sync to the set-up of its sessions. */
  sessionSetup: boolean;
  /** Whether the app is loading the user's pod from the server, or is reading it right after that. */
  silentLoading: boolean;
  /** Why the last work on the pod failed. */
  failureReason: PodFailureReason | null;
  /** Why no pod is known, although the user had one or may have one. */
  noPodReason: PodFailureReason | null;
}

export const INITIAL_STATE: PodState = {
  ownerId: null,
  pairedPod: null,
  batteryLevel: null,
  isBusy: false,
  startedWorkCount: 0,
  firmwareVersion: null,
  activeFolderNumber: 0,
  progress: 0,
  session: null,
  snapshots: null,
  completedSessions: null,
  arrivedSessions: [],
  emptySessions: 0,
  refusedSessions: 0,
  podMode: PodMode.Unknown,
  rawPodMode: null,
  dataTransferMode: DataTransferMode.Inactive,
  latestFirmwareVersion: null,
  canShowFirmwareUpdateAvailable: false,
  isPairing: null,
  podPairedSuccessfully: null,
  firmwareUpdatedSuccessfully: null,
  syncedSuccessfully: null,
  pairingErrors: null,
  sessionSetup: false,
  silentLoading: false,
  failureReason: null,
  noPodReason: null,
};

const canUpdateFirmware = ({ firmwareVersion, podMode, batteryLevel }: PodState, latest: string) => {
  const installed = firmwareVersion === 'unknown' ? '' : shortVersion(firmwareVersion ?? '');
  return (
    installed !== '' &&
    installed.toLowerCase() !== latest.toLowerCase() &&
    podMode !== PodMode.Active &&
    podMode !== PodMode.Unknown &&
    (batteryLevel ?? 0) > LOW_BATTERY
  );
};

/** Changes the paired pod; there is nothing to change while none is paired. */
const changePod = (state: PodState, changes: Partial<PodRecord>) => {
  if (state.pairedPod) {
    Object.assign(state.pairedPod, changes);
  }
};

/** Sessions that were found before still wait on the pod when a new listing fails. */
const previousSnapshots = ({ snapshots }: PodState) => (snapshots?.length ? snapshots : null);

/** The state once the pod is gone. The higher `startedWorkCount` marks late answers about the pod as outdated. */
const withoutPod = ({ ownerId, startedWorkCount }: PodState): PodState => ({
  ...INITIAL_STATE,
  ownerId,
  startedWorkCount: startedWorkCount + 1,
});

const setsPairedPod = isAnyOf(actions.LOAD_POD_SUCCESS, actions.PAIR_POD_SUCCESS);

const startsWork = isAnyOf(
  actions.SCANNING,
  actions.CHECKING_POD_RUNNING,
  actions.SYNC_START,
  actions.FIRMWARE_UPDATE_START,
  actions.CHECK_FIRMWARE_START,
  actions.BATTERY_LEVEL_REQUESTED,
  actions.POD_MODE_REQUESTED,
  actions.ACTIVE_FOLDER_REQUESTED,
  actions.FORMAT_POD_REQUESTED,
  actions.LED_UPDATE,
  actions.FORCE_POLL_START,
);

/** Some of these end other work. They only make sure that no transfer seems to be running any more. */
const endsTransfer = isAnyOf(
  actions.SYNC_SUCCESS,
  actions.SYNC_FAILED,
  actions.FIRMWARE_UPDATE_SUCCESS,
  actions.FIRMWARE_UPDATE_FAILED,
  actions.LED_COMPLETE,
  actions.FORCE_POLL_STOP,
  actions.CHECKING_POD_FAILED,
);

const endsOtherWork = isAnyOf(
  actions.PAIR_POD_FAIL,
  actions.PAIR_POD_CANCELLED,
  actions.PAIR_POD_SUCCESS_CHANGE,
  actions.SNAPSHOTS_RECEIVED,
  actions.SNAPSHOTS_ERROR,
  actions.CHECKING_POD_SUCCESS,
  actions.CHECK_FIRMWARE_SUCCESS,
  actions.CHECK_FIRMWARE_FAILED,
  actions.BATTERY_LEVEL_UPDATE,
  actions.BATTERY_LEVEL_ERROR,
  actions.POD_MODE_UPDATE,
  actions.POD_MODE_ERROR,
  actions.ACTIVE_FOLDER_UPDATE,
  actions.ACTIVE_FOLDER_ERROR,
  actions.FORMAT_POD_COMPLETE,
  actions.FORMAT_POD_ERROR,
);

export const podReducer = createReducer(INITIAL_STATE, (builder) => {
  // Pairing
  builder
    .addCase(actions.LOAD_POD_SUCCESS, (state) => {
      state.noPodReason = null;
    })
    .addCase(actions.LOAD_POD_FAIL, (state, { payload }) => {
      state.silentLoading = false;
      state.noPodReason = state.pairedPod ? null : payload.failureReason;
    })
    .addCase(actions.POD_LOST, (state) => ({ ...withoutPod(state), noPodReason: 'notYours' }))
    .addCase(actions.SET_SILENT_LOADING, (state, { payload }) => {
      state.silentLoading = payload;
    })
    .addCase(actions.PAIR_POD_START, (state) => {
      state.isPairing = true;
      state.podPairedSuccessfully = null;
      state.pairingErrors = [];
      state.failureReason = null;
      state.noPodReason = null;
    })
    .addCase(actions.PAIR_POD_FAIL, (state, { payload }) => {
      state.failureReason = payload.failureReason;
    })
    .addCase(actions.PAIR_POD_CANCELLED, (state) => {
      state.isPairing = false;
      state.podPairedSuccessfully = null;
      state.pairingErrors = null;
    })
    .addCase(actions.PAIRING_ERROR, (state, { payload }) => {
      const known = state.pairingErrors ?? [];
      if (!known.some(({ uuid }) => uuid === payload.uuid)) {
        state.pairingErrors = [...known, payload];
      }
    })
    .addCase(actions.PAIR_POD_SUCCESS_CHANGE, (state, { payload }) => {
      state.isPairing = false;
      state.podPairedSuccessfully = payload;
      if (payload === null) {
        state.pairingErrors = null;
      }
    })
    .addCase(actions.UNPAIR_POD_SUCCESS, (state) => ({
      ...withoutPod(state),
      pairingErrors: state.pairingErrors,
    }))
    // Entering the demo is not a sign-out, but the user's own pod must not be visible there.
    .addCase(SET_USER_DATA, (state, { payload: { userId } }) =>
      userId === undefined || userId === state.ownerId ? state : { ...withoutPod(state), ownerId: userId },
    );

  // State
  builder
    .addCase(actions.CHECKING_POD_RUNNING, (state) => {
      state.progress = 0;
      state.completedSessions = null;
      state.syncedSuccessfully = null;
      state.failureReason = null;
    })
    .addCase(actions.CHECKING_POD_SUCCESS, (state, { payload }) => {
      // This pod has answered, so it is not in airplane mode.
      state.pairedPod = payload.pod ? { ...payload.pod, isFlightMode: false } : state.pairedPod;
      state.podMode = podModeFromRaw(payload.podMode);
      state.activeFolderNumber = payload.activeFolderNumber;
      state.batteryLevel = payload.batteryLevel;
      state.firmwareVersion = payload.firmware;
      state.snapshots = payload.newSnapshots ?? previousSnapshots(state);
      state.refusedSessions = payload.refusedSessions ?? state.refusedSessions;
      state.failureReason = payload.failureReason ?? null;
      if (state.firmwareUpdatedSuccessfully === false) {
        // The pod answers again, so the failed update is forgotten and the app offers it again.
        state.firmwareUpdatedSuccessfully = null;
      }
    })
    .addCase(actions.CHECKING_POD_FAILED, (state, { payload }) => {
      state.batteryLevel = null;
      state.activeFolderNumber = 0;
      state.firmwareVersion = null;
      state.snapshots = previousSnapshots(state);
      state.podMode = PodMode.Unknown;
      state.failureReason = payload.failureReason;
    })
    .addCase(actions.BATTERY_LEVEL_UPDATE, (state, { payload }) => {
      state.batteryLevel = payload;
    })
    .addCase(actions.BATTERY_LEVEL_ERROR, (state) => {
      state.batteryLevel = null;
    })
    .addCase(actions.POD_MODE_UPDATE, (state, { payload }) => {
      state.rawPodMode = payload;
    })
    .addCase(actions.POD_MODE_ERROR, (state) => {
      state.rawPodMode = null;
    })
    .addCase(actions.ACTIVE_FOLDER_UPDATE, (state, { payload }) => {
      state.activeFolderNumber = payload;
    })
    .addCase(actions.ACTIVE_FOLDER_ERROR, (state) => {
      state.activeFolderNumber = 0;
    })
    .addCase(actions.FLIGHT_MODE_UPDATED, (state, { payload }) => {
      changePod(state, { isFlightMode: payload });
      if (payload) {
        state.podMode = PodMode.Unknown;
      }
    });

  // Sessions
  builder
    .addCase(actions.SCANNING, (state) => {
      state.sessionSetup = false;
    })
    .addCase(actions.SNAPSHOTS_RECEIVED, (state, { payload }) => {
      state.snapshots = payload;
    })
    .addCase(actions.SNAPSHOTS_ERROR, (state) => {
      state.snapshots = previousSnapshots(state);
    })
    .addCase(actions.SYNC_START, (state, { payload }) => {
      state.snapshots = payload.length > 0 ? payload : previousSnapshots(state);
      // A sync dispatches this action again for each new list, which must not reset its count.
      state.emptySessions = state.dataTransferMode === DataTransferMode.Syncing ? state.emptySessions : 0;
      state.refusedSessions = 0;
      state.failureReason = null;
      state.session = 1;
      state.progress = 0;
      state.completedSessions = null;
      state.dataTransferMode = DataTransferMode.Syncing;
      state.syncedSuccessfully = null;
      state.sessionSetup = false;
    })
    .addCase(actions.SYNC_PROGRESS, (state, { payload }) => {
      state.progress = payload.progress;
      state.session = payload.session;
    })
    .addCase(actions.SYNC_SESSION_COMPLETE, (state, { payload }) => {
      const { snapshot, sessionId, sessionNumber, isEmpty = false } = payload;
      if (sessionNumber !== undefined) {
        changePod(state, { lastSessionNumber: sessionNumber });
      }
      if (sessionNumber !== undefined || isEmpty) {
        state.snapshots = (state.snapshots ?? []).filter(
          (session) => sessionNumberOf(session) !== sessionNumberOf(snapshot),
        );
      }
      if (sessionId > 0) {
        state.arrivedSessions.push(sessionId);
      }
      state.emptySessions += isEmpty ? 1 : 0;
    })
    .addCase(actions.UPDATED_LAST_SESSION_NUMBER, (state, { payload }) => {
      changePod(state, { lastSessionNumber: payload });
    })
    .addCase(actions.SYNC_SUCCESS, (state, { payload }) => {
      // The last progress report of a newer pod may be 99.
      state.progress = 100;
      state.completedSessions = [...new Set([...state.arrivedSessions, ...payload])];
      state.arrivedSessions = [];
      state.snapshots = [];
      state.syncedSuccessfully = true;
    })
    .addCase(actions.SYNC_FAILED, (state, { payload: { hasCompleted, failureReason } }) => {
      state.snapshots = hasCompleted ? state.snapshots : previousSnapshots(state);
      if (!hasCompleted && failureReason === 'recording') {
        // Nothing has gone wrong: the sessions wait until the pod has been taken out of the vest.
        state.podMode = PodMode.Active;
        return;
      }
      state.syncedSuccessfully = hasCompleted;
      state.failureReason = hasCompleted ? null : failureReason;
    })
    .addCase(CHANGE_SAVED, (state, { payload: { sessionId } }) => {
      const isOther = (id: number) => id !== sessionId;
      state.arrivedSessions = state.arrivedSessions.filter(isOther);
      if (sessionId !== undefined && state.completedSessions?.includes(sessionId)) {
        state.completedSessions = state.completedSessions.filter(isOther);
        state.sessionSetup ||= state.completedSessions.length === 0;
      }
    })
    .addCase(actions.SESSIONS_REFUSED, (state, { payload }) => {
      state.refusedSessions = payload;
    })
    .addCase(actions.SYNCING_COMPLETE, (state) => {
      state.sessionSetup = true;
      state.arrivedSessions = [];
    })
    .addCase(actions.NOTIFICATION_RECEIVED, (state, { payload }) => {
      if (payload?.notificationType === actions.PodNoticeType.newSession) {
        state.progress = 0;
        state.session = null;
        state.snapshots = payload.data;
        state.completedSessions = null;
        state.syncedSuccessfully = null;
      }
    });

  // Firmware
  builder
    .addCase(actions.CHECK_FIRMWARE_SUCCESS, (state, { payload }) => {
      state.firmwareVersion = payload;
    })
    .addCase(actions.CHECK_FIRMWARE_FAILED, (state) => {
      state.firmwareVersion = null;
    })
    .addCase(actions.FIRMWARE_LATEST_VERSION_SUCCESS, (state, { payload }) => {
      state.latestFirmwareVersion = payload;
      state.canShowFirmwareUpdateAvailable = canUpdateFirmware(state, payload);
    })
    .addCase(actions.HIDE_FIRMWARE_UPDATE, (state) => {
      state.canShowFirmwareUpdateAvailable = false;
      changePod(state, { forcePodUpdate: false });
    })
    .addCase(actions.FIRMWARE_UPDATE_START, (state) => {
      state.failureReason = null;
      state.dataTransferMode = DataTransferMode.UpdatingFirmware;
      state.progress = 0;
    })
    .addCase(actions.FIRMWARE_UPDATE_PROGRESS, (state, { payload }) => {
      state.progress = payload || state.progress;
    })
    .addCase(actions.FIRMWARE_UPDATE_SUCCESS, (state, { payload }) => {
      state.canShowFirmwareUpdateAvailable = false;
      state.firmwareVersion = payload;
      changePod(state, { forcePodUpdate: false });
    })
    .addCase(actions.FIRMWARE_UPDATE_FAILED, (state, { payload }) => {
      state.failureReason = payload.failureReason;
      state.firmwareUpdatedSuccessfully = false;
    })
    .addCase(actions.FIRMWARE_UPDATE_SUCCESS_CHANGE, (state, { payload }) => {
      state.firmwareUpdatedSuccessfully = payload;
    })
    .addCase(actions.INSTALLED_FIRMWARE_VERSION_UPDATED, (state, { payload }) => {
      changePod(state, { installedFirmwareVersion: payload });
    });

  builder
    .addMatcher(setsPairedPod, (state, { payload }) => {
      if (payload) {
        state.pairedPod = payload;
        state.isBusy = false;
        if (state.podPairedSuccessfully === false) {
          // The pairing seemed to have failed, but the server had registered the pod.
          state.podPairedSuccessfully = null;
        }
      }
    })
    .addMatcher(isAnyOf(actions.LED_COMPLETE, actions.FORCE_POLL_STOP), (state) => {
      state.canShowFirmwareUpdateAvailable = false;
    })
    .addMatcher(startsWork, (state) => {
      state.isBusy = true;
      state.startedWorkCount += 1;
    })
    .addMatcher(endsTransfer, (state) => {
      state.dataTransferMode = DataTransferMode.Inactive;
    })
    .addMatcher(isAnyOf(endsTransfer, endsOtherWork), (state) => {
      state.isBusy = false;
    });
});

/** The sessions that the app last offered to sync; null when nothing is known. */
export const selectOfferedSessions = ({ pod }: { pod: PodState }, { uuid }: PodRecord) =>
  pod.pairedPod?.uuid === uuid ? pod.snapshots : null;
