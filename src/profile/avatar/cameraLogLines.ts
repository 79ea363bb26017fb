import { isIOS } from '@/platform/device/os';
import type { CameraPermission } from '@/platform/files/cameraPermission';

type Lines = Partial<Record<CameraPermission, string>>;

interface LogLines {
  /** When the app has looked up the permission. */
  check: Lines;
  /** When the user has answered the system's question. */
  request: Lines;
}

const androidLines: LogLines = {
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

const iosLines: LogLines = {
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

/** What the phone's log says about each state of the camera permission. */
export const cameraLogLines = () => (isIOS() ? iosLines : androidLines);
