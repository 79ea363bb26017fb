import type { Ref } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { scaleByHeight } from 'ui-components';
import runvikLogo from '@/common/img/runvik_text_logo.png';
import appColors from '@/common/styles/appColors';
import legacyColors from '@/common/styles/legacyColors';

interface BrandedPictureProps {
  ref: Ref<View>;
  url: string;
  width: number;
  height: number;
  /** Puts the logo in a band above the picture. Otherwise, it covers the picture's lower left corner. */
  isLogoAbove: boolean;
}

/** Puts the logo on a picture. Both are drawn far outside the screen, where they are captured as one picture. */
export const BrandedPicture = ({ ref, url, width, height, isLogoAbove }: BrandedPictureProps) => (
  <View ref={ref} collapsable={false} aria-hidden style={[styles.offScreen, { width }]}>
    <View style={isLogoAbove ? styles.band : styles.corner}>
      <Image source={runvikLogo} style={styles.logo} />
    </View>
    <Image source={{ uri: url }} resizeMode="contain" style={{ width, height }} />
  </View>
);

const styles = StyleSheet.create({
  offScreen: { position: 'absolute', top: -50000, left: 0 },
  band: {
    height: scaleByHeight(40),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: legacyColors.runvikBackground,
  },
  corner: {
    position: 'absolute',
    zIndex: 10,
    bottom: 0,
    left: 0,
    height: scaleByHeight(20),
    width: scaleByHeight(140),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleByHeight(3),
    backgroundColor: appColors.PRIMARY_HALVORN_ORANGE,
  },
  logo: { width: scaleByHeight(120), height: scaleByHeight(15) },
});
