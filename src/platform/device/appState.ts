import { AppState } from 'react-native';

export type AppStateName = 'active' | 'background' | 'inactive' | 'unknown' | 'extension';

/** Reports when the app leaves the screen or comes back to it. Returns a function that stops listening. */
export const listenToAppState = (listener: (state: AppStateName) => void) => {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
};

export const isInBackground = () => AppState.currentState === 'background';

export const untilInForeground = () =>
  new Promise<void>((resolve) => {
    const stop = listenToAppState((state) => {
      if (state === 'background') return;
      stop();
      resolve();
    });
  });
