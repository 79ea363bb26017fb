import { useSyncExternalStore } from 'react';
import { loadFonts } from 'ui-components/theme/fonts';

type RestOfApp = typeof import('@/app/restOfApp');

let rest: RestOfApp | null = null;
const listeners = new Set<() => void>();

const listen = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

/** May fail in the browser, where the code comes from the network; the next call tries again. */
export const loadRestOfApp = async () => {
  const [loaded] = await Promise.all([import('@/app/restOfApp'), loadFonts()]);
  rest = loaded;
  for (const notify of listeners) {
    notify();
  }
  return loaded;
};

const restSoFar = () => rest;

/** Null while only the first scene is there. */
export const useRestOfApp = () => useSyncExternalStore(listen, restSoFar, restSoFar);
