import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useAnnouncement } from '@/platform/controls/screenReader';

interface ErrorLineProps {
  /** The error. Without one the line keeps its height, so that no button moves when an error appears. */
  children: string | false | null | undefined;
  testID?: string;
}

/** Shows an error next to the button or field that caused it. */
export const ErrorLine = ({ children, testID }: ErrorLineProps) => {
  useAnnouncement(children || undefined);
  return (
    <View style={styles.container} accessibilityLiveRegion="polite" testID={testID}>
      {children ? <BodyText style={styles.text}>{children}</BodyText> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  /** The height of two lines. A third line fits into the margins around them. */
  container: { justifyContent: 'center', height: scaleModerate(32) },
  text: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
    color: appColors.SEMANTIC_ALERT_RED_LIGHT,
    textAlign: 'center',
  },
});
