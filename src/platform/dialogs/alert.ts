import { showDialog } from './dialogQueue';
import type { DialogButton } from './systemDialog';

interface AlertOptions {
  /** Whether a tap beside the alert or the back button closes it; never so on iOS. */
  cancelable?: boolean;
  onDismiss?: () => void;
}

/** Three buttons at most: Android has no place for more. */
export const alert = (
  title: string,
  message: string,
  buttons: readonly DialogButton[],
  { cancelable = false, onDismiss }: AlertOptions = {},
) => showDialog({ kind: 'alert', title, message, buttons, isCancelable: cancelable, onDismiss });
