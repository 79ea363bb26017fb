import { useEffectEvent } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Path } from 'react-native-svg';
import { keyFrames } from 'ui-components/animations/keyFrames';
import { useProgress } from 'ui-components/animations/useProgress';
import { Drawing } from 'ui-components/images/Drawing';
import appColors from '@/common/styles/appColors';
import { useOnMount } from '@/common/useOnMount';

export const ANIMATION_TYPES = { tick: 'Tick', complete: 'Complete' } as const;

type AnimationType = (typeof ANIMATION_TYPES)[keyof typeof ANIMATION_TYPES];

type ModAnimatorProps = {
  animationType: AnimationType;
  style?: StyleProp<ViewStyle>;
  /** Called once, when the animation has played. */
  onAnimationEnd?: () => void;
};

/** The key frames below are pairs of a time and a value. A time is a fraction of this duration. */
const DURATION_MS = 1800;
/** The diameter of the disc, in points. */
const DISC = 128;
const SPARKS = 14;

type PartProps = { progress: Animated.Value };

/** Spreads from under the disc and fades. `from` is the time at which it starts. */
const Ring = ({ progress, from }: PartProps & { from: number }) => (
  <Animated.View
    style={[
      styles.ring,
      {
        opacity: keyFrames(progress, [
          [from, 0],
          [from + 0.04, 0.7],
          [from + 0.4, 0],
        ]),
        transform: [
          {
            scale: keyFrames(progress, [
              [from, 0.7],
              [from + 0.4, 2],
            ]),
          },
        ],
      },
    ]}
  />
);

/**
 * The tick appears from left to right, as if it were being drawn. The outer view is a window that slides over it.
 * The inner view moves the opposite way, so that the tick itself stays in place.
 */
const Tick = ({ progress }: PartProps) => (
  <Animated.View
    style={[
      styles.window,
      {
        transform: [
          {
            translateX: keyFrames(progress, [
              [0.2, -DISC],
              [0.46, 0],
            ]),
          },
        ],
      },
    ]}
  >
    <Animated.View
      style={{
        transform: [
          {
            translateX: keyFrames(progress, [
              [0.2, DISC],
              [0.46, 0],
            ]),
          },
        ],
      }}
    >
      <Drawing viewBox="0 0 64 64" width={DISC} height={DISC} fill="none">
        <Path
          d="M19 33.5L28.5 43L46 23.5"
          stroke={appColors.PRIMARY_HALVORN_WHITE}
          strokeWidth={5}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Drawing>
    </Animated.View>
  </Animated.View>
);

const sparkColors = [
  appColors.PRIMARY_HALVORN_ORANGE,
  appColors.PRIMARY_HALVORN_WHITE,
  appColors.SEMANTIC_WARNING_YELLOW_LIGHT,
];

/** Flies outwards from under the disc and fades. The sparks are spread evenly around it. */
const Spark = ({ progress, index }: PartProps & { index: number }) => {
  const angle = (index / SPARKS) * 2 * Math.PI;
  const farthest = index % 2 ? 142 : 116;
  const outwards = (direction: number) =>
    keyFrames(progress, [
      [0.24, direction * 40],
      [0.7, direction * farthest],
    ]);
  return (
    <Animated.View
      style={[
        styles.spark,
        {
          backgroundColor: sparkColors[index % sparkColors.length],
          opacity: keyFrames(progress, [
            [0.24, 0],
            [0.28, 1],
            [0.55, 1],
            [0.8, 0],
          ]),
          transform: [
            { translateX: outwards(Math.sin(angle)) },
            { translateY: outwards(-Math.cos(angle)) },
            { rotate: `${angle}rad` },
          ],
        },
      ]}
    />
  );
};

const sparks = Array.from({ length: SPARKS }, (_, index) => index);

/** Plays the tick animation once; the type "Complete" adds sparks. */
export const ModAnimator = ({ animationType, style, onAnimationEnd }: ModAnimatorProps) => {
  const progress = useProgress({ durationMs: DURATION_MS, repeats: false });
  const reportEnd = useEffectEvent(() => onAnimationEnd?.());

  useOnMount(() => {
    // A timer reports the end, because screens wait for it even if the animation was interrupted.
    const end = setTimeout(() => reportEnd(), DURATION_MS);
    return () => clearTimeout(end);
  });

  const discScale = keyFrames(progress, [
    [0, 0],
    [0.17, 1.12],
    [0.26, 1],
  ]);
  return (
    <View style={[styles.container, style]} pointerEvents="none">
      <Ring progress={progress} from={0.14} />
      {animationType === ANIMATION_TYPES.complete && (
        <>
          <Ring progress={progress} from={0.3} />
          {sparks.map((index) => (
            <Spark key={index} progress={progress} index={index} />
          ))}
        </>
      )}
      <Animated.View style={[styles.disc, { transform: [{ scale: discScale }] }]}>
        <Tick progress={progress} />
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    overflow: 'hidden',
    backgroundColor: appColors.PRIMARY_HALVORN_ORANGE,
  },
  window: { width: DISC, height: DISC, overflow: 'hidden' },
  ring: {
    position: 'absolute',
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    borderWidth: 3,
    borderColor: appColors.PRIMARY_HALVORN_ORANGE,
  },
  spark: { position: 'absolute', width: 5, height: 14, borderRadius: 2.5 },
});
