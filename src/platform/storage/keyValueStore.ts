import AsyncStorage from '@react-native-async-storage/async-storage';

/** Texts that survive a restart. Nothing secret belongs here. */
export const keyValueStore = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: string, text: string): Promise<void> => AsyncStorage.setItem(key, text),
  remove: (keys: readonly string[]): Promise<void> => AsyncStorage.multiRemove([...keys]),
  keys: (): Promise<readonly string[]> => AsyncStorage.getAllKeys(),
  entries: async (): Promise<readonly (readonly [string, string | null])[]> =>
    AsyncStorage.multiGet(await AsyncStorage.getAllKeys()),
  clear: (): Promise<void> => AsyncStorage.clear(),
};

export type KeyValueStore = typeof keyValueStore;
