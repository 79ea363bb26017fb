import DateTimePicker from '@react-native-community/datetimepicker';
import type { DateTimeControlProps } from './DateTimeMode';

export const DateTimeControl = ({
  mode,
  opensAt,
  minDate,
  maxDate,
  onPick,
  accessibilityLabel,
  testID,
}: DateTimeControlProps) => (
  <DateTimePicker
    mode={mode}
    display="spinner"
    themeVariant="light"
    value={opensAt}
    minimumDate={minDate}
    maximumDate={maxDate}
    onValueChange={(_event, date) => onPick(date)}
    // Times are chosen on a 24-hour clock, as the app shows them.
    locale={mode === 'date' ? undefined : 'en_GB'}
    accessibilityLabel={accessibilityLabel}
    testID={testID}
  />
);
