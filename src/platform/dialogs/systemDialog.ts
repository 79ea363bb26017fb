import { type TurboModule, TurboModuleRegistry } from 'react-native';
import { listenToAppState } from '@/platform/device/appState';

export interface DialogButton {
  text: string;
  style?: 'cancel' | 'destructive';
  /** Runs after the dialog has closed. */
  onPress?: () => void;
}

export interface Dialog {
  kind: 'alert' | 'options';
  title?: string;
  message?: string;
  buttons: readonly DialogButton[];
  /** Whether the user can close the dialog without a choice, by the back button or a tap beside it. */
  isCancelable: boolean;
}

/**
 * Calls `onClosed` with the chosen button's position, or with null if the user closed the dialog without a choice.
 */
export type OpenDialog = (dialog: Dialog, onClosed: (chosen: number | null) => void) => void;

interface DialogConfig {
  title?: string;
  message?: string;
  buttonPositive?: string;
  buttonNegative?: string;
  buttonNeutral?: string;
  items?: string[];
  cancelable: boolean;
}

/**
 * React Native's own module is used directly, since `Alert` can't show a list and does not report errors. After an
 * unreported error, the dialogs that wait in the queue would never open.
 */
interface DialogManager extends TurboModule {
  showAlert(
    config: DialogConfig,
    onError: (message: string) => void,
    onAction: (action: 'buttonClicked' | 'dismissed', position?: number) => void,
  ): void;
}

/** When the app is busy, JavaScript may learn only this much later that the user has left it. */
const DROP_RISK_MS = 2000;

/**
 * Android drops a dialog that opens while the user leaves the app, and never calls back. A dialog that was opened
 * shortly before is therefore opened again on return, and replaces the first if that still exists.
 */
const open = (config: DialogConfig, onClosed: (position: number | null) => void) => {
  const manager = TurboModuleRegistry.getEnforcing<DialogManager>('DialogManagerAndroid');
  const openedAt = Date.now();
  let mayBeDropped = false;
  let timesShown = 0;
  const show = () => {
    timesShown += 1;
    const ownNumber = timesShown;
    const close = (position: number | null) => {
      // A dialog that was replaced may still report that it has closed.
      const isReplaced = ownNumber !== timesShown;
      if (isReplaced) return;
      stopListening();
      onClosed(position);
    };
    manager.showAlert(
      config,
      () => close(null),
      (action, position) => close(action === 'buttonClicked' ? (position ?? null) : null),
    );
  };
  const stopListening = listenToAppState((state) => {
    if (state === 'background') {
      mayBeDropped = Date.now() - openedAt < DROP_RISK_MS;
    } else if (mayBeDropped) {
      mayBeDropped = false;
      show();
    }
  });
  show();
};

/** Android numbers the three buttons backwards from the last one: -1, -2, -3. */
const openAlert: OpenDialog = ({ title, message, buttons, isCancelable }, onClosed) => {
  const [positive, negative, neutral] = buttons.map(({ text }) => text).reverse();
  open(
    {
      title,
      message,
      buttonPositive: positive,
      buttonNegative: negative,
      buttonNeutral: neutral,
      cancelable: isCancelable,
    },
    (number) => onClosed(number === null ? null : buttons.length + number),
  );
};

/** The list shows no cancel entry, since the back button or a tap beside the list closes it. */
const openOptions: OpenDialog = ({ title, buttons, isCancelable }, onClosed) => {
  const choices = buttons.filter(({ style }) => style !== 'cancel');
  open({ title, items: choices.map(({ text }) => text), cancelable: isCancelable }, (position) => {
    const choice = position === null ? undefined : choices[position];
    onClosed(choice ? buttons.indexOf(choice) : null);
  });
};

export const openDialog: OpenDialog = (dialog, onClosed) =>
  dialog.kind === 'alert' ? openAlert(dialog, onClosed) : openOptions(dialog, onClosed);
