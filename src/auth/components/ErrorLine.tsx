import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';

interface ErrorLineProps {
  /** Nothing is drawn without one. */
  children: string | false | null | undefined;
  accessibilityLabel?: string;
}

/** Says what went wrong, beside what caused it. */
export const ErrorLine = ({ children, accessibilityLabel }: ErrorLineProps) =>
  children ? (
    <View style={styles.line} role="alert">
      <BodyText style={styles.text} accessibilityLabel={accessibilityLabel}>
        {children}
      </BodyText>
    </View>
  ) : null;

const styles = StyleSheet.create({
  line: { marginVertical: scaleModerate(8) },
  text: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
    color: appColors.SEMANTIC_ALERT_RED_LIGHT,
    textAlign: 'center',
  },
});
