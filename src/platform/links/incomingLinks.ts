import { Linking } from 'react-native';

export type LinkListener = (link: string, hasStartedApp: boolean) => void;

/** Hands over the link that started the app, empty after any other start, and those that arrive while it runs. */
export const listenToIncomingLinks = (listener: LinkListener) => {
  Linking.getInitialURL().then(
    (link) => listener(link ?? '', true),
    () => {},
  );
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url, false));
  return () => subscription.remove();
};
