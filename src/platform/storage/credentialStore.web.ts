import { openBrowserDatabase } from './browserDatabase';

/** A browser has no such store. This separate database keeps its entries when the key-value store is cleared. */
const database = openBrowserDatabase('runvik-credentials');

export const credentialStore = {
  get: database.get,
  set: database.set,
  remove: (name: string) => database.remove([name]),
};
