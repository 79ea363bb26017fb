import { useEffect, useEffectEvent, useId, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Touchable } from 'ui-components/buttons/Touchable';
import { Icon } from 'ui-components/images/Icon';
import FieldErrorText from 'ui-components/text/FieldErrorText';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleByHeight, scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import type { FieldInput, FieldMeta } from '@/common/forms/FieldProps';
import { choiceLabel } from '@/platform/controls/choiceLabel';
import type { PickerItem, PickerValue } from '@/platform/controls/PickerItem';
import { fieldErrorProps } from '@/platform/controls/screenReader';
import { isIOS } from '@/platform/device/os';
import type { PickerItemData } from './PickerItemData';
import { PickerModal } from './PickerModal';

interface HalvornOnePickerProps {
  list?: readonly PickerItemData[];
  placeholder: string;
  defaultSelectedValue?: PickerValue;
  /** Called when the user has chosen an item. On iOS, called when the wheel closes. */
  onValueChange?(value: PickerValue): void;
  /** iOS: called when the user taps the box. */
  onPress?: () => void;
  input?: FieldInput<PickerValue>;
  meta?: FieldMeta;
  warningMessage?: string;
  /** Always shows the warning, whatever the user has chosen. */
  explicitlyShowWarning?: boolean;
  isDisabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  errorStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
}

const toItem = ({ name, value }: PickerItemData): PickerItem => ({ key: name, value, label: name });

/** A grey box with the name of the chosen item. It can be used alone or as a form field. */
export const HalvornOnePicker = ({
  list = [],
  placeholder,
  defaultSelectedValue,
  onValueChange,
  onPress,
  input,
  meta,
  warningMessage,
  explicitlyShowWarning = false,
  isDisabled = false,
  containerStyle,
  textStyle,
  errorStyle,
  accessibilityLabel,
  testID,
}: HalvornOnePickerProps) => {
  const errorId = useId();
  /** Used only outside a form, since a form stores the value itself. */
  const [ownValue, setOwnValue] = useState(defaultSelectedValue ?? '');
  const [hasChosen, setHasChosen] = useState(false);
  /** iOS: whether the wheel is open. */
  const [isOpen, setIsOpen] = useState(false);
  /** iOS: the value that the open wheel points to. It is reported when the wheel closes. */
  const [wheelValue, setWheelValue] = useState<PickerValue>();

  const reportDefault = useEffectEvent(() => {
    if (defaultSelectedValue !== undefined) input?.onChange(defaultSelectedValue);
  });
  // Without this, a form would have no value until the user chooses one.
  useEffect(() => reportDefault(), []);

  const selected = wheelValue ?? input?.value ?? ownValue;
  // A server may send a value as text although the list contains it as a number.
  const selectedItem = list.find(({ value }) => String(value) === String(selected));

  const reportValue = (value: PickerValue) => {
    setOwnValue(value);
    onValueChange?.(value);
    input?.onChange(value);
  };
  const choose = (value: PickerValue) => {
    setHasChosen(true);
    if (isIOS()) setWheelValue(value);
    else reportValue(value);
  };
  const open = () => {
    setIsOpen(true);
    onPress?.();
  };
  const close = () => {
    setIsOpen(false);
    setWheelValue(undefined);
    reportValue(selected);
  };

  const warning = meta?.error ?? meta?.warning ?? warningMessage;
  /** True if the user has gone back to the placeholder, whose value is an empty text. */
  const isEmptied = hasChosen && !selected && !meta?.valid;
  const shownWarning = explicitlyShowWarning || isEmptied ? warning : undefined;

  const content = (
    <>
      <HalvornText style={[styles.text, textStyle]}>{selectedItem?.name ?? placeholder}</HalvornText>
      <Icon name="icon24PxChevronDown" />
    </>
  );

  return (
    <>
      <View>
        {isIOS() ? (
          <Touchable
            style={[styles.box, containerStyle]}
            onPress={open}
            disabled={isDisabled}
            accessibilityLabel={choiceLabel(accessibilityLabel ?? placeholder, selectedItem?.name)}
            testID={testID}
            {...fieldErrorProps(shownWarning, errorId)}
          >
            {content}
          </Touchable>
        ) : (
          // The system's own control lies invisibly over this box. It takes the taps and has the label.
          <View style={[styles.box, containerStyle]} aria-hidden>
            {content}
          </View>
        )}
        <PickerModal
          value={selectedItem?.value ?? ''}
          isModalOpen={isOpen}
          onValueChange={choose}
          iosOnModalClose={close}
          isEnabled={!isDisabled}
          accessibilityLabel={accessibilityLabel ?? placeholder}
          testID={isIOS() ? undefined : testID}
          fieldErrorProps={fieldErrorProps(shownWarning, errorId)}
        >
          {[{ key: placeholder, value: '', label: placeholder }, ...list.map(toItem)]}
        </PickerModal>
      </View>
      <FieldErrorText style={errorStyle} nativeID={errorId}>
        {shownWarning}
      </FieldErrorText>
    </>
  );
};

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: scaleByHeight(50),
    paddingVertical: scaleModerate(8),
    paddingHorizontal: scaleModerate(10),
    borderRadius: 3,
    backgroundColor: uiKitColors.GREYS_GREY_1,
  },
  text: {
    ...uiKitTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
    flex: 1,
  },
});
