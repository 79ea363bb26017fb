import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { useAnnouncement } from '@/platform/controls/fieldError';
import { HalvornText } from './HalvornText';

type FieldErrorTextProps = {
  /** Without an error, the line stays as an empty space, so that nothing below moves when one appears. */
  children?: string | false | null;
  style?: StyleProp<ViewStyle>;
  nativeID?: string;
};

/** The error line under a form field. */
const FieldErrorText = ({ children, style, nativeID }: FieldErrorTextProps) => {
  useAnnouncement(children || undefined);
  return (
    <View style={[styles.place, style]} accessibilityLiveRegion="polite" nativeID={nativeID}>
      {children ? <HalvornText style={styles.message}>{children}</HalvornText> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  /** As high as one line. A second one runs into the space before the next field. */
  place: { height: scaleModerate(20), paddingTop: scaleModerate(4), pointerEvents: 'none' },
  message: {
    ...uiKitTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
    ...uiKitTypography.defaultErrorStyle,
    textAlign: 'center',
  },
});

export default FieldErrorText;
