import { openInbox } from 'react-native-email-link';

/** Opens the inbox, with a choice where there are several. Resolves to whether there is one. */
export const openEmailApp = () =>
  openInbox().then(
    () => true,
    () => false,
  );
