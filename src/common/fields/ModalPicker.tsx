import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Touchable } from 'ui-components';
import { PickerCore } from 'ui-components/pickers/PickerCore';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import { choiceLabel } from '@/platform/controls/choiceLabel';
import type { PickerItem, PickerValue } from '@/platform/controls/PickerItem';
import { isIOS } from '@/platform/device/os';

interface ModalPickerProps<Value extends PickerValue> {
  /** The view that the user taps to open the picker. */
  viewComponent: ReactNode;
  selectedValue: Value | undefined;
  /** Called at each change, on iOS while the wheel is still open. */
  onValueChange: (value: Value) => void;
  /** iOS: called when the wheel closes, with the new value, or with null if the wheel was not turned. */
  onPickerClosed?: (newValue: Value | null) => void;
  pickerStyle?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<TextStyle>;
  children: readonly PickerItem<Value>[];
  accessibilityLabel: string;
  testID?: string;
}

/** A picker that opens when the user taps `viewComponent`. */
const ModalPicker = <Value extends PickerValue>({
  viewComponent,
  selectedValue,
  onValueChange,
  onPickerClosed,
  pickerStyle,
  itemStyle,
  children,
  accessibilityLabel,
  testID,
}: ModalPickerProps<Value>) => {
  const [isOpen, setIsOpen] = useState(false);
  /** The value that was chosen since the wheel was last opened. */
  const [newValue, setNewValue] = useState<Value | null>(null);

  const open = () => {
    setNewValue(null);
    setIsOpen(true);
  };
  const choose = (value: Value) => {
    setNewValue(value);
    onValueChange(value);
  };
  const close = () => {
    onPickerClosed?.(newValue);
    setIsOpen(false);
  };

  const choice = children.find(({ value }) => value === selectedValue)?.label;
  return (
    <View>
      {isIOS() ? (
        <Touchable
          onPress={open}
          accessibilityLabel={choiceLabel(accessibilityLabel, choice)}
          testID={testID}
        >
          {viewComponent}
        </Touchable>
      ) : (
        <View aria-hidden>{viewComponent}</View>
      )}
      <PickerCore
        items={children}
        selectedValue={selectedValue}
        onValueChange={choose}
        isOpen={isOpen}
        onClose={close}
        doneText={translate('common.Done')}
        doneStyle={styles.done}
        barStyle={styles.bar}
        wheelStyle={pickerStyle}
        itemStyle={[appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1, itemStyle]}
        accessibilityLabel={accessibilityLabel}
        testID={isIOS() ? undefined : testID}
      />
    </View>
  );
};

export default ModalPicker;

const styles = StyleSheet.create({
  bar: { backgroundColor: appColors.GREYS_GREY_7, borderBottomWidth: 1, borderColor: appColors.GREYS_GREY_6 },
  done: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4,
    color: appColors.PRIMARY_HALVORN_ORANGE,
  },
});
