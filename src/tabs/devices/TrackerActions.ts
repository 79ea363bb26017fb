/** The actions behind the buttons of the tracker's card. */
export interface TrackerActions {
  handleTurnOnBluetooth: () => void;
  openAndroidSettings: () => void;
  /** Asks the server again which pod the user has. */
  loadMissingPod: () => void;
  handleStartPairing: () => void;
  cancelPairing: () => void;
  resetPodPairSuccessState: () => void;
  resetPodInVestState: () => void;
  resetNoNewSessionsFoundState: () => void;
  /** Reads the pod's state. */
  refresh: () => void;
  /** Reads the pod's state, and tells the user when the pod holds no new sessions. */
  lookForSessions: () => void;
  /** Reads the state of a pod that did not answer before. */
  connect: () => void;
  /** Lists a newer pod's sessions, which reading its state does not include. */
  k5ScanForSessions: () => void;
  handleSyncSessions: () => void;
  retryHandleSyncSessions: () => void;
  handleSessionSetup: () => void;
  handleUpdateFirmware: () => void;
  resetFirmwareUpdateSuccessState: () => void;
  /** Closes the message about a failed update. */
  leaveFailedUpdate: () => void;
  /** Puts off an update that was offered. */
  hideFirmwareUpdate: () => void;
}
