import { StyleSheet, View } from 'react-native';
import appColors from '@/common/styles/appColors';
import { isIOS } from '@/platform/device/os';
import { useInsets } from '@/platform/screen/insets';

/** Continues a light header behind the status bar. Black on Android, whose status icons stay white. */
export const StatusBarBackground = ({ color }: { color: string }) => {
  const { top } = useInsets();
  const backgroundColor = isIOS() ? color : appColors.PRIMARY_HALVORN_BLACK;
  return <View style={[styles.strip, { height: top, backgroundColor }]} />;
};

const styles = StyleSheet.create({
  strip: { position: 'absolute', top: 0, left: 0, right: 0 },
});
