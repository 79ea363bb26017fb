import { StyleSheet, View } from 'react-native';
import appColors from '@/common/styles/appColors';
import { isIOS } from '@/platform/device/os';
import { useInsets } from '@/platform/screen/insets';

/**
 * Colours the area behind the status bar like the light header below it. On Android it is black, because the
 * icons in the status bar stay white.
 */
export const StatusBarBackground = ({ color }: { color: string }) => {
  const { top } = useInsets();
  const backgroundColor = isIOS() ? color : appColors.PRIMARY_HALVORN_BLACK;
  return <View style={[styles.strip, { height: top, backgroundColor }]} />;
};

const styles = StyleSheet.create({
  strip: { position: 'absolute', top: 0, left: 0, right: 0 },
});
