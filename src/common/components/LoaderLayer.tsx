import { StyleSheet, View } from 'react-native';
import appColors from '@/common/styles/appColors';
import LogoVideoLoader from './LogoVideoLoader';

/** Covers a screen while its changes are being saved. */
export const LoaderLayer = () => (
  <View style={styles.layer}>
    <LogoVideoLoader />
  </View>
);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: `${appColors.HALVORN_BLACK_101010}cc` },
});
