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
    // This locale gives the wheel a 24-hour clock, as everywhere in the app.
    locale={mode === 'date' ? undefined : 'en_GB'}
    accessibilityLabel={accessibilityLabel}
    testID={testID}
  />
);
