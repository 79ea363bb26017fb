import { useId } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Icon, type IconName, scaleModerate } from 'ui-components';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { isBlank } from '@/core/text';
import FieldCaption, { type ErrorCaptionProps, errorCaption } from './FieldCaption';
import TextInputCore, { type TextFieldProps } from './TextInputCore';

interface LabelledInputFieldProps extends TextFieldProps, ErrorCaptionProps {
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  noLabel?: boolean;
  noUnderline?: boolean;
  /** Shows the label only if the value is valid or was edited. */
  labelRenderWhenValid?: boolean;
  showLeftImage?: boolean;
  leftImageSrc?: IconName;
  containerStyle?: StyleProp<ViewStyle>;
  underlineStyle?: StyleProp<ViewStyle>;
}

/** A text field with a caption above it. An error replaces the caption. */
const LabelledInputField = ({
  input,
  meta,
  label = '',
  labelStyle,
  noLabel = false,
  noUnderline = false,
  labelRenderWhenValid = false,
  labelAsError,
  labelAsRequiredError,
  showLeftImage = false,
  leftImageSrc,
  containerStyle,
  underlineStyle,
  textInputStyle,
  ...rest
}: LabelledInputFieldProps) => {
  const captionId = useId();
  const { touched, active, valid, dirty, error, warning } = meta;
  const message = touched ? (error ?? warning) : undefined;
  const isEdited = touched && dirty;
  const showsLabel = !labelRenderWhenValid || (input.value !== '' && (valid || isEdited));

  return (
    <View style={containerStyle}>
      {!noLabel && (
        <FieldCaption isError={Boolean(message)} style={labelStyle} nativeID={captionId}>
          {message
            ? errorCaption(message, label, { labelAsError, labelAsRequiredError })
            : showsLabel && label}
        </FieldCaption>
      )}
      <View style={styles.row}>
        {showLeftImage && leftImageSrc && <Icon name={leftImageSrc} style={styles.left} />}
        <TextInputCore
          accessibilityLabel={label}
          {...rest}
          input={input}
          meta={meta}
          errorId={captionId}
          placeholderTextColor={appColors.GREYS_GREY_6}
          textStyle={(text) => [isBlank(text) ? styles.placeholder : styles.text, textInputStyle]}
        />
      </View>
      {!noUnderline && (
        <View style={[styles.underline, underlineStyle, touched && !active && !valid && styles.failing]} />
      )}
    </View>
  );
};

export default LabelledInputField;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  left: { alignSelf: 'center', marginLeft: scaleModerate(20), marginRight: scaleModerate(10) },
  text: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
  placeholder: appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
  underline: {
    height: 1,
    marginTop: scaleModerate(15),
    opacity: 0.4,
    backgroundColor: appColors.PRIMARY_HALVORN_WHITE,
  },
  failing: { backgroundColor: appColors.SEMANTIC_ALERT_RED_LIGHT },
});
