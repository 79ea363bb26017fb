import { useFocusEffect } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import { openAppSettings } from '@/common/alerts/openAppSettings';
import { APP_INTO_FOREGROUND } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { hideFirmwareUpdate, resetFirmwareUpdateSuccessState } from '@/pod/classic/firmware';
import { PodMode } from '@/pod/PodMode';
import { cancelPairing, resetPodPairSuccessState } from '@/pod/pairing/pairing';
import { DeviceComponentType } from '@/tabs/devices/picture/DeviceComponentType';
import { handleTurnOnBluetooth } from './handleTurnOnBluetooth';
import type { TrackerActions } from './TrackerActions';
import * as trackerAnalytics from './trackerAnalytics';
import {
  dismissFinishedSync,
  type Findings,
  listPairedPodsSessions,
  loadMissingPod,
  openSessionSetup,
  pairFromTracker,
  readPairedPod,
  syncPairedPod,
  updatePairedPod,
} from './trackerThunks';

/** Reads the paired pod, and remembers which messages the card shows afterwards. */
const useReadings = () => {
  const dispatch = useAppDispatch();
  const isRecording = useAppSelector(({ pod }) => pod.podMode === PodMode.Active);
  const [showPodInVestMessage, setShowPodInVestMessage] = useState(false);
  const [showNoNewSessionsFound, setShowNoNewSessionsFound] = useState(false);

  if (showPodInVestMessage && !isRecording) {
    // Other screens can read or unpair the pod too, which makes this message untrue.
    setShowPodInVestMessage(false);
  }
  // The pod may have recorded a session while the app was in the background or on another screen.
  useAppEvent(APP_INTO_FOREGROUND, () => setShowNoNewSessionsFound(false));
  useFocusEffect(() => () => setShowNoNewSessionsFound(false));

  /** Set `announcesNoNewSessions` if the user has asked for new sessions, and should learn that there are none. */
  const showFindings = (
    findings: Findings | null,
    { announcesNoNewSessions }: { announcesNoNewSessions: boolean },
  ) => {
    setShowPodInVestMessage(findings?.isStillInVest === true);
    if (findings?.hasNothingNew && announcesNoNewSessions) {
      setShowNoNewSessionsFound(true);
    }
  };

  const readState = async ({ announcesNoNewSessions = false } = {}) => {
    trackerAnalytics.trackNoNewSessions(announcesNoNewSessions);
    const findings = await dispatch(readPairedPod());
    showFindings(findings, { announcesNoNewSessions });
    return findings;
  };
  const listSessions = async () => {
    const findings = await dispatch(listPairedPodsSessions());
    showFindings(findings, { announcesNoNewSessions: true });
  };

  return {
    showPodInVestMessage,
    setShowPodInVestMessage,
    showNoNewSessionsFound,
    setShowNoNewSessionsFound,
    readState,
    listSessions,
  };
};

/** The actions of the tracker's buttons, and what the user has seen or chosen there. */
export const useTracker = () => {
  const dispatch = useAppDispatch();
  const isPodPaired = useAppSelector(({ pod }) => pod.pairedPod !== null);
  const sessionsToSetUp = useAppSelector(({ pod }) => pod.completedSessions ?? pod.arrivedSessions);
  const {
    showPodInVestMessage,
    setShowPodInVestMessage,
    showNoNewSessionsFound,
    setShowNoNewSessionsFound,
    readState,
    listSessions,
  } = useReadings();
  const [selectedDeviceComponentType, setSelectedDeviceComponentType] = useState<DeviceComponentType>(
    DeviceComponentType.NONE,
  );
  /** Attempts since the last success, for analytics. */
  const attempts = useRef({ pairing: 0, connect: 0, sync: 0 });

  const choosePods = () => setSelectedDeviceComponentType(DeviceComponentType.RUNVIK_STRIVON);

  const sync = async () => {
    trackerAnalytics.trackSyncButtonPress();
    if (ensureOnline() && (await dispatch(syncPairedPod()))) {
      trackerAnalytics.trackSyncComplete(attempts.current.sync);
      attempts.current.sync = 0;
    }
  };

  const actions: TrackerActions = {
    handleTurnOnBluetooth,
    openAndroidSettings: openAppSettings,

    loadMissingPod: () => dispatch(loadMissingPod()),
    handleStartPairing: async () => {
      trackerAnalytics.trackStartPairing();
      if (isPodPaired || !ensureOnline()) {
        return;
      }
      choosePods();
      attempts.current.pairing += 1;
      if (await dispatch(pairFromTracker())) {
        trackerAnalytics.trackPodPaired(attempts.current.pairing);
        attempts.current.pairing = 0;
      }
    },
    cancelPairing: () => {
      trackerAnalytics.trackCancelPairing();
      dispatch(cancelPairing());
    },
    resetPodPairSuccessState: () => dispatch(resetPodPairSuccessState()),

    refresh: () => readState(),
    lookForSessions: () => readState({ announcesNoNewSessions: true }),
    connect: async () => {
      attempts.current.connect += 1;
      const findings = await readState();
      if (findings?.reportsBattery) {
        trackerAnalytics.trackPairedPodFirstConnect(attempts.current.connect);
        attempts.current.connect = 0;
      }
    },
    k5ScanForSessions: listSessions,
    resetPodInVestState: () => setShowPodInVestMessage(false),
    resetNoNewSessionsFoundState: () => setShowNoNewSessionsFound(false),

    handleSyncSessions: sync,
    retryHandleSyncSessions: () => {
      attempts.current.sync += 1;
      trackerAnalytics.trackSyncRetries(attempts.current.sync);
      sync();
    },
    handleSessionSetup: () => {
      if (!ensureOnline()) {
        return;
      }
      trackerAnalytics.trackGoToSessionSetupPress();
      dispatch(openSessionSetup(sessionsToSetUp));
      dispatch(dismissFinishedSync());
    },

    handleUpdateFirmware: () => {
      trackerAnalytics.trackFirmwareUpdatePress();
      if (ensureOnline()) {
        dispatch(updatePairedPod());
      }
    },
    resetFirmwareUpdateSuccessState: () => dispatch(resetFirmwareUpdateSuccessState()),
    leaveFailedUpdate: () => {
      trackerAnalytics.trackNotNowFirmwarePress();
      dispatch(resetFirmwareUpdateSuccessState());
    },
    hideFirmwareUpdate: () => {
      trackerAnalytics.trackNotNowFirmwarePress();
      dispatch(hideFirmwareUpdate());
    },
  };

  return {
    actions,
    showPodInVestMessage,
    showNoNewSessionsFound,
    selectedDeviceComponentType,
    choosePods,
  };
};

export type Tracker = ReturnType<typeof useTracker>;
