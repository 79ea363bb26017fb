import { openInbox } from 'react-native-email-link';

/** The texts of the dialog in which the user chooses one of several mail apps. Android shows only the title. */
interface Choice {
  title: string;
  message: string;
  cancelLabel: string;
}

/** Resolves to false if no mail app could be opened. */
export const openEmailApp = (choice: Choice) =>
  openInbox(choice).then(
    () => true,
    () => false,
  );
