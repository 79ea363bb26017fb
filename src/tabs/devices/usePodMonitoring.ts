import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { INTERNET_AVAILABLE_BROADCAST } from '@/core/connectivity/ConnectivityManager';
import { APP_INTO_FOREGROUND, AppEventBus, USER_AUTHENTICATED } from '@/core/events/AppEventBus';
import { useAppDispatch } from '@/core/store/hooks';
import { listenToSnapshotErrors } from '@/platform/pod/podModule';
import { BleManager } from '@/pod/link/BleManager';
import { checkPodAgain, loadMissingPod, logSnapshotError } from './trackerThunks';

/** Reads what the user may have changed in Android's settings while the app was in the background. */
export const readAndroidStates = () => {
  BleManager.getAndroidGPSState();
  BleManager.getAndroidLocationPermissionState();
};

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
  useEffect(() => {
    const stopSnapshotErrors = listenToSnapshotErrors((message) => dispatch(logSnapshotError(message)));
    const loadAgain = () => dispatch(loadMissingPod());
    // `true` replays the last event: the user may have signed in before this screen opened.
    const signInListener = AppEventBus.listen(USER_AUTHENTICATED, BleManager.getBluetoothState, true);
    const foregroundListener = AppEventBus.listen(
      APP_INTO_FOREGROUND,
      () => {
        readAndroidStates();
        loadAgain();
      },
      true,
    );
    const onlineListener = AppEventBus.listen(INTERNET_AVAILABLE_BROADCAST, () => {
      loadAgain();
      dispatch(checkPodAgain());
    });
    return () => {
      stopSnapshotErrors();
      AppEventBus.removeListener(USER_AUTHENTICATED, signInListener);
      AppEventBus.removeListener(APP_INTO_FOREGROUND, foregroundListener);
      AppEventBus.removeListener(INTERNET_AVAILABLE_BROADCAST, onlineListener);
    };
  }, [dispatch]);
};
