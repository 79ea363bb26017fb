import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import ownBrandPod from '@/common/img/ownBrandPod.png';
import pitchRun from '@/common/img/pitchRun.webp';

interface NamedPictureProps {
  /** An address, or the name of a picture that the app carries. */
  source: string | undefined;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const ADDRESS = /^https?:/;

/** A picture with something on it. */
export const NamedPicture = ({ source, style, children }: NamedPictureProps) => {
  const isAddress = source !== undefined && ADDRESS.test(source);
  return (
    <View style={[styles.frame, style]}>
      <Image
        source={isAddress ? { uri: source } : pitchRun}
        style={styles.whole}
        resizeMode="cover"
        accessible={false}
      />
      {!isAddress && source?.toLowerCase().includes('pod') && (
        <Image source={ownBrandPod} style={styles.pod} resizeMode="contain" accessible={false} />
      )}
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  whole: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  pod: { position: 'absolute', top: '8%', right: '8%', width: '26%', height: '55%' },
});
