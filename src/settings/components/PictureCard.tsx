import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { scaleByHeight, scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import { CachedImageBackground } from '@/common/pictures/CachedImageBackground';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { cardBorderRadius } from '@/common/styles/sharedStyles';

interface PictureCardProps {
  picture: string;
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Shown below the picture. */
  text: string;
  /** Shown at the end of the text. */
  link?: ReactNode;
}

/** Explains one thing with a picture, a title on it and a text below. */
export const PictureCard = ({ picture, title, titleStyle, text, link }: PictureCardProps) => (
  <View style={styles.card}>
    <CachedImageBackground source={picture} style={styles.picture}>
      <LinearGradient colors={SHADE} locations={[0.3, 0.6, 1]} style={StyleSheet.absoluteFill} />
      <BodyText style={[styles.title, titleStyle]} isHeading>
        {title}
      </BodyText>
    </CachedImageBackground>
    <BodyText style={styles.text}>
      {text}
      {link && ' '}
      {link}
    </BodyText>
  </View>
);

/** This gradient is already dark behind the first line of a long title. */
const SHADE = [
  `${appColors.PRIMARY_HALVORN_BLACK}00`,
  `${appColors.PRIMARY_HALVORN_BLACK}B3`,
  appColors.PRIMARY_HALVORN_BLACK,
] as const;

const styles = StyleSheet.create({
  card: {
    borderRadius: cardBorderRadius,
    overflow: 'hidden',
    backgroundColor: appColors.HALVORN_GREY_1_292_F_33,
  },
  picture: { height: scaleByHeight(170), justifyContent: 'flex-end' },
  title: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, margin: scaleModerate(16) },
  text: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1, margin: scaleModerate(16) },
});
