import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import MultilineTextField from './MultilineTextField';

interface LimitedTextFieldProps {
  name: string;
  caption?: string;
  value: string;
  onChange: (value: string) => void;
  placeholder?: string;
  /** In characters. Unless `isLimitEnforced`, the user can type more, and the count turns red. */
  limit?: number;
  isLimitEnforced?: boolean;
  /** Shown instead of the count while the field is empty. */
  emptyCount?: string;
  /** Shows the count below the field, without a caption. Otherwise, both are above the field. */
  isCountBelow?: boolean;
  countColor?: string;
}

/** The field belongs to no form that would need to know whether it has the focus. */
const ignoreFocus = () => {};

/** A multi-line text field with a character count. */
export const LimitedTextField = ({
  name,
  caption,
  value,
  onChange,
  placeholder,
  limit,
  isLimitEnforced,
  emptyCount,
  isCountBelow = false,
  countColor,
}: LimitedTextFieldProps) => {
  const count = limit !== undefined && (
    <BodyText
      style={[
        styles.count,
        isCountBelow && styles.countBelow,
        countColor && { color: countColor },
        value.length > limit && styles.tooLong,
      ]}
    >
      {emptyCount && value === '' ? emptyCount : `${value.length}/${limit}`}
    </BodyText>
  );
  return (
    <View>
      {!isCountBelow && (
        <View style={styles.head}>
          <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1_BOLD}>
            {caption?.toUpperCase()}
          </BodyText>
          {count}
        </View>
      )}
      <MultilineTextField
        input={{ name, value, onChange, onFocus: ignoreFocus, onBlur: ignoreFocus }}
        placeholder={placeholder}
        maxLength={isLimitEnforced ? limit : undefined}
        // The return key closes the keyboard, which covers the buttons below the field.
        submitBehavior="blurAndSubmit"
        accessibilityLabel={caption || placeholder}
        textInputStyle={styles.field}
      />
      {isCountBelow && count}
    </View>
  );
};

const styles = StyleSheet.create({
  head: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: scaleModerate(8) },
  count: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, color: appColors.GREYS_GREY_5 },
  countBelow: { marginTop: scaleModerate(8), textAlign: 'right' },
  tooLong: { color: appColors.SEMANTIC_ALERT_RED_LIGHT },
  field: {
    paddingVertical: scaleModerate(12),
    paddingHorizontal: scaleModerate(12),
    borderRadius: 4,
    textAlignVertical: 'top',
  },
});
