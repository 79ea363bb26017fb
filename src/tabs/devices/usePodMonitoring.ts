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

/** Follows the phone's Bluetooth and location states, loads a missing pod, and logs the pod module's errors. */
export const usePodMonitoring = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) {
      dispatch(loadMissingPod());
    }
  }, [dispatch, isFocused]);
  useEffect(() => {
    const stopListening = listenToSnapshotErrors((message) => dispatch(logSnapshotError(message)));
    const authenticated = AppEventBus.listen(USER_AUTHENTICATED, BleManager.getBluetoothState, true);
    const loadAgain = () => dispatch(loadMissingPod());
    const foreground = AppEventBus.listen(
      APP_INTO_FOREGROUND,
      () => {
        readAndroidStates();
        loadAgain();
      },
      true,
    );
    const online = AppEventBus.listen(INTERNET_AVAILABLE_BROADCAST, () => {
      loadAgain();
      dispatch(checkPodAgain());
    });
    return () => {
      stopListening();
      AppEventBus.removeListener(USER_AUTHENTICATED, authenticated);
      AppEventBus.removeListener(APP_INTO_FOREGROUND, foreground);
      AppEventBus.removeListener(INTERNET_AVAILABLE_BROADCAST, online);
    };
  }, [dispatch]);
};
