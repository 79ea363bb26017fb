import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import TagInfo from '@/common/cards/TagInfo';
import { CachedImageBackground } from '@/common/pictures/CachedImageBackground';
import appColors from '@/common/styles/appColors';

interface AdvicePictureProps {
  /** A web address, or the name of one of the app's own pictures. */
  imageUrl: string | undefined;
  /** The kind of advice. */
  tag: string | undefined;
  /** Where the picture begins to darken, as a fraction of its height. */
  shadeStart: number;
  style?: StyleProp<ViewStyle>;
  /** The texts along the lower edge. */
  children: ReactNode;
}

/** The picture of a piece of advice, with its kind at the top and its texts at the bottom. */
export const AdvicePicture = ({ imageUrl, tag, shadeStart, style, children }: AdvicePictureProps) => (
  <CachedImageBackground source={imageUrl} style={[styles.picture, style]}>
    <LinearGradient colors={SHADE} locations={[shadeStart, 1]} style={StyleSheet.absoluteFill} />
    {tag && <TagInfo text={tag} icon={<Icon name="icon24PxInformation" size={12} />} style={styles.tag} />}
    {children}
  </CachedImageBackground>
);

const SHADE = [`${appColors.PRIMARY_HALVORN_BLACK}00`, appColors.PRIMARY_HALVORN_BLACK] as const;

const styles = StyleSheet.create({
  picture: {
    minHeight: scaleModerate(300),
    justifyContent: 'flex-end',
    gap: scaleModerate(4),
    padding: scaleModerate(20),
  },
  tag: { alignSelf: 'flex-start', marginBottom: 'auto' },
});
