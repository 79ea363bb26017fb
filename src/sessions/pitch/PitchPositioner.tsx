import { useEffect, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, StyleSheet, View } from 'react-native';
import appColors from '@/common/styles/appColors';
import { translate } from '@/i18n/translate';
import { claimDrags, dragSurfaceStyle } from '@/platform/controls/dragging';
import { PitchGround } from '@/sessions/details/pitch/PitchGround';
import { PitchDrag } from '@/sessions/pitch/dragging/PitchDrag';
import { PitchHandles } from '@/sessions/pitch/dragging/PitchHandles';
import { type Size, toScreen } from '@/sessions/pitch/ground/camera';
import { DirectionArrow } from '@/sessions/pitch/ground/DirectionArrow';
import { OnPitch, StretchedOnPitch } from '@/sessions/pitch/ground/OnPitch';
import { TrackDrawing } from '@/sessions/pitch/ground/TrackDrawing';
import { useCamera } from '@/sessions/pitch/ground/useCamera';
import { extentOf } from '@/sessions/pitch/position/extentOf';
import type { Point } from '@/sessions/pitch/position/placement';
import type { PitchPositionResult } from '@/sessions/setup/sessionSetupSlice';

interface PitchPositionerProps {
  /** Where the player ran, by half. */
  parts: readonly (readonly Point[])[];
  pitch: PitchPositionResult;
  /** Called with the members of `pitch` that have changed. */
  onPlace: (placed: Partial<PitchPositionResult>) => void;
  /** The name of the half whose direction of play the player sets. Without it, the pitch has no arrow. */
  half?: string;
  sportId?: number;
}

/** A tap that is up to this many points away from the arrow's middle still turns the arrow. */
const ARROW_REACH = 36;

/** Points. In a smaller window the handles would overlap. */
const MIN_WINDOW_SIZE = 120;

interface PitchEditorProps extends PitchPositionerProps {
  size: Size;
}

const PitchEditor = ({ parts, pitch, onPlace, half, sportId, size }: PitchEditorProps) => {
  const [drag] = useState(() => new PitchDrag());
  const { camera, glideStyle } = useCamera((turn) => extentOf(parts.flat(), turn), pitch, size);
  // The hint disappears once the player has turned the arrow.
  const [hasFlipped, setHasFlipped] = useState(false);

  const surface = useRef<View>(null);
  useEffect(() => claimDrags(surface.current), []);

  const shown = { drag, resting: pitch, camera };

  const handleTouch = ({ nativeEvent }: GestureResponderEvent) =>
    drag.handleTouches(nativeEvent.touches, camera, pitch);
  const flip = () => {
    setHasFlipped(true);
    onPlace({ isDirectionPlayUp: pitch.isDirectionPlayUp === 1 ? 0 : 1 });
  };
  const handleRelease = () => {
    const { moved, tapped } = drag.end();
    if (moved) {
      onPlace(moved);
      return;
    }
    const arrow = toScreen(camera, pitch);
    if (half && tapped && Math.hypot(tapped.x - arrow.x, tapped.y - arrow.y) <= ARROW_REACH) {
      flip();
    }
  };

  return (
    <View
      ref={surface}
      style={[StyleSheet.absoluteFill, dragSurfaceStyle]}
      testID="pitchPositioner"
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={handleTouch}
      onResponderStart={handleTouch}
      onResponderMove={handleTouch}
      onResponderEnd={handleTouch}
      onResponderRelease={handleRelease}
      onResponderTerminate={handleRelease}
    >
      {/* For screen readers: placing the pitch needs eyes, but it already lies where the player ran. */}
      <View
        accessible
        role="img"
        accessibilityLabel={translate(
          'sessionSetupPitchPositionerScreen.The pitch already lies where you ran',
        )}
        style={styles.layer}
      />
      <Animated.View style={[styles.layer, glideStyle]}>
        <StretchedOnPitch {...shown}>
          <PitchGround sportId={sportId} />
          <View style={styles.edge} />
        </StretchedOnPitch>
        <TrackDrawing parts={parts} camera={camera} size={size} />
        <OnPitch {...shown}>
          <PitchHandles />
          {half && (
            <DirectionArrow
              {...shown}
              half={half}
              isUp={pitch.isDirectionPlayUp === 1}
              showsHint={!hasFlipped}
              onFlip={flip}
            />
          )}
        </OnPitch>
      </Animated.View>
    </View>
  );
};

/** The pitch below the player's track, to be moved, turned and sized until it lies where they played. */
export const PitchPositioner = (props: PitchPositionerProps) => {
  const [size, setSize] = useState<Size | null>(null);
  return (
    <View
      style={styles.surface}
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
    >
      {size && Math.min(size.width, size.height) > MIN_WINDOW_SIZE && (
        <PitchEditor key={`${size.width} ${size.height}`} {...props} size={size} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  surface: { flex: 1, overflow: 'hidden' },
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  edge: { ...StyleSheet.absoluteFill, borderWidth: 2, borderColor: appColors.PRIMARY_HALVORN_WHITE },
});
