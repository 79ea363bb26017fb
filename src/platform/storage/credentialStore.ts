import * as SecureStore from 'expo-secure-store';
import { isInBackground, untilInForeground } from '@/platform/device/appState';

/** The phone's credential store allows only these characters in the name of an entry. */
const entryName = (name: string) => name.replace(/[^\w.-]/g, '_');

const ATTEMPTS = 4;
const PAUSE_MS = 500;

const pause = () => new Promise((resolve) => setTimeout(resolve, PAUSE_MS));

/**
 * After the phone restarts, its credential store stays locked until the owner unlocks the phone. If a push starts
 * the app before that, reading fails, and is repeated when the user opens the app.
 */
const read = async (entry: string, attempt = 1): Promise<string | null> => {
  try {
    return await SecureStore.getItemAsync(entry);
  } catch (error) {
    if (isInBackground()) {
      await untilInForeground();
      return read(entry);
    }
    if (attempt === ATTEMPTS) throw error;
    await pause();
    return read(entry, attempt + 1);
  }
};

/** The phone's own store for tokens, which encrypts them. */
export const credentialStore = {
  get: (name: string) => read(entryName(name)),
  set: (name: string, secret: string): Promise<void> =>
    SecureStore.setItemAsync(entryName(name), secret, {
      keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK,
    }),
  remove: (name: string): Promise<void> => SecureStore.deleteItemAsync(entryName(name)),
};

export type CredentialStore = typeof credentialStore;
