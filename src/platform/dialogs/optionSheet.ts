import { showDialog } from './dialogQueue';
import type { DialogButton } from './systemDialog';

interface OptionSheetProps {
  title?: string;
  /** Not shown on Android, where a list has no place for it. */
  message?: string;
  /** If the user closes the sheet without a choice, the option with the style 'cancel' counts as chosen. */
  options: readonly DialogButton[];
}

export const optionSheet = ({ title, message, options }: OptionSheetProps) =>
  showDialog({
    kind: 'options',
    title,
    message,
    buttons: options,
    isCancelable: true,
    onDismiss: options.find(({ style }) => style === 'cancel')?.onPress,
  });
