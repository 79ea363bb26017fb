import {
  type CameraPermission,
  checkCameraPermission,
  requestCameraPermission,
} from '@/platform/files/cameraPermission';
import { cameraLogLines } from './cameraLogLines';

const log = (line: string | undefined) => {
  if (line) console.log(line);
};

const isAllowed = (permission: CameraPermission) => permission === 'granted' || permission === 'limited';

/** Resolves to true when the app may use the camera. Asks the user first, if the phone still allows that. */
export const ensureCameraAccess = async () => {
  const { check, request } = cameraLogLines();
  const permission = await checkCameraPermission();
  log(check[permission]);
  if (permission !== 'denied') return isAllowed(permission);
  const answer = await requestCameraPermission();
  log(request[answer]);
  return isAllowed(answer);
};
