import { StatusBar } from 'react-native';
import { isIOS } from '@/platform/device/os';

export const setStatusBarLight = () => StatusBar.setBarStyle('light-content');

/** On Android, the icons in the status bar are always light. */
export const setStatusBarDark = () => {
  if (isIOS()) StatusBar.setBarStyle('dark-content');
};
