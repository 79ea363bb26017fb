import { Animated, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from 'ui-components/images/Icon';
import uiKitColors from 'ui-components/theme/uiKitColors';
import { translate } from '@/i18n/translate';
import { useReducedMotion } from '@/platform/screen/reducedMotion';
import { useProgress } from './useProgress';

type BluetoothScanAnimationProps = {
  showAnimation: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

const DURATION_MS = 1100;
const CENTRE = 100;
const GROWTH = 0.6;
const waves = [0, 1, 2];

type WaveProps = { progress: Animated.Value; index: number };

/** Each wave ends where the next one begins, so that the loop is seamless. */
const Wave = ({ progress, index }: WaveProps) => {
  const interpolateFrom = (start: number, step: number) =>
    progress.interpolate({
      inputRange: [0, 1],
      outputRange: [start + index * step, start + (index + 1) * step],
    });
  const opacity = interpolateFrom(0.6, -0.6 / waves.length);
  return (
    <Animated.View style={[styles.wave, { opacity, transform: [{ scale: interpolateFrom(1, GROWTH) }] }]} />
  );
};

/** Waves around the Bluetooth icon. They move during a scan, which a tap on the icon starts. */
export const BluetoothScanAnimation = ({ showAnimation, onPress, style }: BluetoothScanAnimationProps) => {
  const prefersReducedMotion = useReducedMotion();
  const progress = useProgress({
    durationMs: DURATION_MS,
    isRunning: showAnimation && !prefersReducedMotion,
  });
  return (
    <View style={[styles.container, style]}>
      {waves.map((index) => (
        <Wave key={index} progress={progress} index={index} />
      ))}
      <Pressable
        style={styles.centre}
        onPress={onPress}
        disabled={showAnimation}
        role="button"
        accessibilityLabel={translate('liveStartScreen.devices-scan')}
      >
        <Icon name="bluetooth" size={44} />
      </Pressable>
    </View>
  );
};

const circle = { width: CENTRE, height: CENTRE, borderRadius: CENTRE / 2 };

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  wave: {
    ...circle,
    position: 'absolute',
    borderWidth: 1.5,
    borderColor: uiKitColors.PRIMARY_HALVORN_ORANGE,
    backgroundColor: `${uiKitColors.PRIMARY_HALVORN_ORANGE}1A`,
  },
  centre: {
    ...circle,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: uiKitColors.PRIMARY_HALVORN_ORANGE,
  },
});
