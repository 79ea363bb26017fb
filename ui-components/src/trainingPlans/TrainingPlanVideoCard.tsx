import { useState } from 'react';
import { ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { Tag } from 'ui-components/cards/Tag';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import { textStyle } from 'ui-components/theme/typography';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { CardButton } from './CardButton';
import { IconLine } from './IconLine';
import { VideoPlayer, type VideoPlayerProps } from './VideoPlayer';

interface TrainingPlanVideoCardProps extends Omit<VideoPlayerProps, 'onShown'> {
  heading: string;
  /** The first two tags, the number of sets and the amount in each, are shown in the largest text. */
  tags: readonly string[];
  restDetails: string | null;
  summaryText: string;
  details: readonly string[];
  ctaText: string;
  ctaAction: () => void;
  /**
   * True in landscape. Only the video is then shown. If there is none to show, the texts stay next to its poster, since
   * the user may have turned the phone by accident.
   */
  isFullscreen: boolean;
}

const LARGE_TAGS = 2;

/** An exercise with its video. The texts are large enough to read while the phone lies on the ground. */
export const TrainingPlanVideoCard = ({
  heading,
  tags,
  restDetails,
  summaryText,
  details,
  ctaText,
  ctaAction,
  isFullscreen,
  ...video
}: TrainingPlanVideoCardProps) => {
  const [isVideoShown, setIsVideoShown] = useState(false);
  // Without an address, no video is loaded, and `isVideoShown` is still about the previous one.
  const showsOnlyVideo = isFullscreen && video.videoUrl !== undefined && isVideoShown;
  return (
    <View style={[styles.card, isFullscreen && styles.wideCard]}>
      <StatusBar hidden />
      <View style={isFullscreen ? styles.half : styles.video}>
        <VideoPlayer key={video.videoUrl} {...video} onShown={setIsVideoShown} />
      </View>
      {!showsOnlyVideo && (
        <View style={styles.half}>
          <ScrollView style={styles.texts} contentContainerStyle={styles.textsContent}>
            <HalvornText style={styles.heading} isHeading>
              {heading}
            </HalvornText>
            <View style={styles.tags}>
              {tags.map(
                (tag, index) =>
                  tag && (
                    <Tag
                      key={tag}
                      value={tag}
                      lines={index < LARGE_TAGS ? 3 : 1}
                      style={index < LARGE_TAGS && styles.largeTag}
                      textStyle={index < LARGE_TAGS && styles.largeText}
                    />
                  ),
              )}
            </View>
            {restDetails !== null && (
              <IconLine icon="stopwatch" textStyle={styles.rest}>
                {restDetails}
              </IconLine>
            )}
            {details.length > 0 && (
              <View style={styles.details}>
                <HalvornText style={uiKitTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4} isHeading>
                  {summaryText}
                </HalvornText>
                {details.map((detail) => (
                  <View key={detail} style={styles.detail}>
                    <HalvornText style={styles.detailText}>• </HalvornText>
                    <HalvornText style={[styles.detailText, styles.shrinking]}>{detail}</HalvornText>
                  </View>
                ))}
              </View>
            )}
          </ScrollView>
          <View style={styles.button}>
            <CardButton primary onPress={ctaAction}>
              {ctaText}
            </CardButton>
          </View>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: { flex: 1 },
  video: { width: '100%', aspectRatio: 16 / 9 },
  /** In landscape, the video and the texts are side by side. */
  wideCard: { flexDirection: 'row' },
  half: { flex: 1 },
  texts: { flex: 1 },
  textsContent: { gap: scaleModerate(12), padding: scaleModerate(20) },
  heading: { ...textStyle('MarkPro-Bold', 34, 40), color: uiKitColors.PRIMARY_HALVORN_WHITE },
  tags: { flexDirection: 'row', flexWrap: 'wrap', margin: -scaleModerate(4) },
  largeTag: {
    height: 'auto',
    paddingVertical: scaleModerate(4),
    paddingHorizontal: scaleModerate(14),
    borderRadius: scaleModerate(8),
    backgroundColor: uiKitColors.PRIMARY_HALVORN_WHITE,
  },
  largeText: { ...textStyle('MarkPro-Bold', 40, 48), color: uiKitColors.PRIMARY_HALVORN_BLACK },
  rest: textStyle('MarkPro-Bold', 22, 28),
  details: { gap: scaleModerate(6), marginTop: scaleModerate(8) },
  detail: { flexDirection: 'row' },
  detailText: { ...textStyle('MarkPro', 18, 25), color: uiKitColors.PRIMARY_HALVORN_WHITE },
  shrinking: { flexShrink: 1 },
  button: { paddingHorizontal: scaleModerate(20), paddingVertical: scaleModerate(12) },
});
