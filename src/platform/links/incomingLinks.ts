import { Linking } from 'react-native';

export type LinkListener = (link: string, hasStartedApp: boolean) => void;

/** Reports the link that started the app (an empty text if there was none), then each link that arrives later. */
export const listenToIncomingLinks = (listener: LinkListener) => {
  Linking.getInitialURL().then(
    (link) => listener(link ?? '', true),
    () => {},
  );
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url, false));
  return () => subscription.remove();
};
