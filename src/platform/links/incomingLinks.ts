import { Linking } from 'react-native';

/** Hands over the link that opened the app and those that arrive while it runs. */
export const listenToIncomingLinks = (listener: (link: string) => void) => {
  Linking.getInitialURL().then(
    (link) => link && listener(link),
    () => {},
  );
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
};
