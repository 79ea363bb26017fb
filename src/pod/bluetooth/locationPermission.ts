import type { AppThunk } from '@/core/store/AppThunk';
import { appStore } from '@/core/store/appStore';
import { isAndroid } from '@/platform/device/os';
import { askForLocation } from '@/platform/pod/podPermissions';
import { LOCATION_PERMISSION_ON } from './bleStatusSlice';

/** Asks for the location permission, which only Android needs to find pods. */
export const hasLocation = askForLocation;

/** Asks for the location permission on Android. Resolves to true when it is granted or not needed. */
export const requestLocationPermission = async () => {
  if (!isAndroid()) {
    return true;
  }
  const isGranted = await hasLocation();
  appStore.dispatch(LOCATION_PERMISSION_ON(isGranted));
  return isGranted;
};

export const updateLocationInState =
  (isGranted: boolean): AppThunk =>
  (dispatch) => {
    dispatch(LOCATION_PERMISSION_ON(isGranted));
  };
