import { blockDoubleTap } from '@/platform/controls/strayTaps';
import { isInBackground, listenToAppState } from '@/platform/device/appState';
import { type Dialog, openDialog } from './systemDialog';

interface QueuedDialog extends Dialog {
  onDismiss?: () => void;
}

const queue: QueuedDialog[] = [];
let isOpen = false;

const showNext = () => {
  // Android drops a dialog that is opened while the app is in the background, and never calls back.
  const dialog = isInBackground() ? undefined : queue.shift();
  isOpen = dialog !== undefined;
  if (!dialog) return;
  blockDoubleTap();
  openDialog(dialog, (chosen) => {
    // The next dialog opens before the action runs, since an action that throws must not block the queue.
    showNext();
    const action = chosen === null ? dialog.onDismiss : dialog.buttons[chosen]?.onPress;
    action?.();
  });
};

const showNextIfNoneIsOpen = () => {
  if (!isOpen) showNext();
};

listenToAppState(showNextIfNoneIsOpen);

/** One dialog at a time: on Android a second one would close the first without an answer. */
export const showDialog = (dialog: QueuedDialog) => {
  queue.push(dialog);
  showNextIfNoneIsOpen();
};
