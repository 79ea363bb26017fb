import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { scaleModerate, Touchable } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import FieldErrorView from '@/common/fields/FieldErrorView';
import type { FieldProps } from '@/common/forms/FieldProps';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { translate } from '@/i18n/translate';

export const MALE = 1;
const FEMALE = 2;

interface GenderFormProps extends FieldProps<number> {
  containerStyle?: StyleProp<ViewStyle>;
}

/** Lets the player choose their gender. */
export const GenderForm = ({ input, meta, containerStyle }: GenderFormProps) => {
  const choose = (gender: number) => {
    Analytics.trackEvent('GenderForm', `Gender Selected: ${gender}`);
    input.onChange(gender);
  };

  const button = (gender: number, text: string, testID: string) => {
    const isSelected = input.value === gender;
    return (
      <Touchable
        style={[styles.button, isSelected && styles.selected]}
        onPress={() => choose(gender)}
        accessibilityRole="radio"
        aria-checked={isSelected}
        accessibilityLabel={text}
        testID={testID}
      >
        <BodyText style={[styles.text, isSelected && styles.selectedText]}>{text.toUpperCase()}</BodyText>
      </Touchable>
    );
  };

  return (
    <View style={containerStyle}>
      <View role="radiogroup" style={styles.row}>
        {button(FEMALE, translate('genderForm.Female'), 'genderFemaleButton')}
        {button(MALE, translate('genderForm.Male'), 'genderMaleButton')}
      </View>
      <FieldErrorView>{meta.touched && meta.error}</FieldErrorView>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: '10%', height: scaleModerate(40) },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 100,
    borderWidth: 1,
    borderColor: appColors.PRIMARY_HALVORN_WHITE,
    backgroundColor: appColors.PRIMARY_HALVORN_BLACK,
  },
  selected: { backgroundColor: appColors.PRIMARY_HALVORN_WHITE },
  text: appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
  selectedText: { color: appColors.PRIMARY_HALVORN_BLACK },
});
