import * as SecureStore from 'expo-secure-store';

/** The phone's store takes no other characters in the name of an entry. */
const entryName = (name: string) => name.replace(/[^\w.-]/g, '_');

/** The phone's own vault for tokens. */
export const credentialStore = {
  get: (name: string): Promise<string | null> => SecureStore.getItemAsync(entryName(name)),
  set: (name: string, secret: string): Promise<void> => SecureStore.setItemAsync(entryName(name), secret),
  remove: (name: string): Promise<void> => SecureStore.deleteItemAsync(entryName(name)),
};

export type CredentialStore = typeof credentialStore;
