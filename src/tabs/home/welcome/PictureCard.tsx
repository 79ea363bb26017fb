import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, type TextStyle, View } from 'react-native';
import { scaleByHeight } from 'ui-components';
import TagInfo from '@/common/cards/TagInfo';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { HOME_CARD_MARGIN } from '@/common/styles/homeCardStyle';
import { useScreenSize } from '@/platform/screen/screenSize';

interface PictureCardProps {
  title: string;
  image: number | undefined;
  /** Stands below the picture. */
  description?: string;
  /** Shown only without a `description`. */
  tag?: string;
  titleStyle?: TextStyle;
}

/** The pictures have a phone's proportions: the height divided by the width. */
const PICTURE_RATIO = 1688 / 780;
/**
 * Where the centre of what a picture shows lies, as a share of its height. The card shows the part around it.
 */
const SUBJECT_CENTRE = 0.54;

/** A picture with a title on it. */
export const PictureCard = ({ title, image, description, tag, titleStyle }: PictureCardProps) => {
  const width = useScreenSize().width - 2 * HOME_CARD_MARGIN;
  const height = width * PICTURE_RATIO;
  const top = PICTURE_HEIGHT / 2 - height * SUBJECT_CENTRE;
  return (
    <View style={[styles.card, { width }]}>
      <View style={styles.picture}>
        {image !== undefined && (
          <Image
            source={image}
            style={[styles.image, { top, width, height }]}
            fadeDuration={0}
            accessible={false}
          />
        )}
        <LinearGradient colors={SHADE} style={StyleSheet.absoluteFill} />
        <BodyText style={[styles.title, titleStyle]} isHeading>
          {title}
        </BodyText>
        {tag && !description && <TagInfo text={tag} style={styles.tag} textStyle={styles.tagText} />}
      </View>
      {description && (
        <View style={styles.panel}>
          <BodyText>{description}</BodyText>
        </View>
      )}
    </View>
  );
};

const PICTURE_HEIGHT = scaleByHeight(204);
const SHADE = [`${appColors.PRIMARY_HALVORN_BLACK}00`, `${appColors.PRIMARY_HALVORN_BLACK}b0`] as const;

const styles = StyleSheet.create({
  card: { marginHorizontal: HOME_CARD_MARGIN, borderRadius: 10, overflow: 'hidden' },
  picture: { height: PICTURE_HEIGHT, justifyContent: 'flex-end', overflow: 'hidden' },
  image: { position: 'absolute' },
  title: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1,
    marginLeft: scaleByHeight(15),
    marginRight: scaleByHeight(20),
    marginBottom: scaleByHeight(15),
  },
  tag: {
    position: 'absolute',
    top: scaleByHeight(20),
    left: scaleByHeight(20),
    minWidth: scaleByHeight(90),
    backgroundColor: appColors.PRIMARY_HALVORN_WHITE,
  },
  tagText: { color: appColors.PRIMARY_HALVORN_BLACK },
  panel: {
    minHeight: scaleByHeight(96),
    justifyContent: 'center',
    padding: scaleByHeight(16),
    backgroundColor: appColors.HALVORN_GREY_1_292_F_33,
  },
});
