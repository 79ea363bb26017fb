import type { CameraPermission } from './cameraPermission';

/** The browser asks by itself when its camera opens. */
export const checkCameraPermission = async (): Promise<CameraPermission> => 'granted';

export const requestCameraPermission = checkCameraPermission;
