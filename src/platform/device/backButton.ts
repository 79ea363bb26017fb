import { BackHandler } from 'react-native';

/**
 * The newest listener is asked first, and one that answers true is the last. Answers how to stop listening.
 */
export const onBackButton = (listener: () => boolean) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
};
