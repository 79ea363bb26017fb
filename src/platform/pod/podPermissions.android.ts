import { type Permission, PermissionsAndroid } from 'react-native';
import { askInTurn } from '@/platform/device/askInTurn';
import { osVersion } from '@/platform/device/os';

const { BLUETOOTH_SCAN, BLUETOOTH_CONNECT, ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION } =
  PermissionsAndroid.PERMISSIONS;

/** Before Android 12 an app may use Bluetooth unasked, and a question for it counts as refused. */
const FIRST_TO_ASK_FOR_BLUETOOTH = 31;

/** Whoever asks the same while the user still thinks gets the same answer. */
const shared = <Answer>(ask: () => Promise<Answer>) => {
  let running: Promise<Answer> | undefined;
  return () => {
    running ??= askInTurn(ask).finally(() => {
      running = undefined;
    });
    return running;
  };
};

const request = async (needed: readonly Permission[], asked = needed) => {
  const answers = await PermissionsAndroid.requestMultiple([...asked]);
  return needed.every((permission) => answers[permission] === 'granted');
};

const requestBluetooth = shared(() => request([BLUETOOTH_SCAN, BLUETOOTH_CONNECT]));

export const askForBluetooth = async () =>
  osVersion() < FIRST_TO_ASK_FOR_BLUETOOTH || requestBluetooth().catch(() => true);

/** Some releases ignore a question for the precise location alone. */
const requestLocation = shared(() =>
  request([ACCESS_FINE_LOCATION], [ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION]),
);

/** Android finds pods by way of its location service. */
export const askForLocation = () => requestLocation().catch(() => false);
