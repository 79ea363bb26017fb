import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { Circle, Defs, RadialGradient, Stop } from 'react-native-svg';
import { useProgress } from 'ui-components/animations/useProgress';
import { Drawing } from 'ui-components/images/Drawing';
import { type PodLightingData, podLightOf } from '@/tabs/devices/picture/podLightOf';

/** Each light's colour, and the duration of a flash if it flashes. */
const LIGHTS = {
  connecting: { color: '#3d9bff', flashMs: 500 },
  dataTransfer: { color: '#3d9bff', flashMs: 1200 },
  recording: { color: '#39d353', flashMs: 2000 },
  charging: { color: '#ff9d1e', flashMs: 2000 },
  fullBattery: { color: '#39d353', flashMs: null },
  lowBattery: { color: '#ff3b30', flashMs: null },
} as const;

interface TrackerLightIndicatorProps {
  podLightingData: PodLightingData;
  style?: StyleProp<ViewStyle>;
}

/** Shows the same light as the pod itself. */
export const TrackerLightIndicator = ({ podLightingData, style }: TrackerLightIndicatorProps) => {
  const light = podLightOf(podLightingData);
  const { color, flashMs } = light ? LIGHTS[light] : { color: undefined, flashMs: null };
  const flash = useProgress({ durationMs: flashMs ?? 0, isRunning: flashMs !== null });
  if (!light) {
    return null;
  }
  const opacity =
    flashMs === null ? 1 : flash.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0.15, 1, 0.15] });
  return (
    <Animated.View style={[style, { opacity }]} testID={`podLight-${light}`}>
      <Drawing viewBox="0 0 40 40" width="100%" height="100%">
        <Defs>
          <RadialGradient id={light} cx="50%" cy="50%" r="50%">
            <Stop offset="0" stopColor="#ffffff" />
            <Stop offset="0.25" stopColor={color} />
            <Stop offset="1" stopColor={color} stopOpacity={0} />
          </RadialGradient>
        </Defs>
        <Circle cx={20} cy={20} r={20} fill={`url(#${light})`} />
      </Drawing>
    </Animated.View>
  );
};
