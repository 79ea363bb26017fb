import { useSyncExternalStore } from 'react';
import { loadFonts } from 'ui-components/theme/fonts';
import { Listeners } from '@/platform/device/Listeners';

type RestOfApp = typeof import('@/app/restOfApp');

let rest: RestOfApp | null = null;
const changes = new Listeners();

/** May fail in the browser, where the code comes from the network; the next call tries again. */
export const loadRestOfApp = async () => {
  const [loaded] = await Promise.all([import('@/app/restOfApp'), loadFonts()]);
  rest = loaded;
  changes.notify();
  return loaded;
};

const getRest = () => rest;

/** Null while only the first scene is there. */
export const useRestOfApp = () => useSyncExternalStore(changes.listen, getRest, getRest);
