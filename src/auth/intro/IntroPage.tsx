import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import { isIphoneXOrLarger, isSmallIphone } from '@/core/device/deviceChecks';
import { useScreenSize } from '@/platform/screen/screenSize';
import { ClubBadgesRow } from './ClubBadgesRow';
import type { IntroPageData } from './introPages';
import { SampleStatsRow } from './SampleStatsRow';

const IntroPageExtra = ({ extra }: Pick<IntroPageData, 'extra'>) => {
  switch (extra) {
    case 'stats':
      return <SampleStatsRow />;
    case 'badges':
      return <ClubBadgesRow />;
    default:
      return null;
  }
};

const sideMargin = () => {
  if (isIphoneXOrLarger()) return 20;
  return isSmallIphone() ? 7 : 10;
};

/** The size of the picture files, in pixels. */
const PICTURE_SIZE = { width: 780, height: 1688 };

/** On a short screen, the bottom of the picture is cut off. Its main content is in the upper half. */
const pictureHeight = ({ width, height }: ReturnType<typeof useScreenSize>) =>
  Math.max(height, (width * PICTURE_SIZE.height) / PICTURE_SIZE.width);

/** A full-screen picture with its heading and text at the bottom. */
export const IntroPage = ({ heading, text, image, extra }: IntroPageData) => {
  const screen = useScreenSize();
  return (
    <View style={styles.page}>
      <Image
        source={image}
        style={[styles.picture, { height: pictureHeight(screen) }]}
        resizeMode="cover"
        fadeDuration={0}
      />
      <View style={{ paddingHorizontal: scaleModerate(sideMargin()) }}>
        <LinearGradient colors={SHADE} locations={SHADE_STOPS} style={styles.shade} />
        <IntroPageExtra extra={extra} />
        <BodyText style={styles.heading} isHeading>
          {heading}
        </BodyText>
        <BodyText style={styles.text}>{text}</BodyText>
      </View>
    </View>
  );
};

const SHADE = ['#00000000', '#000000b4', '#000000d0'] as const;
const SHADE_STOPS = [0, 0.17, 1] as const;

/** The space for the dots and the button below the texts. */
const FOOTER_HEIGHT = scaleModerate(148);

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'flex-end', paddingBottom: FOOTER_HEIGHT, overflow: 'hidden' },
  picture: { position: 'absolute', top: 0, width: '100%' },
  shade: { position: 'absolute', top: scaleModerate(-64), bottom: -FOOTER_HEIGHT, left: 0, right: 0 },
  heading: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2,
    marginBottom: scaleModerate(15),
    textAlign: 'center',
  },
  text: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1, textAlign: 'center' },
});
