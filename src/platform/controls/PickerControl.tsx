import { Picker } from '@react-native-picker/picker';
import { StyleSheet } from 'react-native';
import { choiceName } from './choiceName';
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
  invalidProps,
}: PickerControlProps<Value>) => (
  <Picker
    mode="dialog"
    selectedValue={selectedValue}
    onValueChange={onValueChange}
    enabled={isEnabled}
    prompt={prompt}
    style={isWheel ? undefined : styles.unseen}
    itemStyle={itemStyle}
    accessibilityLabel={
      isWheel
        ? accessibilityLabel
        : choiceName(accessibilityLabel, items.find(({ value }) => value === selectedValue)?.label)
    }
    testID={testID}
    {...invalidProps}
  >
    {items.map(({ key, value, label }) => (
      <Picker.Item key={key} value={value} label={label} color={isWheel ? ON_WHITE : undefined} />
    ))}
  </Picker>
);

/** Android's own list is dark, and its texts are light where nobody colours them. */
const ON_WHITE = '#101010';

const styles = StyleSheet.create({
  // The owner draws text and arrow. A control without any opacity would be hidden from screen readers too.
  unseen: { ...StyleSheet.absoluteFill, opacity: 0.01 },
});
