import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { INTERNET_AVAILABLE_BROADCAST } from '@/core/connectivity/ConnectivityManager';
import { APP_INTO_FOREGROUND, AppEventBus, USER_AUTHENTICATED } from '@/core/events/AppEventBus';
import { useAppDispatch } from '@/core/store/hooks';
import { listenToSnapshotErrors } from '@/platform/pod/podModule';
import { BleManager } from '@/pod/link/BleManager';
import { checkPodAgain, loadMissingPod, logSnapshotError } from './trackerThunks';

/** What the user can change in the phone's settings while the app is away. */
export const readAndroidStates = () => {
  BleManager.getAndroidGPSState();
  BleManager.getAndroidLocationPermissionState();
};

/** Keeps up with what the phone allows, and with what goes wrong on the way to the pod. */
export const usePodSurroundings = () => {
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
