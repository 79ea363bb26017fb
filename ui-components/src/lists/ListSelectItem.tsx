import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from 'ui-components/buttons/Touchable';
import { Icon } from 'ui-components/images/Icon';
import { PickerModal } from 'ui-components/pickers/PickerModal';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { choiceLabel } from '@/platform/controls/choiceLabel';
import type { PickerValue } from '@/platform/controls/PickerItem';
import { isIOS } from '@/platform/device/os';

type ListSelectItemProps<Value extends PickerValue> = {
  itemText: string;
  /** The value shown. A new choice appears only once the parent component passes it back. */
  selectValue?: Value;
  pickerItems: readonly { key: string; value: Value }[];
  /** Called at each choice. On iOS, called when the wheel closes with a new value. */
  onValueChange?: (value: Value) => void;
  /** iOS: called when the wheel opens. */
  onPress?: () => void;
  iosDoneText?: string;
  isDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A row that opens a picker wherever the user taps it. */
export const ListSelectItem = <Value extends PickerValue>({
  itemText,
  selectValue,
  pickerItems,
  onValueChange,
  onPress,
  iosDoneText,
  isDisabled = false,
  style,
}: ListSelectItemProps<Value>) => {
  /** iOS: whether the wheel is open. */
  const [isOpen, setIsOpen] = useState(false);
  /** The value that the picker points to. The parent component may not know it yet. */
  const [pickerValue, setPickerValue] = useState(selectValue);

  useEffect(() => setPickerValue(selectValue), [selectValue]);

  const open = () => {
    setIsOpen(true);
    onPress?.();
  };
  const close = () => {
    setIsOpen(false);
    if (pickerValue !== undefined && pickerValue !== selectValue) onValueChange?.(pickerValue);
  };
  const choose = (value: Value) => {
    setPickerValue(value);
    if (!isIOS()) onValueChange?.(value);
  };

  const content = (
    <>
      <HalvornText style={styles.text}>{itemText}</HalvornText>
      <HalvornText>{selectValue}</HalvornText>
      <Icon name="icon24PxChevronRight" size={CHEVRON_SIZE} style={styles.chevron} />
    </>
  );

  return (
    <View>
      {isIOS() ? (
        <Touchable
          style={[styles.row, style]}
          onPress={open}
          disabled={isDisabled}
          accessibilityLabel={choiceLabel(itemText, selectValue)}
        >
          {content}
        </Touchable>
      ) : (
        // The system's own control lies invisibly over this row. It takes the taps and has the label.
        <View style={[styles.row, style]} aria-hidden>
          {content}
        </View>
      )}
      <PickerModal
        value={pickerValue}
        isModalOpen={isOpen}
        onValueChange={choose}
        iosOnModalClose={close}
        iosDoneText={iosDoneText}
        isEnabled={!isDisabled}
        accessibilityLabel={itemText}
      >
        {pickerItems.map(({ key, value }) => ({ key, value, label: String(value) }))}
      </PickerModal>
    </View>
  );
};

const CHEVRON_SIZE = scaleModerate(24);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
  },
  text: {
    ...uiKitTypography.MARK_PRO_DARK_THEME_BODY_BODY_2,
    flex: 1,
    marginRight: scaleModerate(8),
  },
  chevron: {
    marginLeft: scaleModerate(8),
  },
});
