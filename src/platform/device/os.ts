import { Platform } from 'react-native';

export type OsName = 'ios' | 'android' | 'web';

export const osName = (): OsName => (Platform.OS === 'ios' ? 'ios' : 'android');

/** Returns the API level on Android, and the major version on iOS. */
export const osVersion = () => Number.parseInt(String(Platform.Version), 10);

export const isIOS = () => Platform.OS === 'ios';
export const isAndroid = () => Platform.OS === 'android';
export const isWeb = () => false;
