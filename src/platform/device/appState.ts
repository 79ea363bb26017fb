import { AppState } from 'react-native';

export type AppStateName = 'active' | 'background' | 'inactive' | 'unknown' | 'extension';

/** Tells when the app leaves the screen or comes back to it. Answers what ends the telling. */
export const listenToAppState = (listener: (state: AppStateName) => void) => {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
};
