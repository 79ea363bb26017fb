import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import { PickerCore } from 'ui-components/pickers/PickerCore';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import BodyText from '@/common/components/BodyText';
import type { FieldMeta } from '@/common/forms/FieldProps';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { translate } from '@/i18n/translate';
import { choiceLabel } from '@/platform/controls/choiceLabel';
import type { PickerItem } from '@/platform/controls/PickerItem';
import { isIOS } from '@/platform/device/os';

interface SettingsPickerProps {
  heading: string;
  value: string;
  /** Called at each change, on iOS while the wheel is still open. */
  onValueChange: (value: string) => void;
  /** iOS: called when the wheel closes, with the new value, or with the old one if the wheel was not turned. */
  onModalClose?: (closed: { metricType?: string; newValue: string }) => void;
  /** Passed to `onModalClose`, so that one handler can serve several rows. */
  metricType?: string;
  /** iOS: the row shows its heading before its value. */
  settings?: boolean;
  /** iOS: shown while the value is empty. */
  placeholder?: string;
  /** iOS: the row looks like a form's field. */
  fieldStyle?: boolean;
  /** Shows the heading above the row while the value is valid. */
  labelRenderWhenValid?: boolean;
  meta?: FieldMeta;
  /** Android: the title of the system's list. */
  prompt?: string;
  containerStyle?: StyleProp<ViewStyle>;
  pickerStyle?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<TextStyle>;
  children: readonly PickerItem<string>[];
  accessibilityLabel?: string;
  testID?: string;
}

interface RowTextsProps extends Pick<SettingsPickerProps, 'heading' | 'settings' | 'fieldStyle'> {
  /** The label of the chosen item. */
  chosen: string;
  /** Shown instead of the other texts. */
  placeholder: string | undefined;
}

/** The texts of the row on an iPhone. */
const IphoneTexts = ({ heading, settings, fieldStyle, chosen, placeholder }: RowTextsProps) => {
  const textStyle = fieldStyle ? styles.fieldText : styles.text;
  if (placeholder !== undefined) {
    return <BodyText style={[textStyle, styles.placeholder]}>{placeholder}</BodyText>;
  }
  return settings ? (
    <>
      <BodyText style={textStyle}>{heading}</BodyText>
      <BodyText style={styles.value}>{chosen}</BodyText>
    </>
  ) : (
    <BodyText style={textStyle}>{chosen}</BodyText>
  );
};

/** A settings row that opens a picker. */
const SettingsPicker = ({
  heading,
  value,
  onValueChange,
  onModalClose,
  metricType,
  settings = false,
  placeholder,
  fieldStyle = false,
  labelRenderWhenValid = false,
  meta,
  prompt,
  containerStyle,
  pickerStyle,
  itemStyle,
  children,
  accessibilityLabel = heading,
  testID,
}: SettingsPickerProps) => {
  const [isOpen, setIsOpen] = useState(false);
  /** The value that was chosen since the wheel was last opened. */
  const [newValue, setNewValue] = useState<string | null>(null);

  const open = () => {
    if (!ensureOnline()) {
      return;
    }
    Analytics.trackEvent('SettingsPicker', `OpenModal: ${heading}`);
    setNewValue(null);
    setIsOpen(true);
  };
  const choose = (next: string) => {
    setNewValue(next);
    onValueChange(next);
  };
  const close = () => {
    Analytics.trackEvent('SettingsPicker', `CloseModal: ${heading}`);
    onModalClose?.({ metricType, newValue: newValue || value });
    setIsOpen(false);
  };

  const chosen = children.find((item) => item.value === value)?.label ?? value;
  const message = meta?.touched && (meta.error ?? meta.warning);
  const chevron = <Icon name="icon24PxChevronRight" size={25} style={styles.chevron} />;

  return (
    <View style={containerStyle}>
      {labelRenderWhenValid && (meta?.valid ?? true) && (
        <BodyText style={[styles.heading, fieldStyle && styles.fieldHeading]}>{heading}</BodyText>
      )}
      <View style={styles.core}>
        {isIOS() ? (
          <Touchable
            style={styles.row}
            onPress={open}
            accessibilityLabel={choiceLabel(accessibilityLabel, chosen)}
            testID={testID}
          >
            <IphoneTexts
              heading={heading}
              settings={settings}
              fieldStyle={fieldStyle}
              chosen={chosen}
              placeholder={value ? undefined : placeholder}
            />
            {chevron}
          </Touchable>
        ) : (
          <View style={styles.row} aria-hidden>
            {/* With `labelRenderWhenValid`, the heading's place is above the row, so the value has all of the row. */}
            {!labelRenderWhenValid && <BodyText style={styles.text}>{heading}</BodyText>}
            <BodyText style={[styles.value, labelRenderWhenValid && styles.loneValue]}>{chosen}</BodyText>
            {chevron}
          </View>
        )}
        <PickerCore
          items={children}
          selectedValue={value}
          onValueChange={choose}
          isOpen={isOpen}
          onClose={close}
          doneText={translate('common.Done')}
          doneStyle={styles.done}
          wheelStyle={pickerStyle}
          prompt={prompt}
          itemStyle={itemStyle}
          accessibilityLabel={accessibilityLabel}
          testID={isIOS() ? undefined : testID}
        />
      </View>
      {isIOS() && fieldStyle && (
        <>
          <View style={styles.underline} />
          {message && <BodyText style={styles.error}>{message}</BodyText>}
        </>
      )}
    </View>
  );
};

export default SettingsPicker;

const { PRIMARY_HALVORN_BLACK, PRIMARY_HALVORN_ORANGE, PRIMARY_HALVORN_WHITE } = appColors;

const styles = StyleSheet.create({
  heading: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2,
    marginBottom: scaleModerate(8),
    color: PRIMARY_HALVORN_WHITE,
  },
  fieldHeading: { marginBottom: scaleModerate(10), marginLeft: scaleModerate(2) },
  /** The row fills its container, so that the user can tap it anywhere. */
  core: { flexGrow: 1 },
  row: { flexGrow: 1, flexDirection: 'row', alignItems: 'center' },
  text: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2, color: PRIMARY_HALVORN_WHITE, flex: 1 },
  fieldText: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1, flex: 1 },
  placeholder: { opacity: 0.4 },
  value: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
    color: PRIMARY_HALVORN_WHITE,
    maxWidth: '50%',
    marginLeft: scaleModerate(10),
  },
  loneValue: { flex: 1, maxWidth: '100%', marginLeft: 0 },
  chevron: { alignSelf: 'center' },
  underline: { height: 1, backgroundColor: `${PRIMARY_HALVORN_BLACK}40` },
  error: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
    color: appColors.SEMANTIC_ALERT_RED_LIGHT,
    marginTop: scaleModerate(10),
  },
  done: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2, color: PRIMARY_HALVORN_ORANGE },
});
