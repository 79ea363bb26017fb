import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { useAnnouncement } from '@/platform/controls/screenReader';
import { HalvornText } from './HalvornText';

type FieldErrorTextProps = {
  /** If there is no error, the line stays empty, so that nothing below it moves when an error appears. */
  children?: string | false | null;
  style?: StyleProp<ViewStyle>;
  nativeID?: string;
};

/** The line below a form field that shows its error. */
const FieldErrorText = ({ children, style, nativeID }: FieldErrorTextProps) => {
  useAnnouncement(children || undefined);
  return (
    <View style={[styles.line, style]} accessibilityLiveRegion="polite" nativeID={nativeID}>
      {children ? <HalvornText style={styles.message}>{children}</HalvornText> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  /** The height of one line. A second line extends into the space before the next field. */
  line: { height: scaleModerate(20), paddingTop: scaleModerate(4), pointerEvents: 'none' },
  message: {
    ...uiKitTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
    ...uiKitTypography.defaultErrorStyle,
    textAlign: 'center',
  },
});

export default FieldErrorText;
