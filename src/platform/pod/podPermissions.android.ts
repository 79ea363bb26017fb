import { PermissionsAndroid } from 'react-native';

const { BLUETOOTH_SCAN, BLUETOOTH_CONNECT, ACCESS_FINE_LOCATION } = PermissionsAndroid.PERMISSIONS;

/** Older systems do not know every permission, and then need none. */
const isGranted = (answer: string | undefined) => answer === 'granted' || answer === 'unavailable';

export const askForBluetooth = async () => {
  try {
    const answers = await PermissionsAndroid.requestMultiple([BLUETOOTH_SCAN, BLUETOOTH_CONNECT]);
    return isGranted(answers[BLUETOOTH_SCAN]) && isGranted(answers[BLUETOOTH_CONNECT]);
  } catch {
    return true;
  }
};

/** Android finds pods by way of its location service. */
export const askForLocation = async () => {
  try {
    return isGranted(await PermissionsAndroid.request(ACCESS_FINE_LOCATION));
  } catch {
    return false;
  }
};
