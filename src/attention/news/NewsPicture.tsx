import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { scaleByHeight } from 'ui-components';
import { findPicture, sourceOf } from '@/common/pictures/findPicture';
import appColors from '@/common/styles/appColors';

interface NewsPictureProps {
  url: string | undefined;
  /** Shown over the picture's lower edge, or on its own if there is no picture. */
  children: ReactNode;
}

/** The top of a card. A picture that fails to load leaves no gap. */
export const NewsPicture = ({ url, children }: NewsPictureProps) => {
  /** An address instead of a flag, since the next card may show another picture in the same component. */
  const [failedUrl, setFailedUrl] = useState<string>();
  const hasPicture = Boolean(url) && url !== failedUrl;
  return (
    <View style={hasPicture && styles.withPicture}>
      {hasPicture && (
        <>
          <Image
            source={sourceOf(findPicture(url))}
            style={StyleSheet.absoluteFill}
            resizeMode="cover"
            accessible={false}
            onError={() => setFailedUrl(url)}
          />
          <LinearGradient colors={SHADE} locations={[0.35, 1]} style={StyleSheet.absoluteFill} />
        </>
      )}
      {children}
    </View>
  );
};

const SHADE = [`${appColors.GREYS_GREY_1}00`, appColors.GREYS_GREY_1] as const;

const styles = StyleSheet.create({
  withPicture: { height: scaleByHeight(210), justifyContent: 'flex-end' },
});
