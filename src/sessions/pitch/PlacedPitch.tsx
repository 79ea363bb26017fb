import { StyleSheet, View } from 'react-native';
import appColors from '@/common/styles/appColors';
import { ownLayerStyle } from '@/platform/controls/dragging';
import { PitchGround } from '@/sessions/details/pitch/PitchGround';
import { type Camera, toScreen } from './camera';
import type { PitchDrag } from './PitchDrag';
import type { Placement } from './placement';
import { useHeldPitch } from './useHeldPitch';

interface PlacedPitchProps {
  drag: PitchDrag;
  resting: Placement;
  camera: Camera;
  sportId?: number;
}

/** The pitch on the ground, with the lines of its sport. */
export const PlacedPitch = ({ drag, resting, camera, sportId }: PlacedPitchProps) => {
  const pitch = useHeldPitch(drag, resting);
  const middle = toScreen(camera, pitch);
  const [width, height] = [pitch.width * camera.scale, pitch.length * camera.scale];
  const place = {
    width,
    height,
    transform: [
      { translateX: middle.x - width / 2 },
      { translateY: middle.y - height / 2 },
      { rotate: `${pitch.turn - camera.turn}deg` },
    ],
  };
  return (
    <View style={[styles.pitch, ownLayerStyle, place]}>
      <PitchGround width={width} height={height} sportId={sportId} />
      <View style={styles.edge} />
    </View>
  );
};

const styles = StyleSheet.create({
  pitch: { position: 'absolute', left: 0, top: 0, pointerEvents: 'none' },
  edge: { ...StyleSheet.absoluteFill, borderWidth: 2, borderColor: appColors.PRIMARY_HALVORN_WHITE },
});
