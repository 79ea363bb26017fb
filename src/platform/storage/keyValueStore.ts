import AsyncStorage from '@react-native-async-storage/async-storage';

type Entry = readonly [string, string | null];

const readAlone = async (key: string): Promise<Entry> => [
  key,
  await AsyncStorage.getItem(key).catch(() => null),
];

/** Texts that survive a restart. Nothing secret belongs here. */
export const keyValueStore = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: string, text: string): Promise<void> => AsyncStorage.setItem(key, text),
  remove: (keys: readonly string[]): Promise<void> => AsyncStorage.multiRemove([...keys]),
  keys: (): Promise<readonly string[]> => AsyncStorage.getAllKeys(),
  entries: async (): Promise<readonly Entry[]> => {
    const keys = await AsyncStorage.getAllKeys();
    // If a single entry is too large for Android to read, reading all at once fails.
    return AsyncStorage.multiGet(keys).catch(() => Promise.all(keys.map(readAlone)));
  },
  clear: (): Promise<void> => AsyncStorage.clear(),
};

export type KeyValueStore = typeof keyValueStore;
