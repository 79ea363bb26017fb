import { useEffect, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, StyleSheet, View } from 'react-native';
import appColors from '@/common/styles/appColors';
import { translate } from '@/i18n/translate';
import { dragSurfaceStyle, preventPageScroll } from '@/platform/controls/dragging';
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
  /** The places where the player ran, for each half or for the training. */
  parts: readonly (readonly Point[])[];
  pitch: PitchPositionResult;
  /** Called with the properties of `pitch` that have changed. */
  onPlace: (placed: Partial<PitchPositionResult>) => void;
  /** The name of the half for which the player sets the direction of play. Without it, the pitch has no arrow. */
  half?: string;
  sportId?: number;
}

/** A tap up to this many points from the arrow's middle still turns the arrow. */
const ARROW_REACH = 36;

/** In a view whose width or height is this many points or fewer, the pitch's handles would overlap. */
const MIN_SURFACE_SIZE = 120;

interface PitchEditorProps extends PitchPositionerProps {
  size: Size;
}

const PitchEditor = ({ parts, pitch, onPlace, half, sportId, size }: PitchEditorProps) => {
  const [drag] = useState(() => new PitchDrag());
  const { camera, glideStyle } = useCamera((turn) => extentOf(parts.flat(), turn), pitch, size);
  // The hint disappears once the player has turned the arrow.
  const [hasFlipped, setHasFlipped] = useState(false);

  const surface = useRef<View>(null);
  useEffect(() => preventPageScroll(surface.current), []);

  const pitchOnScreen = { drag, resting: pitch, camera };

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
    // This view receives all touches, so the arrow's own button doesn't notice a tap on it.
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
      {/* Placing the pitch needs sight, so screen readers say that the pitch already lies where the player ran. */}
      <View
        accessible
        role="img"
        accessibilityLabel={translate(
          'sessionSetupPitchPositionerScreen.The pitch already lies where you ran',
        )}
        style={styles.layer}
      />
      <Animated.View style={[styles.layer, glideStyle]}>
        <StretchedOnPitch {...pitchOnScreen}>
          <PitchGround sportId={sportId} />
          <View style={styles.edge} />
        </StretchedOnPitch>
        <TrackDrawing parts={parts} camera={camera} size={size} />
        <OnPitch {...pitchOnScreen}>
          <PitchHandles />
          {half && (
            <DirectionArrow
              {...pitchOnScreen}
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

/** Shows the pitch below the player's track. The player can move, turn and resize it until it fits. */
export const PitchPositioner = (props: PitchPositionerProps) => {
  const [size, setSize] = useState<Size | null>(null);
  return (
    <View
      style={styles.surface}
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
    >
      {size && Math.min(size.width, size.height) > MIN_SURFACE_SIZE && (
        // The key starts the editor again if the view gets another size, so that it fits the pitch into the new size.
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
