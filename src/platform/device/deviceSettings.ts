import { Linking } from 'react-native';
import { isIOS } from './os';

/** The app's own page in the system's settings. */
export const openSettings = () => Linking.openSettings();

/** iOS lets no app open its Bluetooth page. */
export const openBluetoothSettings = () =>
  isIOS() ? openSettings() : Linking.sendIntent('android.settings.BLUETOOTH_SETTINGS');

const BLUETOOTH_PAGE = 'App-Prefs:root=Bluetooth';

/** Where the user switches Bluetooth on. An iPhone need not know the address of its page, and then shows nothing. */
export const openDeviceSettings = async () => {
  if (!isIOS()) {
    await Linking.sendIntent('android.settings.SETTINGS');
  } else if (await Linking.canOpenURL(BLUETOOTH_PAGE)) {
    await Linking.openURL(BLUETOOTH_PAGE);
  }
};
