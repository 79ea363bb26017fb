import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';

interface FieldCaptionProps {
  isError?: boolean;
  style?: StyleProp<TextStyle>;
  children: ReactNode;
}

/** The small line above a field: its heading, or what is wrong with it. */
const FieldCaption = ({ isError = false, style, children }: FieldCaptionProps) => (
  <BodyText style={[styles.caption, isError && styles.error, style]}>{children}</BodyText>
);

export default FieldCaption;

const styles = StyleSheet.create({
  caption: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
    marginBottom: scaleModerate(10),
    marginLeft: scaleModerate(2),
  },
  error: { color: appColors.SEMANTIC_ALERT_RED_LIGHT },
});
