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
const DIAMETER = 100;
const waves = [0, 1, 2];

/** The look of a wave that has passed this many stages. It begins as large as the icon, and fades out at the end. */
const scaleAt = (stage: number) => 1 + 0.6 * stage;
const opacityAt = (stage: number) => 0.6 * (1 - stage / waves.length);

type WaveProps = { progress: Animated.Value; stage: number };

/** Passes one stage. Each wave ends where the next one begins, so that the loop is seamless. */
const Wave = ({ progress, stage }: WaveProps) => {
  const passStage = (valueAt: (stage: number) => number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [valueAt(stage), valueAt(stage + 1)] });
  return (
    <Animated.View
      style={[styles.wave, { opacity: passStage(opacityAt), transform: [{ scale: passStage(scaleAt) }] }]}
    />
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
      {waves.map((stage) => (
        <Wave key={stage} progress={progress} stage={stage} />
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

const circle = { width: DIAMETER, height: DIAMETER, borderRadius: DIAMETER / 2 };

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
