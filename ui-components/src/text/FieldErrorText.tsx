import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { scaleByHeight, scaleModerate } from 'ui-components/theme/scale';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { isIOS } from '@/platform/device/os';
import { HalvornText } from './HalvornText';

type FieldErrorTextProps = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The error line under a form field; drawn only while there is a message. */
const FieldErrorText = ({ children, style }: FieldErrorTextProps) => (
  <View style={[styles.container, style]} accessibilityLiveRegion="polite">
    <HalvornText style={styles.message}>{children}</HalvornText>
  </View>
);

const styles = StyleSheet.create({
  container: {
    flexDirection: 'column',
    alignItems: 'center',
    height: scaleByHeight(30),
    marginLeft: scaleModerate(2),
    marginTop: scaleModerate(10),
    paddingBottom: isIOS() ? '2%' : '0%',
  },
  message: {
    flex: 1,
    ...uiKitTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
    ...uiKitTypography.defaultErrorStyle,
  },
});

export default FieldErrorText;
