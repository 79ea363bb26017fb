import { StatusBar } from 'react-native';
import { isIOS } from '@/platform/device/os';

export const setStatusBarLight = () => StatusBar.setBarStyle('light-content');

/** Android keeps light icons everywhere. */
export const setStatusBarDark = () => {
  if (isIOS()) StatusBar.setBarStyle('dark-content');
};
