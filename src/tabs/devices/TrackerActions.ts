/** What the buttons of the tracker's card can do. */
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
  /** The same, and says so when the pod holds nothing new. */
  lookForSessions: () => void;
  /** The same for a pod that did not answer before. */
  connect: () => void;
  /** For newer pods, whose state and sessions are read apart. */
  k5ScanForSessions: () => void;
  handleSyncSessions: () => void;
  retryHandleSyncSessions: () => void;
  handleSessionSetup: () => void;
  handleUpdateFirmware: () => void;
  resetFirmwareUpdateSuccessState: () => void;
  /** Gives up an update that has failed. */
  leaveFailedUpdate: () => void;
  /** Puts off an update that was offered. */
  hideFirmwareUpdate: () => void;
}
