import { type TurboModule, TurboModuleRegistry } from 'react-native';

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
  /** May be left without a choice: by a tap beside it or by the back button. */
  isCancelable: boolean;
}

/** Hands on the chosen button's position, or null when the dialog was left without a choice. */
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
 * The framework's own module. Its `Alert` knows no list and keeps an error to itself, after which the dialogs
 * that wait behind it would never show.
 */
interface DialogManager extends TurboModule {
  showAlert(
    config: DialogConfig,
    onError: (message: string) => void,
    onAction: (action: 'buttonClicked' | 'dismissed', position?: number) => void,
  ): void;
}

const open = (config: DialogConfig, onClosed: (position: number | null) => void) =>
  TurboModuleRegistry.getEnforcing<DialogManager>('DialogManagerAndroid').showAlert(
    config,
    () => onClosed(null),
    (action, position) => onClosed(action === 'buttonClicked' ? (position ?? null) : null),
  );

/** The system numbers its three buttons from the last one backwards: -1, -2, -3. */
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
    (position) => onClosed(position === null ? null : buttons.length + position),
  );
};

/** A list has no place for a cancel entry: it is left by the back button or a tap beside it. */
const openOptions: OpenDialog = ({ title, buttons, isCancelable }, onClosed) => {
  const choices = buttons.filter(({ style }) => style !== 'cancel');
  open({ title, items: choices.map(({ text }) => text), cancelable: isCancelable }, (position) => {
    const choice = position === null ? undefined : choices[position];
    onClosed(choice ? buttons.indexOf(choice) : null);
  });
};

export const openDialog: OpenDialog = (dialog, onClosed) =>
  dialog.kind === 'alert' ? openAlert(dialog, onClosed) : openOptions(dialog, onClosed);
