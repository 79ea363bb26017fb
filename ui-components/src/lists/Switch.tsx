import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from 'ui-components/buttons/Touchable';
import { touchSlop } from 'ui-components/buttons/touchSlop';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';

export type SwitchProps = {
  /** The value shown. The switch reports a tap but does not change this value itself. */
  value?: boolean;
  onValueChange?: (value: boolean) => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
};

/** In a browser tab in the background, the knob never arrives. The change is then reported after this time. */
const MAX_MOTION_MS = 1000;

const COLOUR_MS = 200;
const KNOB_SHIFT = 14;

const sideOf = (value: boolean) => (value ? 1 : 0);

export const Switch = ({
  value = false,
  onValueChange,
  disabled = false,
  style,
  accessibilityLabel,
  testID,
}: SwitchProps) => {
  const [knob] = useState(() => new Animated.Value(sideOf(value)));
  const [colour] = useState(() => new Animated.Value(sideOf(value)));
  /** The value to report once the knob has reached the other side, or null while the switch is not moving. */
  const [pendingValue, setPendingValue] = useState<boolean | null>(null);

  // This also runs after a report. If the parent component has not accepted the change, the knob goes back.
  useLayoutEffect(() => {
    if (pendingValue !== null) return;
    knob.setValue(sideOf(value));
    colour.setValue(sideOf(value));
  }, [value, pendingValue, knob, colour]);

  const report = useEffectEvent((changed: boolean) => {
    onValueChange?.(changed);
    setPendingValue(null);
  });

  useEffect(() => {
    if (pendingValue === null) return;
    let isReported = false;
    const reportOnce = () => {
      if (isReported) return;
      isReported = true;
      report(pendingValue);
    };
    const toValue = sideOf(pendingValue);
    const timer = setTimeout(reportOnce, MAX_MOTION_MS);
    Animated.parallel([
      Animated.spring(knob, { toValue, speed: 48, bounciness: 8, useNativeDriver: false }),
      Animated.timing(colour, { toValue, duration: COLOUR_MS, useNativeDriver: false }),
    ]).start(reportOnce);
    return () => {
      clearTimeout(timer);
      // If the screen closes while the knob is moving, the change must not get lost.
      reportOnce();
    };
  }, [pendingValue, knob, colour]);

  const toggle = () => {
    if (pendingValue === null) setPendingValue(!value);
  };

  const between = (off: string, on: string) =>
    colour.interpolate({ inputRange: [0, 1], outputRange: [off, on], extrapolate: 'clamp' });
  const translateX = knob.interpolate({ inputRange: [0, 1], outputRange: [-KNOB_SHIFT, KNOB_SHIFT] });

  return (
    <Touchable
      onPress={toggle}
      disabled={disabled}
      hitSlop={touchSlop(HEIGHT)}
      accessibilityRole="switch"
      aria-checked={value}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      style={disabled && styles.disabled}
    >
      <Animated.View
        style={[styles.track, { backgroundColor: between(GREYS_GREY_3, PRIMARY_HALVORN_ORANGE) }, style]}
      >
        <Animated.View
          style={[
            styles.knob,
            {
              backgroundColor: between(GREYS_GREY_2, ORANGE_TINT_ORANGE_TINT_1),
              transform: [{ translateX }],
            },
          ]}
        >
          <View style={styles.knobCentre} />
        </Animated.View>
      </Animated.View>
    </Touchable>
  );
};

const HEIGHT = scaleModerate(28);
const CENTRE = scaleModerate(23);
const {
  GREYS_GREY_2,
  GREYS_GREY_3,
  ORANGE_TINT_ORANGE_TINT_1,
  PRIMARY_HALVORN_ORANGE,
  PRIMARY_HALVORN_WHITE,
} = uiKitColors;

const styles = StyleSheet.create({
  disabled: {
    opacity: 0.5,
  },
  track: {
    alignItems: 'center',
    width: HEIGHT * 2,
    height: HEIGHT,
    borderRadius: HEIGHT,
  },
  knob: {
    alignItems: 'center',
    justifyContent: 'center',
    width: HEIGHT,
    height: HEIGHT,
    borderRadius: scaleModerate(14),
  },
  knobCentre: {
    width: CENTRE,
    height: CENTRE,
    borderRadius: CENTRE / 2,
    backgroundColor: PRIMARY_HALVORN_WHITE,
  },
});
