import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useRef, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { scaleByHeight } from 'ui-components/theme/scale';
import { opacityAnimation } from '@/common/styles/animations';
import { renderModImage, soccerPictures } from '@/common/styles/halvornOne/sportVisuals';
import legacyColors from '@/common/styles/legacyColors';
import { useOnMount } from '@/common/useOnMount';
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

/** The pictures take turns. The first one is random, or it would be the same after each start of the app. */
let soccerTurn = Math.floor(Math.random() * soccerPictures.length);

const nextSoccerPicture = () => {
  soccerTurn += 1;
  return soccerPictures[soccerTurn % soccerPictures.length];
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

  useOnMount(() => {
    opacityAnimation(opacity, 1, FADE_MS).start();
  });
  useOnMount(() => () => clearTimeout(endTimer.current));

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

/** The backdrop's colour with this opacity, as two hexadecimal digits. */
const navyBlue = (alpha: string) => `${legacyColors.darkNavyBlue}${alpha}` as const;

/** Darkens the picture behind the texts, since the lines of a goal or a net would make them hard to read. */
const SHADE = {
  colors: [navyBlue('00'), navyBlue('F2'), navyBlue('F2'), navyBlue('33')],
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
