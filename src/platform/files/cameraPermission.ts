import {
  type CameraPermissionResponse,
  getCameraPermissionsAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { queuePermissionRequest } from '@/platform/device/queuePermissionRequest';

/** "denied": the app may ask again. "blocked": it may not. */
export type CameraPermission = 'unavailable' | 'denied' | 'limited' | 'granted' | 'blocked';

const permissionOf = ({ granted, canAskAgain }: CameraPermissionResponse): CameraPermission =>
  granted ? 'granted' : canAskAgain ? 'denied' : 'blocked';

export const checkCameraPermission = async () => permissionOf(await getCameraPermissionsAsync());

export const requestCameraPermission = async () =>
  permissionOf(await queuePermissionRequest(requestCameraPermissionsAsync));
