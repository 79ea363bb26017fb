import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Icon, PickerButtoniOS, scaleModerate } from 'ui-components';
import { PickerCore } from 'ui-components/pickers/PickerCore';
import BodyText from '@/common/components/BodyText';
import { useIsSubmitting } from '@/common/forms/Field';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { translate } from '@/i18n/translate';
import { choiceLabel } from '@/platform/controls/choiceLabel';
import type { PickerItem, PickerValue } from '@/platform/controls/PickerItem';
import type { FieldErrorProps } from '@/platform/controls/screenReader';
import { isIOS } from '@/platform/device/os';

interface PickerRowProps {
  items: readonly PickerItem[];
  selectedValue: PickerValue;
  onValueChange: (value: PickerValue) => void;
  /** The text of the row: the chosen item, or what the user should choose. */
  text: string;
  /** Greys the text, which then only says what to choose. */
  isPlaceholder: boolean;
  textStyle?: StyleProp<TextStyle>;
  /** Analytics use this name and the heading to report that the picker opens or closes. */
  name: string;
  heading: string;
  /** iOS: returns false if the wheel must not open. */
  mayOpen?: () => boolean;
  /** iOS: called when the wheel has closed. */
  onClose?: () => void;
  doneText?: string;
  pickerStyle?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
  testID?: string;
  fieldErrorProps?: FieldErrorProps;
}

/** A text that opens a picker: on iOS a wheel, elsewhere the system's own list. */
export const PickerRow = ({
  items,
  selectedValue,
  onValueChange,
  text,
  isPlaceholder,
  textStyle,
  name,
  heading,
  mayOpen = () => true,
  onClose,
  doneText = translate('common.Done'),
  pickerStyle,
  itemStyle,
  accessibilityLabel = heading,
  testID,
  fieldErrorProps,
}: PickerRowProps) => {
  const [isOpen, setIsOpen] = useState(false);
  const isSubmitting = useIsSubmitting();
  const shownStyle = [textStyle, isPlaceholder && styles.placeholder];

  const open = () => {
    if (isSubmitting || !mayOpen()) {
      return;
    }
    Analytics.trackEvent(name, `OpenModal: ${heading}`);
    setIsOpen(true);
  };
  const close = () => {
    Analytics.trackEvent(name, `CloseModal: ${heading}`);
    setIsOpen(false);
    onClose?.();
  };

  return (
    <View>
      {isIOS() ? (
        <PickerButtoniOS
          displayText={text}
          textStyle={shownStyle}
          onPress={open}
          accessibilityLabel={choiceLabel(accessibilityLabel, text)}
          testID={testID}
          fieldErrorProps={fieldErrorProps}
        />
      ) : (
        <View style={styles.row} aria-hidden>
          <BodyText style={[styles.text, shownStyle]}>{text}</BodyText>
          <Icon name="icon24PxChevronDown" size={scaleModerate(24)} style={styles.chevron} />
        </View>
      )}
      <PickerCore
        items={items}
        selectedValue={selectedValue}
        onValueChange={onValueChange}
        isEnabled={!isSubmitting}
        isOpen={isOpen}
        onClose={close}
        doneText={doneText}
        doneStyle={styles.done}
        barStyle={styles.bar}
        wheelStyle={pickerStyle}
        itemStyle={itemStyle}
        accessibilityLabel={accessibilityLabel}
        testID={isIOS() ? undefined : testID}
        fieldErrorProps={fieldErrorProps}
      />
    </View>
  );
};

/**
 * The placeholder has no line height of its own. It is then as tall as a choice, so that nothing below it moves.
 */
const { lineHeight: _lineHeight, ...placeholder } = appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, flex: 1 },
  placeholder: { ...placeholder, color: appColors.GREYS_GREY_4 },
  chevron: { marginHorizontal: scaleModerate(10) },
  bar: { backgroundColor: appColors.GREYS_GREY_7, borderBottomWidth: 1, borderColor: appColors.GREYS_GREY_6 },
  done: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4,
    color: appColors.PRIMARY_HALVORN_BLACK,
  },
});
