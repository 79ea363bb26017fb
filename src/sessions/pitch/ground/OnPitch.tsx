import { type ReactNode, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { ownLayerStyle } from '@/platform/controls/dragging';
import type { PitchDrag } from '@/sessions/pitch/dragging/PitchDrag';
import type { Placement } from '@/sessions/pitch/position/placement';
import { type Camera, toScreen } from './camera';

export interface PitchOnScreen {
  drag: PitchDrag;
  /** The pitch's place while it is not being dragged. */
  resting: Placement;
  camera: Camera;
}

interface OnPitchProps extends PitchOnScreen {
  children: ReactNode;
}

/** Returns the pitch's place, and renders again when a drag changes it. */
const useCurrentPitch = ({ drag, resting }: PitchOnScreen) =>
  useSyncExternalStore(drag.listen, drag.getPitch) ?? resting;

const pitchStyle = ({ x, y, turn, width, length }: Placement, camera: Camera) => {
  const middle = toScreen(camera, { x, y });
  const size = { width: width * camera.scale, height: length * camera.scale };
  const transform = [
    { translateX: middle.x - size.width / 2 },
    { translateY: middle.y - size.height / 2 },
    { rotate: `${turn - camera.turn}deg` },
  ];
  return { ...size, transform };
};

/** Moves its children with the pitch, without redrawing them. */
export const OnPitch = ({ children, ...pitchOnScreen }: OnPitchProps) => {
  const pitch = useCurrentPitch(pitchOnScreen);
  return (
    <View style={[styles.pitch, ownLayerStyle, pitchStyle(pitch, pitchOnScreen.camera)]}>{children}</View>
  );
};

/** Like `OnPitch`, but for drawings. They are stretched while the pitch is resized, and redrawn afterwards. */
export const StretchedOnPitch = ({ children, ...pitchOnScreen }: OnPitchProps) => {
  const pitch = useCurrentPitch(pitchOnScreen);
  const { resting, camera } = pitchOnScreen;
  // Keeps the size that the pitch had before the drag, since a new size would redraw the drawing.
  const { transform, ...size } = pitchStyle(
    { ...pitch, width: resting.width, length: resting.length },
    camera,
  );
  const stretch = [{ scaleX: pitch.width / resting.width }, { scaleY: pitch.length / resting.length }];
  return (
    <View style={[styles.pitch, ownLayerStyle, size, { transform: [...transform, ...stretch] }]}>
      {children}
    </View>
  );
};

/** Shows its children in the middle of the pitch and keeps them upright. */
export const UprightOnPitch = ({ children, ...pitchOnScreen }: OnPitchProps) => {
  const pitch = useCurrentPitch(pitchOnScreen);
  const transform = [{ rotate: `${pitchOnScreen.camera.turn - pitch.turn}deg` }];
  return <View style={[styles.middle, { transform }]}>{children}</View>;
};

/** The largest width in points of the children of `UprightOnPitch`. */
const MAX_WIDTH = 132;

const styles = StyleSheet.create({
  pitch: { position: 'absolute', left: 0, top: 0 },
  middle: {
    position: 'absolute',
    left: '50%',
    top: '50%',
    width: MAX_WIDTH,
    marginLeft: -MAX_WIDTH / 2,
    height: 0,
    alignItems: 'center',
  },
});
