import { useId, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { FieldProps } from '@/common/forms/FieldProps';
import appColors from '@/common/styles/appColors';
import { HEADING_KEY } from '@/core/reference/pickerItems';
import { translate } from '@/i18n/translate';
import type { PickerItem, PickerValue } from '@/platform/controls/PickerItem';
import { fieldErrorProps } from '@/platform/controls/screenReader';
import FieldCaption from './FieldCaption';
import { PickerRow } from './PickerRow';

interface SetupPickerProps extends FieldProps<PickerValue> {
  heading: string;
  /** Shown while nothing is chosen. */
  textPlaceholder: string;
  children: readonly PickerItem[];
  /** Shows the chosen item's label instead of its value. */
  showLabelAsDisplayValue?: boolean;
  /** Treats the number 0 as a choice. Otherwise 0 means that nothing is chosen. */
  allowZeroAsValidValue?: boolean;
  /** If there is an error, shows the heading in red instead of the message. */
  labelAsError?: boolean;
  onValueChanged?(value: PickerValue): void;
  /** iOS: called when the wheel has closed. If it is given, the wheel's button says "Next", not "Done". */
  onClose?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  headingStyle?: StyleProp<TextStyle>;
  pickerStyle?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
  testID?: string;
}

type Shown = Pick<SetupPickerProps, 'children' | 'showLabelAsDisplayValue' | 'allowZeroAsValidValue'>;

/** The text for the chosen item, or undefined if nothing is chosen. */
const chosenText = (
  value: PickerValue,
  { children, showLabelAsDisplayValue, allowZeroAsValidValue }: Shown,
) => {
  const isChosenZero = value === 0 && allowZeroAsValidValue;
  const isChosen = value ? value !== HEADING_KEY : isChosenZero;
  if (!isChosen) return undefined;
  // A zero as such would mean nothing to the user.
  return showLabelAsDisplayValue || isChosenZero
    ? children.find((item) => item.value === value)?.label
    : String(value);
};

/** A form field that opens a picker. It shows its heading and the chosen value above a line. */
const SetupPicker = ({
  input,
  meta,
  heading,
  textPlaceholder,
  children,
  showLabelAsDisplayValue,
  allowZeroAsValidValue,
  labelAsError = false,
  onValueChanged,
  onClose,
  containerStyle,
  headingStyle,
  pickerStyle,
  itemStyle,
  accessibilityLabel,
  testID,
}: SetupPickerProps) => {
  const captionId = useId();
  /** True once the user has chosen an item or closed the wheel. A picker has no focus that it could lose instead. */
  const [isUsed, setIsUsed] = useState(false);

  const choose = (value: PickerValue) => {
    setIsUsed(true);
    onValueChanged?.(value);
    input.onChange(value);
  };
  const close = () => {
    setIsUsed(true);
    onClose?.();
  };

  const isTouched = meta.touched || isUsed;
  const message = isTouched || meta.dirty ? (meta.error ?? meta.warning) : undefined;
  const chosen = chosenText(input.value, { children, showLabelAsDisplayValue, allowZeroAsValidValue });

  return (
    <View style={containerStyle}>
      {message ? (
        <FieldCaption isError nativeID={captionId}>
          {labelAsError ? heading : message}
        </FieldCaption>
      ) : (
        <FieldCaption style={headingStyle}>
          {meta.valid && input.value !== HEADING_KEY && heading}
        </FieldCaption>
      )}
      <PickerRow
        items={children}
        selectedValue={input.value}
        onValueChange={choose}
        text={chosen ?? textPlaceholder}
        isPlaceholder={chosen === undefined}
        name="SetupPicker"
        heading={heading}
        onClose={close}
        doneText={onClose && translate('common.Next')}
        pickerStyle={pickerStyle}
        itemStyle={itemStyle}
        accessibilityLabel={accessibilityLabel}
        testID={testID}
        fieldErrorProps={fieldErrorProps(message, captionId)}
      />
      <View style={[styles.underline, message && isTouched && styles.errorUnderline]} />
    </View>
  );
};

export default SetupPicker;

const styles = StyleSheet.create({
  underline: { height: 1, marginTop: scaleModerate(8), backgroundColor: appColors.GREYS_GREY_4 },
  errorUnderline: { backgroundColor: appColors.SEMANTIC_ALERT_RED_LIGHT },
});
