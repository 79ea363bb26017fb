import { type Permission, PermissionsAndroid } from 'react-native';
import { osVersion } from '@/platform/device/os';
import { queuePermissionRequest } from '@/platform/device/queuePermissionRequest';

const { BLUETOOTH_SCAN, BLUETOOTH_CONNECT, ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION } =
  PermissionsAndroid.PERMISSIONS;

/** The API level of Android 12. Earlier versions need no permission for Bluetooth, and refuse to ask for it. */
const FIRST_TO_ASK_FOR_BLUETOOTH = 31;

/** A second call while the question is still open gets the same answer, without another question. */
const shareAnswer = <Answer>(ask: () => Promise<Answer>) => {
  let running: Promise<Answer> | undefined;
  return () => {
    running ??= queuePermissionRequest(ask).finally(() => {
      running = undefined;
    });
    return running;
  };
};

const request = async (needed: readonly Permission[], asked = needed) => {
  const answers = await PermissionsAndroid.requestMultiple([...asked]);
  return needed.every((permission) => answers[permission] === 'granted');
};

const requestBluetooth = shareAnswer(() => request([BLUETOOTH_SCAN, BLUETOOTH_CONNECT]));

/** If Android fails to ask, the app tries to use Bluetooth anyway. */
export const askForBluetooth = async () =>
  osVersion() < FIRST_TO_ASK_FOR_BLUETOOTH || requestBluetooth().catch(() => true);

/** Asks for both kinds of location, since some Android versions ignore a request for the precise one alone. */
const requestLocation = shareAnswer(() =>
  request([ACCESS_FINE_LOCATION], [ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION]),
);

/** Android lets an app find pods only if it may use the location. */
export const askForLocation = () => requestLocation().catch(() => false);
