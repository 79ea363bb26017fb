import { Animated, type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import { useProgress } from 'ui-components/animations/useProgress';
import { busyProps } from './busyProps';

const TURN_MS = 2500;

interface BusyIndicatorProps {
  containerStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}

/** The app's spinner. */
export const BusyIndicator = ({ containerStyle, iconStyle }: BusyIndicatorProps) => {
  const turn = useProgress({ durationMs: TURN_MS });
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <View {...busyProps()} style={[styles.container, containerStyle]}>
      <Animated.View style={{ transform: [{ rotate }] }}>
        <Icon name="loadingWhite" style={[styles.icon, iconStyle]} />
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center' },
  icon: { width: scaleModerate(18), height: scaleModerate(18) },
});
