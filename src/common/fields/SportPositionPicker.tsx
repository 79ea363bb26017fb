import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import appTypography from '@/common/styles/appTypography';
import type { PickerItem, PickerValue } from '@/platform/controls/PickerItem';
import { PickerRow } from './PickerRow';

interface SportPositionPickerProps {
  heading: string;
  value: PickerValue;
  /** Never called with 0, which is the value of the item that only says what to choose. */
  onValueChange: (value: PickerValue) => void;
  children: readonly PickerItem[];
  /** Shown for a value that no item has. */
  placeholder: string;
  textStyle?: StyleProp<TextStyle>;
  pickerContainerStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
}

/** Chooses a sport or a position, whose lists come from the server. */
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
        textStyle={[textStyle, !value && styles.placeholder]}
        name="SportPositionPicker"
        heading={heading}
        mayOpen={ensureOnline}
        accessibilityLabel={accessibilityLabel}
        testID={testID}
      />
    </View>
  );
};

/** Without a line height of its own, the placeholder is as high as a choice, so that nothing below it moves. */
const { lineHeight: _ownLine, ...placeholder } = appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1;

const styles = StyleSheet.create({ placeholder });
