import { useEffect } from 'react';
import { APP_INTO_FOREGROUND, AppEventBus, USER_AUTHENTICATED } from '@/core/events/AppEventBus';
import { useAppDispatch } from '@/core/store/hooks';
import { listenToSnapshotErrors } from '@/platform/pod/podModule';
import { BleManager } from '@/pod/link/BleManager';
import { logSnapshotError } from './trackerThunks';

/** What the user can change in the phone's settings while the app is away. */
export const readAndroidStates = () => {
  BleManager.getAndroidGPSState();
  BleManager.getAndroidLocationPermissionState();
};

/** Keeps up with what the phone allows, and with what goes wrong on the way to the pod. */
export const usePodSurroundings = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const stopListening = listenToSnapshotErrors((message) => dispatch(logSnapshotError(message)));
    const authenticated = AppEventBus.listen(USER_AUTHENTICATED, BleManager.getBluetoothState, true);
    const foreground = AppEventBus.listen(APP_INTO_FOREGROUND, readAndroidStates, true);
    return () => {
      stopListening();
      AppEventBus.removeListener(USER_AUTHENTICATED, authenticated);
      AppEventBus.removeListener(APP_INTO_FOREGROUND, foreground);
    };
  }, [dispatch]);
};
