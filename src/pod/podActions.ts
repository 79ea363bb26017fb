import { createAction } from '@reduxjs/toolkit';
import type { PodRecord } from './PodRecord';
import { type PodFailure, type PodFailureReason, podFailure } from './podFailure';
import type { RecordedSession } from './RecordedSession';

export const PairingErrors = { AlreadyRegistered: 0, ScanFailed: 1 } as const;
export type PairingErrorReason = (typeof PairingErrors)[keyof typeof PairingErrors];

/** Why a pod was not paired. */
export interface PairingErrorRecord {
  reason: PairingErrorReason;
  uuid?: string;
  /** The number of pods in range, all of them registered to other users. */
  numDevicesFound?: number;
}

export const PodNoticeType = { newSession: 0, syncUpdate: 1, syncComplete: 2, none: 3 } as const;

/** A notice to the user about new sessions on the pod. */
export interface PodNotice {
  notificationType: (typeof PodNoticeType)[keyof typeof PodNoticeType];
  data: RecordedSession[];
}

interface PodReading {
  /** Absent when the reading does not change the pod's record. */
  pod?: PodRecord;
  /** The pod's own mode number. */
  podMode: number | null;
  activeFolderNumber: number;
  batteryLevel: number | null;
  firmware: string | null;
  /** Null when the reading did not ask for sessions, or got no answer. */
  newSnapshots: RecordedSession[] | null;
  /** How many sessions the server can't read; absent when that is unknown. */
  refusedSessions?: number;
  /** Why the new sessions are unknown, although the pod was read. */
  failureReason?: PodFailureReason;
}

interface SyncProgress {
  /** In percent of the whole sync. */
  progress: number;
  /** The session's position in the sync, counted from 1. */
  session: number;
}

export interface SyncedSession {
  snapshot: RecordedSession;
  /** The server's id of the new session; -1 when the upload gave none. */
  sessionId: number;
  /** Set only when the session has arrived on the server. */
  sessionNumber?: number;
  /** Whether the session was empty, so that nothing was uploaded. */
  isEmpty?: boolean;
}

interface SyncFailure extends PodFailure {
  /** Whether all sessions had been dealt with before the sync failed. */
  hasCompleted: boolean;
}

/** Prepares actions that report an error. The store keeps its message and its cause. */
const withFailure = (error?: unknown) => ({ payload: podFailure(error) });

/** True or false once the outcome is known. Null makes the app forget it. */
type Outcome = boolean | null;

// Pairing
export const SET_SILENT_LOADING = createAction<boolean>('setPodSilentLoading');
/** The server has answered which pod the user has; null if none. */
export const LOAD_POD_SUCCESS = createAction<PodRecord | null>('podLoadSuccess');
export const LOAD_POD_FAIL = createAction('podLoadFailed', withFailure);
export const PAIR_POD_START = createAction('pairPodStart');
export const PAIR_POD_SUCCESS = createAction<PodRecord>('pairPodSuccess');
export const PAIR_POD_FAIL = createAction('pairPodFail', withFailure);
export const PAIR_POD_CANCELLED = createAction('pairPodCancelled');
export const PAIRING_ERROR = createAction<PairingErrorRecord>('pairPodError');
export const PAIR_POD_SUCCESS_CHANGE = createAction<Outcome>('pairPodSuccessChange');
export const UNPAIR_POD_SUCCESS = createAction('unpairPodSuccess');
/** Another phone has unpaired the pod, or another user has it now. */
export const POD_LOST = createAction('podLost');
export const UNPAIR_POD_FAIL = createAction<string>('unpairPodFail');

// State
export const CHECKING_POD_RUNNING = createAction('checkingPodState');
/** An alias, since the reducers treat a repeated reading like the first one. */
export const REFRESHING_POD_RUNNING = CHECKING_POD_RUNNING;
export const CHECKING_POD_SUCCESS = createAction<PodReading>('checkingPodSuccess');
export const CHECKING_POD_FAILED = createAction('checkingPodFailed', withFailure);
export const BATTERY_LEVEL_REQUESTED = createAction('batteryLevelRequested');
export const BATTERY_LEVEL_UPDATE = createAction<number>('batteryLevelUpdate');
export const BATTERY_LEVEL_ERROR = createAction<string>('batteryLevelError');
export const POD_MODE_REQUESTED = createAction('podModeRequested');
export const POD_MODE_UPDATE = createAction<number>('podModeUpdate');
export const POD_MODE_ERROR = createAction('podModeError');
export const ACTIVE_FOLDER_REQUESTED = createAction('activeFolderRequested');
export const ACTIVE_FOLDER_UPDATE = createAction<number>('activeFolderUpdate');
export const ACTIVE_FOLDER_ERROR = createAction('activeFolderError');

// Sessions
/** The app begins to search for a pod, or to ask a pod for its sessions. */
export const SCANNING = createAction('scanning');
export const SNAPSHOTS_RECEIVED = createAction<RecordedSession[]>('SnapshotsReceived');
export const SNAPSHOTS_ERROR = createAction<string>('snapshotsError');
/** Dispatched again for each new list of sessions that a running sync gets from the pod. */
export const SYNC_START = createAction<RecordedSession[]>('syncStart');
export const SYNC_SESSION_START = createAction<RecordedSession>('syncSessionStart');
export const SYNC_PROGRESS = createAction<SyncProgress>('syncProgress');
export const SYNC_SESSION_COMPLETE = createAction<SyncedSession>('syncSessionComplete');
export const UPDATED_LAST_SESSION_NUMBER = createAction<number>('updatedLastSessionNumber');
/** The sync was a success, though the pod may still hold sessions. Contains the server's ids of uploaded sessions. */
export const SYNC_SUCCESS = createAction<number[]>('syncSuccess');
export const SYNC_FAILED = createAction(
  'syncFailed',
  ({ error, hasCompleted }: { error: unknown; hasCompleted: boolean }): { payload: SyncFailure } => ({
    payload: { ...podFailure(error), hasCompleted },
  }),
);
/** How many sessions the server can't read; they stay on the pod. */
export const SESSIONS_REFUSED = createAction<number>('sessionsRefused');
/** The user has continued from the finished sync to the set-up of its sessions. */
export const SYNCING_COMPLETE = createAction('syncingComplete');

// Firmware
export const CHECK_FIRMWARE_START = createAction('checkFirmwareStart');
export const CHECK_FIRMWARE_SUCCESS = createAction<string>('checkFirmwareSuccess');
export const CHECK_FIRMWARE_FAILED = createAction('checkFirmwareFailed');
export const FIRMWARE_LATEST_VERSION_SUCCESS = createAction<string>('latestFirmwareSuccess');
/** The app no longer offers the update, even if the server had demanded it. */
export const HIDE_FIRMWARE_UPDATE = createAction('resetFirmwareUpdate');
export const FIRMWARE_UPDATE_START = createAction('updateFirmwareStart');
export const FIRMWARE_UPDATE_PROGRESS = createAction<number>('updateFirmwareProgress');
export const FIRMWARE_UPDATE_SUCCESS = createAction<string>('updateFirmwareSuccess');
export const FIRMWARE_UPDATE_FAILED = createAction('updateFirmwareFailed', withFailure);
export const FIRMWARE_UPDATE_SUCCESS_CHANGE = createAction<Outcome>('firmwareUpdateSuccessChange');
export const INSTALLED_FIRMWARE_VERSION_UPDATED = createAction<string>('installedFirmwareVersionUpdated');

// Other commands
export const LOGGING = createAction('logging');
/** Begins a reset, the airplane mode and the like, not only a change of the lights. `LED_COMPLETE` ends them all. */
export const LED_UPDATE = createAction('updatingLedState');
export const LED_COMPLETE = createAction<string | undefined>('updatedLedState');
export const FORMAT_POD_REQUESTED = createAction('formatPodRequested');
export const FORMAT_POD_COMPLETE = createAction('formatPodComplete');
export const FORMAT_POD_ERROR = createAction<string>('formatPodError');
export const FLIGHT_MODE_UPDATED = createAction<boolean>('flightModeUpdated');

// Notice and polling
export const NOTIFICATION_RECEIVED = createAction<PodNotice | undefined>('notification_received');
export const NOTIFICATION_OPEN = createAction('notification_open');
export const NOTIFICATION_CLOSE = createAction('notification_close');
export const NOTIFICATION_ERROR = createAction<string>('notification_error');
export const FORCE_POLL_START = createAction('forcePollStart');
export const FORCE_POLL_STOP = createAction('forcePollStop');
export const POLLING_RUNNING = createAction('pollingRunning');
export const POLLING_STOPPED = createAction('pollingStopped');
