import { ActionSheetIOS, Alert } from 'react-native';
import type { DialogButton, OpenDialog } from './systemDialog';

const openAlert: OpenDialog = ({ title = '', message, buttons }, onClosed) =>
  Alert.alert(
    title,
    message,
    buttons.map(({ text, style }, index) => ({ text, style, onPress: () => onClosed(index) })),
  );

const positionOf = (buttons: readonly DialogButton[], style: DialogButton['style']) => {
  const position = buttons.findIndex((button) => button.style === style);
  return position < 0 ? undefined : position;
};

const openOptions: OpenDialog = ({ title, message, buttons }, onClosed) =>
  ActionSheetIOS.showActionSheetWithOptions(
    {
      title,
      message,
      options: buttons.map(({ text }) => text),
      cancelButtonIndex: positionOf(buttons, 'cancel'),
      destructiveButtonIndex: buttons.flatMap(({ style }, index) => (style === 'destructive' ? index : [])),
    },
    onClosed,
  );

export const openDialog: OpenDialog = (dialog, onClosed) =>
  dialog.kind === 'alert' ? openAlert(dialog, onClosed) : openOptions(dialog, onClosed);
