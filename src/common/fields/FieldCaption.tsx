import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import { requiredMessage } from '@/common/forms/validators';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useAnnouncement } from '@/platform/controls/screenReader';

export interface ErrorCaptionProps {
  /** If there is an error, shows the field's label in red instead of the message. */
  labelAsError?: boolean;
  /** Like `labelAsError`, but only if the value is missing. */
  labelAsRequiredError?: boolean;
}

/** The caption of a field with this error. */
export const errorCaption = (
  error: string,
  label: string,
  { labelAsError, labelAsRequiredError }: ErrorCaptionProps,
) => {
  const showsLabel = labelAsError || (labelAsRequiredError && error === requiredMessage());
  return (showsLabel ? label : error).toUpperCase();
};

interface FieldCaptionProps {
  isError?: boolean;
  style?: StyleProp<TextStyle>;
  nativeID?: string;
  /** If there is no text, the line stays empty, so that nothing moves when a text appears. */
  children?: string | false | null;
}

/** The line above a field: its heading or its error. */
const FieldCaption = ({ isError = false, style, nativeID, children }: FieldCaptionProps) => {
  useAnnouncement(isError && children ? children : undefined);
  return (
    <View style={styles.line} accessibilityLiveRegion="polite" nativeID={nativeID}>
      {children ? (
        <BodyText style={[styles.caption, isError && styles.error, style]}>{children}</BodyText>
      ) : null}
    </View>
  );
};

export default FieldCaption;

const { MARK_PRO_DARK_THEME_CAPTION_CAPTION_1 } = appTypography;

const styles = StyleSheet.create({
  /** The height of one line. A second line extends into the space above. */
  line: {
    justifyContent: 'flex-end',
    height: MARK_PRO_DARK_THEME_CAPTION_CAPTION_1.lineHeight,
    marginBottom: scaleModerate(10),
    marginLeft: scaleModerate(2),
  },
  caption: MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
  error: { color: appColors.SEMANTIC_ALERT_RED_LIGHT },
});
