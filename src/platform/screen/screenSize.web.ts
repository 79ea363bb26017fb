import { useSyncExternalStore } from 'react';

/** In a browser window the app is drawn in a frame of at most this size. */
const LARGEST_PHONE = { width: 430, height: 932 };

const measure = () => ({
  width: Math.min(window.innerWidth, LARGEST_PHONE.width),
  height: Math.min(window.innerHeight, LARGEST_PHONE.height),
});

// The size is not measured while a component renders, since the browser would have to lay out the page first.
let size = measure();
window.addEventListener('resize', () => {
  size = measure();
});

export const screenSize = () => size;

const listen = (listener: () => void) => {
  window.addEventListener('resize', listener);
  return () => window.removeEventListener('resize', listener);
};

export const useScreenSize = () => useSyncExternalStore(listen, screenSize);
