import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Pressable, StyleSheet } from 'react-native';
import { choiceLabel } from './choiceLabel';
import type { DateTimeControlProps } from './DateTimeMode';
import { blockDoubleTap } from './strayTaps';

type Dialog = Pick<
  DateTimeControlProps,
  'minDate' | 'maxDate' | 'onPick' | 'onDismiss' | 'confirmText' | 'cancelText'
>;

const openDialog = (mode: 'date' | 'time', value: Date, dialog: Dialog) => {
  blockDoubleTap();
  DateTimePickerAndroid.open({
    mode,
    value,
    display: 'spinner',
    is24Hour: true,
    minimumDate: dialog.minDate,
    maximumDate: dialog.maxDate,
    positiveButton: { label: dialog.confirmText },
    negativeButton: { label: dialog.cancelText },
    onValueChange: (_event, date) => dialog.onPick(date),
    onDismiss: dialog.onDismiss,
  });
};

/** Android has no dialog for a date with its time, so the date dialog opens first, then the time dialog. */
const openDateAndTime = (value: Date, dialog: Dialog) =>
  openDialog('date', value, { ...dialog, onPick: (day) => openDialog('time', day, dialog) });

/** An invisible button over a form row. A tap on it opens the system's dialog. */
export const DateTimeControl = ({
  mode,
  opensAt,
  shownDate,
  accessibilityLabel,
  testID,
  fieldErrorProps,
  ...dialog
}: DateTimeControlProps) => (
  <Pressable
    style={StyleSheet.absoluteFill}
    onPress={() =>
      mode === 'datetime' ? openDateAndTime(opensAt, dialog) : openDialog(mode, opensAt, dialog)
    }
    role="button"
    accessibilityLabel={choiceLabel(accessibilityLabel, shownDate)}
    testID={testID}
    {...fieldErrorProps}
  />
);
