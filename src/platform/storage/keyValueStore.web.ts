import { openBrowserDatabase } from './browserDatabase';

export const keyValueStore = openBrowserDatabase('runvik');
