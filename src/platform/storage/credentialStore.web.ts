import { openBrowserDatabase } from './browserDatabase';

/** A browser has no vault. A separate database keeps these entries when the key-value store is cleared. */
const database = openBrowserDatabase('runvik-credentials');

export const credentialStore = {
  get: database.get,
  set: database.set,
  remove: (name: string) => database.remove([name]),
};
