import { Linking } from 'react-native';
import { isIOS } from './os';

/** The app's own page in the system's settings. */
export const openSettings = () => Linking.openSettings();

/** iOS lets no app open its Bluetooth page. */
export const openBluetoothSettings = () =>
  isIOS() ? openSettings() : Linking.sendIntent('android.settings.BLUETOOTH_SETTINGS');

/** Opens the settings in which the user can switch Bluetooth on. */
export const openDeviceSettings = () =>
  isIOS() ? openSettings() : Linking.sendIntent('android.settings.SETTINGS');
