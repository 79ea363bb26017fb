import { Animated, StyleSheet, View } from 'react-native';
import { Path } from 'react-native-svg';
import { Drawing } from 'ui-components/images/Drawing';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import { keyFrames } from './keyFrames';
import { useProgress } from './useProgress';

const DURATION_MS = 2400;
const SIZE = scaleModerate(132);
/** How far the strokes of the logo lean to the right, as a fraction of their height. */
const SLOPE = 0.2;

type StrokeProps = {
  path: string;
  color: string;
  progress: Animated.Value;
  /** When the stroke begins to move, as a fraction of the animation. */
  startsAt: number;
};

/** One stroke of the logo. It slides in along its own slope, rests, and slides out at the top. */
const Stroke = ({ path, color, progress, startsAt }: StrokeProps) => {
  const rise = [
    [startsAt, SIZE * 0.7],
    [startsAt + 0.22, 0],
    [startsAt + 0.6, 0],
    [startsAt + 0.78, -SIZE * 0.7],
  ] as const;
  const sideways = rise.map(([at, y]) => [at, -y * SLOPE] as const);
  const opacity = keyFrames(progress, [
    [startsAt, 0],
    [startsAt + 0.16, 1],
    [startsAt + 0.62, 1],
    [startsAt + 0.76, 0],
  ]);
  const transform = [
    { translateX: keyFrames(progress, sideways) },
    { translateY: keyFrames(progress, rise) },
  ];
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { opacity, transform }]}>
      <Drawing viewBox="0 0 64 64" width={SIZE} height={SIZE} fill="none">
        <Path d={path} stroke={color} strokeWidth={8.5} strokeLinecap="round" strokeLinejoin="round" />
      </Drawing>
    </Animated.View>
  );
};

/** The animated logo, which repeats and fills its parent. */
export const LogoAnimation = () => {
  const progress = useProgress({ durationMs: DURATION_MS });
  return (
    <View style={styles.container}>
      <View style={styles.logo}>
        <Stroke
          path="M15 51L22.5 13"
          color={uiKitColors.PRIMARY_HALVORN_WHITE}
          progress={progress}
          startsAt={0}
        />
        <Stroke
          path="M26 33L47 13L39.5 51"
          color={uiKitColors.PRIMARY_HALVORN_ORANGE}
          progress={progress}
          startsAt={0.12}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  container: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  logo: { width: SIZE, height: SIZE },
});
