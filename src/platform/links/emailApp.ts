import { openInbox } from 'react-native-email-link';

/** The words of the choice between several inboxes. Android asks with the title alone. */
interface Choice {
  title: string;
  message: string;
  cancelLabel: string;
}

/** Resolves to whether there is an inbox. */
export const openEmailApp = (choice: Choice) =>
  openInbox(choice).then(
    () => true,
    () => false,
  );
