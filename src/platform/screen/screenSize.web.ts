import { useSyncExternalStore } from 'react';

/** In a browser window the app is drawn in a frame of at most this size. */
const LARGEST_PHONE = { width: 430, height: 932 };

const measure = () => ({
  width: Math.min(window.innerWidth, LARGEST_PHONE.width),
  height: Math.min(window.innerHeight, LARGEST_PHONE.height),
});

// Asked for while the page is being drawn, the browser would have to lay it out first.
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
