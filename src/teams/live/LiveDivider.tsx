import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import appColors from '@/common/styles/appColors';

export const LiveDivider = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.line, style]} />
);

const styles = StyleSheet.create({
  line: { height: 1, width: '100%', opacity: 0.5, backgroundColor: appColors.GREYS_GREY_5 },
});
