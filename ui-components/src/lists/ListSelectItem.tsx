import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from 'ui-components/buttons/Touchable';
import { touchSlop } from 'ui-components/buttons/touchSlop';
import { Icon } from 'ui-components/images/Icon';
import { PickerModal } from 'ui-components/pickers/PickerModal';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import type { PickerValue } from '@/platform/controls/PickerItem';
import { isIOS } from '@/platform/device/os';

type ListSelectItemProps<Value extends PickerValue> = {
  itemText: string;
  /** The value shown; a new choice shows once the owner passes it back. */
  selectValue?: Value;
  pickerItems: readonly { key: string; value: Value }[];
  /** Called at each choice, on iOS when the wheel closes. */
  onValueChange?: (value: Value) => void;
  /** iOS: the wheel was opened. */
  onPress?: () => void;
  iosDoneText?: string;
  isDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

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
  const [isOpen, setIsOpen] = useState(false);
  /** Where the wheel stands. */
  const [chosen, setChosen] = useState(selectValue);

  useEffect(() => setChosen(selectValue), [selectValue]);

  const open = () => {
    setIsOpen(true);
    onPress?.();
  };
  const close = () => {
    setIsOpen(false);
    if (chosen !== undefined) onValueChange?.(chosen);
  };
  const choose = (value: Value) => {
    setChosen(value);
    if (!isIOS()) onValueChange?.(value);
  };

  const shownValue = (
    <>
      <HalvornText>{selectValue}</HalvornText>
      <Icon name="icon24PxChevronRight" size={CHEVRON_SIZE} style={styles.chevron} />
    </>
  );

  return (
    <View style={[styles.row, style]}>
      <HalvornText style={styles.text}>{itemText}</HalvornText>
      <View>
        {isIOS() ? (
          <Touchable
            style={styles.group}
            hitSlop={touchSlop(CHEVRON_SIZE)}
            onPress={open}
            disabled={isDisabled}
            accessibilityLabel={itemText}
            accessibilityValue={{ text: String(selectValue ?? '') }}
          >
            {shownValue}
          </Touchable>
        ) : (
          <View style={styles.group}>{shownValue}</View>
        )}
        <PickerModal
          value={chosen}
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
  },
  group: {
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: scaleModerate(8),
  },
  chevron: {
    marginLeft: scaleModerate(8),
  },
});
