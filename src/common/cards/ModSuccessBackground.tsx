import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { scaleByHeight } from 'ui-components/theme/scale';
import { opacityAnimation } from '@/common/styles/animations';
import { renderModImage, soccerPictures } from '@/common/styles/halvornOne/sportVisuals';
import legacyColors from '@/common/styles/legacyColors';
import { isSoccerFromSportId } from '@/core/reference/sports';
import { useAppSelector } from '@/core/store/hooks';
import { ANIMATION_TYPES, ModAnimator } from './ModAnimator';

type ModSuccessBackgroundProps = {
  /** If this is missing or 0, the picture shows the user's own sport. */
  modSportId?: number;
  showCompleteAnim?: boolean;
  onAnimEnd?: () => void;
  /** The delay between the end of the animation and `onAnimEnd`, in milliseconds. */
  onAnimEndDelay?: number;
  testID?: string;
  children?: ReactNode;
};

const FADE_MS = 500;

let backdropCount = Math.floor(Math.random() * soccerPictures.length);

const nextSoccerPicture = () => {
  backdropCount += 1;
  return soccerPictures[backdropCount % soccerPictures.length];
};

/** The backdrop of the screens that confirm something, with the picture of the user's sport. */
export const ModSuccessBackground = ({
  modSportId,
  showCompleteAnim = false,
  onAnimEnd,
  onAnimEndDelay = 0,
  testID,
  children,
}: ModSuccessBackgroundProps) => {
  const ownSportId = useAppSelector(({ profile }) => profile.profileData?.sportID);
  const [soccerPicture] = useState(nextSoccerPicture);
  const [opacity] = useState(() => new Animated.Value(0));
  const endTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    opacityAnimation(opacity, 1, FADE_MS).start();
    return () => clearTimeout(endTimer.current);
  }, [opacity]);

  const scheduleAnimEnd = () => {
    if (onAnimEnd) endTimer.current = setTimeout(onAnimEnd, onAnimEndDelay);
  };

  const sportId = modSportId || ownSportId;
  return (
    <View style={styles.layer} testID={testID}>
      <Animated.View style={[styles.layer, styles.content, { opacity }]}>
        <Image
          source={isSoccerFromSportId(sportId) ? soccerPicture : renderModImage(sportId)}
          style={styles.picture}
          resizeMode="cover"
          fadeDuration={0}
          accessible={false}
        />
        <LinearGradient {...SHADE} style={styles.shade} />
        <ModAnimator
          animationType={showCompleteAnim ? ANIMATION_TYPES.complete : ANIMATION_TYPES.tick}
          style={styles.animator}
          onAnimationEnd={scheduleAnimEnd}
        />
        {children}
      </Animated.View>
    </View>
  );
};

const shade = (alpha: string) => `${legacyColors.darkNavyBlue}${alpha}` as const;

/** Darkens the picture behind the texts, since the lines of a goal or a net would make them hard to read. */
const SHADE = {
  colors: [shade('00'), shade('F2'), shade('F2'), shade('33')],
  locations: [0.35, 0.5, 0.68, 1],
} as const;

const cover = { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0 } as const;

const styles = StyleSheet.create({
  layer: { ...cover, backgroundColor: legacyColors.darkNavyBlue },
  content: { alignItems: 'center', justifyContent: 'center' },
  picture: {
    ...cover,
    width: '100%',
    height: '100%',
    opacity: 0.5,
    backgroundColor: legacyColors.darkNavyBlue,
  },
  shade: cover,
  animator: { width: scaleByHeight(300), height: scaleByHeight(300) },
});
