import { showDialog } from './dialogQueue';
import type { DialogButton } from './systemDialog';

interface OptionSheetProps {
  title?: string;
  /** Android has no place for one. */
  message?: string;
  /** One of them has the style 'cancel': leaving the sheet without a choice counts as that one. */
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
