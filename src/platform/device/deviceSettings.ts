import { Linking } from 'react-native';
import { isIOS } from './os';

/** Opens the app's own page in the system's settings. */
export const openSettings = () => Linking.openSettings();

/** Opens the system's Bluetooth settings. On iOS, where apps can't open them, it opens the app's own page. */
export const openBluetoothSettings = () =>
  isIOS() ? openSettings() : Linking.sendIntent('android.settings.BLUETOOTH_SETTINGS');

/** Opens the system's settings, where the user can find Bluetooth. On iOS, it opens the app's own page. */
export const openDeviceSettings = () =>
  isIOS() ? openSettings() : Linking.sendIntent('android.settings.SETTINGS');
