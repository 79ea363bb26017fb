import { StyleSheet, View } from 'react-native';
import { Path } from 'react-native-svg';
import { Drawing } from 'ui-components/images/Drawing';
import appColors from '@/common/styles/appColors';
import { ownLayerStyle } from '@/platform/controls/dragging';
import { type Point, rotatePoint } from '@/sessions/pitch/position/placement';
import type { Camera, Size } from './camera';

interface TrackDrawingProps {
  /** The places of each half, or of the training. The first part has a stronger colour. */
  parts: readonly (readonly Point[])[];
  camera: Camera;
  size: Size;
}

/** The number of places in each stroke. Crossing strokes make the track brighter where the player ran often. */
const STROKE_LENGTH = 60;

const text = ({ x, y }: Point) => `${x.toFixed(1)} ${y.toFixed(1)}`;

/** Draws a smooth curve: each place is the control point between the middles of its two neighbouring steps. */
const strokeThrough = (places: readonly Point[]) =>
  places
    .map((place, index) => {
      const next = places[index + 1] ?? place;
      const middle = text({ x: (place.x + next.x) / 2, y: (place.y + next.y) / 2 });
      return index === 0 ? `M${middle}` : `Q${text(place)} ${middle}`;
    })
    .join('');

/** The strokes of one part of the track, with a React key for each. */
const strokesOf = (places: readonly Point[], turn: number, isFirst: boolean) => {
  const upright = places.map((place) => rotatePoint(place, -turn));
  const count = Math.ceil(upright.length / STROKE_LENGTH);
  return Array.from({ length: count }, (_, stroke) => {
    const start = stroke * STROKE_LENGTH;
    // The next stroke begins halfway between its first two places, so this one goes on until there.
    const path = strokeThrough(upright.slice(start, start + STROKE_LENGTH + 2));
    return { key: `${isFirst} ${start}`, path, isFirst };
  });
};

/** Draws the player's track. This happens only once, since only the pitch below the track moves. */
export const TrackDrawing = ({ parts, camera, size }: TrackDrawingProps) => {
  const { turn, left, top, scale } = camera;
  const strokes = parts.flatMap((places, part) => strokesOf(places, turn, part === 0));
  return (
    <View style={[styles.layer, ownLayerStyle]}>
      <Drawing
        width={size.width}
        height={size.height}
        viewBox={`${left} ${top} ${size.width / scale} ${size.height / scale}`}
      >
        {strokes.map(({ key, path, isFirst }) => (
          <Path
            key={key}
            d={path}
            fill="none"
            stroke={isFirst ? appColors.PRIMARY_HALVORN_ORANGE : appColors.PRIMARY_HALVORN_WHITE}
            strokeOpacity={isFirst ? 0.45 : 0.2}
            strokeWidth={1.6 / scale}
            strokeLinejoin="round"
            strokeLinecap="round"
          />
        ))}
      </Drawing>
    </View>
  );
};

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
