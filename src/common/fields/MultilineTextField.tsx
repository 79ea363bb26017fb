import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
} from 'react-native';
import { scaleModerate } from 'ui-components';
import { withFontFile } from 'ui-components/theme/fontStyle';
import { useIsSubmitting, useSetInput } from '@/common/forms/Field';
import type { FieldInput, FieldMeta } from '@/common/forms/FieldProps';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { fieldErrorProps } from '@/platform/controls/screenReader';

interface MultilineTextFieldProps
  extends Omit<TextInputProps, 'style' | 'value' | 'defaultValue' | 'onChange' | 'onChangeText'> {
  input: FieldInput<string>;
  meta?: FieldMeta;
  refField?: string;
  textInputStyle?: StyleProp<TextStyle & { color?: string }>;
}

const halfTransparent = (color: ColorValue = appColors.PRIMARY_HALVORN_WHITE) => `${String(color)}80`;

/** A text field with a border. It grows with its text. */
const MultilineTextField = ({
  input,
  meta,
  refField,
  textInputStyle,
  onFocus,
  onBlur,
  ...rest
}: MultilineTextFieldProps) => {
  const setInput = useSetInput();
  const isSubmitting = useIsSubmitting();
  const error = meta?.touched ? meta.error : undefined;
  const style = StyleSheet.flatten([styles.area, textInputStyle]);
  return (
    <TextInput
      allowFontScaling={false}
      accessibilityLabel={rest.placeholder}
      {...rest}
      {...fieldErrorProps(error)}
      ref={(instance) => setInput(refField ?? input.name, instance)}
      multiline
      autoCapitalize="sentences"
      underlineColorAndroid="transparent"
      placeholderTextColor={halfTransparent(style.color)}
      editable={!isSubmitting}
      value={input.value}
      onChangeText={input.onChange}
      onFocus={(event) => {
        input.onFocus();
        onFocus?.(event);
      }}
      onBlur={(event) => {
        input.onBlur();
        onBlur?.(event);
      }}
      style={withFontFile({ ...style, ...(error && styles.failing) })}
    />
  );
};

export default MultilineTextField;

const styles = StyleSheet.create({
  area: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
    color: appColors.PRIMARY_HALVORN_WHITE,
    textAlignVertical: 'center',
    borderWidth: 0.5,
    borderColor: appColors.GREYS_GREY_4,
    minHeight: scaleModerate(118),
    maxHeight: '90%',
    padding: scaleModerate(5),
    paddingVertical: scaleModerate(25),
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  failing: { borderColor: appColors.SEMANTIC_ALERT_RED_LIGHT },
});
