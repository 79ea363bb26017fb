import { useSyncExternalStore } from 'react';
import { loadFonts } from 'ui-components/theme/fonts';
import { Listeners } from '@/platform/device/Listeners';

type RestOfApp = typeof import('@/app/restOfApp');

let rest: RestOfApp | null = null;
const changes = new Listeners();

/**
 * Loads the code of all other screens. In the browser, this needs the network and may fail; the next call tries
 * again.
 */
export const loadRestOfApp = async () => {
  const [loaded] = await Promise.all([import('@/app/restOfApp'), loadFonts()]);
  rest = loaded;
  changes.notify();
  return loaded;
};

const getRest = () => rest;

/** The code of all other screens, or null until it has loaded. */
export const useRestOfApp = () => useSyncExternalStore(changes.listen, getRest, getRest);
