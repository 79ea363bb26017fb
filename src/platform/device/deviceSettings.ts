import { Linking } from 'react-native';
import { isIOS } from './os';

/** The app's own page in the system's settings. */
export const openSettings = () => Linking.openSettings();

/** The system's page for Bluetooth; on iOS, which lets no app open that one, the app's own page. */
export const openBluetoothSettings = () =>
  isIOS() ? openSettings() : Linking.sendIntent('android.settings.BLUETOOTH_SETTINGS');

/** The first page of the system's settings, from which the user finds Bluetooth; on iOS the app's own page. */
export const openDeviceSettings = () =>
  isIOS() ? openSettings() : Linking.sendIntent('android.settings.SETTINGS');
