import { Picker } from '@react-native-picker/picker';
import { StyleSheet } from 'react-native';
import { choiceLabel } from './choiceLabel';
import type { PickerControlProps, PickerValue } from './PickerItem';

export const PickerControl = <Value extends PickerValue>({
  items,
  selectedValue,
  onValueChange,
  isWheel,
  isEnabled = true,
  prompt,
  itemStyle,
  accessibilityLabel,
  testID,
  fieldErrorProps,
}: PickerControlProps<Value>) => (
  <Picker
    mode="dialog"
    selectedValue={selectedValue}
    onValueChange={onValueChange}
    enabled={isEnabled}
    prompt={prompt}
    style={isWheel ? undefined : styles.invisible}
    itemStyle={itemStyle}
    accessibilityLabel={
      isWheel
        ? accessibilityLabel
        : choiceLabel(accessibilityLabel, items.find(({ value }) => value === selectedValue)?.label)
    }
    testID={testID}
    {...fieldErrorProps}
  >
    {items.map(({ key, value, label }) => (
      <Picker.Item key={key} value={value} label={label} color={isWheel ? ON_WHITE : undefined} />
    ))}
  </Picker>
);

/** The text colour of a wheel, whose background is white. Android's default is light, for its own dark list. */
const ON_WHITE = '#101010';

const styles = StyleSheet.create({
  // The parent draws the text and the arrow. With an opacity of 0, screen readers would skip this control too.
  invisible: { ...StyleSheet.absoluteFill, opacity: 0.01 },
});
