import { showDialog } from './dialogQueue';
import type { DialogButton } from './systemDialog';

interface AlertOptions {
  /** Whether the back button or a tap beside the alert closes it. On iOS, only its buttons do. */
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
