import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { INTERNET_AVAILABLE_BROADCAST } from '@/core/connectivity/ConnectivityManager';
import { APP_INTO_FOREGROUND, AppEventBus, USER_AUTHENTICATED } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import { useAppDispatch } from '@/core/store/hooks';
import { listenToSnapshotErrors } from '@/platform/pod/podModule';
import { BleManager } from '@/pod/link/BleManager';
import { checkPodAgain, loadMissingPod, logSnapshotError } from './trackerThunks';

/** Reads what the user may have changed in Android's settings while the app was in the background. */
export const readAndroidStates = () => {
  BleManager.getAndroidGPSState();
  BleManager.getAndroidLocationPermissionState();
};

/** Calls a new listener at once if its event has happened already: the user may have signed in before. */
const REPLAY_LAST = true;

/**
 * Follows the phone's Bluetooth and location states, loads a missing pod, and logs the pod module's errors.
 */
export const usePodMonitoring = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) {
      dispatch(loadMissingPod());
    }
  }, [dispatch, isFocused]);
  useAppEvent(INTERNET_AVAILABLE_BROADCAST, () => {
    dispatch(loadMissingPod());
    dispatch(checkPodAgain());
  });
  useEffect(() => listenToSnapshotErrors((message) => dispatch(logSnapshotError(message))), [dispatch]);
  useEffect(() => {
    const signInListener = AppEventBus.listen(USER_AUTHENTICATED, BleManager.getBluetoothState, REPLAY_LAST);
    const onForeground = () => {
      readAndroidStates();
      dispatch(loadMissingPod());
    };
    const foregroundListener = AppEventBus.listen(APP_INTO_FOREGROUND, onForeground, REPLAY_LAST);
    return () => {
      AppEventBus.removeListener(USER_AUTHENTICATED, signInListener);
      AppEventBus.removeListener(APP_INTO_FOREGROUND, foregroundListener);
    };
  }, [dispatch]);
};
