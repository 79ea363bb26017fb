import { isIOS } from '@/platform/device/os';
import {
  type CameraPermission,
  checkCameraPermission,
  requestCameraPermission,
} from '@/platform/files/cameraPermission';

type LogLines = Partial<Record<CameraPermission, string>>;

const androidLines: { check: LogLines; request: LogLines } = {
  check: {
    unavailable: 'Check: This feature is not available (on this device / in this context)',
    denied: 'Check: The permission has not been requested / is denied but requestable',
    limited: 'Check: android The permission is granted',
    granted: 'Check: android The permission is granted',
    blocked: 'Check: The permission is denied and not requested anymore',
  },
  request: {
    limited: 'Request: The permission is limited: some actions are possible',
    granted: 'Request: The permission is granted',
    blocked: 'Request: The permission is denied and not requestable anymore',
  },
};

const iosLines: { check: LogLines; request: LogLines } = {
  check: {
    unavailable: 'IOS Check: This feature is not available (on this device / in this context)',
    denied: 'IOS Check: The permission has not been requested / is denied but requestable',
    limited: 'IOS Check: The permission is granted',
    granted: 'IOS Check: The permission is granted',
    blocked: 'IOS Check: The permission is denied and not requestable anymore',
  },
  request: {
    limited: 'IOS Request: The permission is limited: some actions are possible',
    granted: 'IOS Request: ios The permission is granted',
    blocked: 'IOS Request: The permission is denied and not requestable anymore',
  },
};

const log = (line: string | undefined) => {
  if (line) console.log(line);
};

const isAllowed = (permission: CameraPermission) => permission === 'granted' || permission === 'limited';

/** Resolves to true when the app may use the camera. Asks the user first, if the phone still allows that. */
export const ensureCameraAccess = async () => {
  const { check, request } = isIOS() ? iosLines : androidLines;
  const permission = await checkCameraPermission();
  log(check[permission]);
  if (permission !== 'denied') return isAllowed(permission);
  const answer = await requestCameraPermission();
  log(request[answer]);
  return isAllowed(answer);
};
