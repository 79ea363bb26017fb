import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import type { PickerItem, PickerValue } from '@/platform/controls/PickerItem';
import { PickerRow } from './PickerRow';

interface SportPositionPickerProps {
  heading: string;
  value: PickerValue;
  /** Never called with 0, the value of the heading that tells the user what to choose. */
  onValueChange: (value: PickerValue) => void;
  children: readonly PickerItem[];
  /** Shown if no item has the current value. */
  placeholder: string;
  textStyle?: StyleProp<TextStyle>;
  pickerContainerStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
}

/** Lets the user choose a sport or a position from the server's list. */
export const SportPositionPicker = ({
  heading,
  value,
  onValueChange,
  children,
  placeholder,
  textStyle,
  pickerContainerStyle,
  accessibilityLabel,
  testID,
}: SportPositionPickerProps) => {
  const chosen = value ? children.find((item) => item.value === value)?.label : undefined;
  return (
    <View style={pickerContainerStyle}>
      <PickerRow
        items={children}
        selectedValue={value}
        onValueChange={(next) => {
          if (next !== 0) onValueChange(next);
        }}
        text={chosen ?? placeholder}
        isPlaceholder={!value}
        textStyle={textStyle}
        name="SportPositionPicker"
        heading={heading}
        mayOpen={ensureOnline}
        accessibilityLabel={accessibilityLabel}
        testID={testID}
      />
    </View>
  );
};
