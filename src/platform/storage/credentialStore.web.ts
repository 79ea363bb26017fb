import { openBrowserDatabase } from './browserDatabase';

/** A browser has no vault; a database of its own keeps these entries when the other one is cleared. */
const database = openBrowserDatabase('runvik-credentials');

export const credentialStore = {
  get: database.get,
  set: database.set,
  remove: (name: string) => database.remove([name]),
};
