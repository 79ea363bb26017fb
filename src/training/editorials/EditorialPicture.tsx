import type { ReactNode } from 'react';
import { ImageBackground, type ImageProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import picture from '@/common/img/pitchRun.webp';

interface EditorialPictureProps {
  source: string | undefined;
  style?: StyleProp<ViewStyle>;
  resizeMode?: ImageProps['resizeMode'];
  children?: ReactNode;
}
export const CachedImageBackground = ({ source: _s, style, resizeMode, children }: EditorialPictureProps) => (
  <ImageBackground source={picture} style={style} imageStyle={styles.image} resizeMode={resizeMode}>
    {children}
  </ImageBackground>
);
const styles = StyleSheet.create({ image: { width: '100%', height: '100%' } });
