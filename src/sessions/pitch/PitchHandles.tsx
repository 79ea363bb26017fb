import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import appColors from '@/common/styles/appColors';
import { ownLayerStyle } from '@/platform/controls/dragging';
import { type Camera, handlesOnScreen } from './camera';
import { centredAt } from './centredAt';
import type { PitchDrag } from './PitchDrag';
import type { Placement } from './placement';
import { useHeldPitch } from './useHeldPitch';

const SIGNS = {
  /** Out and in, from the upper left to the lower right. */
  size: 'M7 12V7H12M17 12V17H12M7.5 7.5L16.5 16.5',
  turn: 'M18 12A6 6 0 1 1 15.5 7.1M15.5 3.6V7.4H11.7',
} as const;

const SIZE = 34;

interface PitchHandlesProps {
  drag: PitchDrag;
  resting: Placement;
  camera: Camera;
}

/** Show where the pitch can be held. The surface below takes the touches, since it knows every finger. */
export const PitchHandles = ({ drag, resting, camera }: PitchHandlesProps) => {
  const pitch = useHeldPitch(drag, resting);
  const turn = pitch.turn - camera.turn;
  return handlesOnScreen(camera, pitch).map(({ kind, across, down, x, y }) => {
    const isMirrored = kind === 'size' && across !== down;
    return (
      <View
        key={`${across} ${down}`}
        style={[
          centredAt({ x, y }, SIZE, isMirrored ? turn + 90 : turn),
          styles.handle,
          kind === 'turn' && styles.turnHandle,
          ownLayerStyle,
        ]}
      >
        <Svg viewBox="0 0 24 24" width={SIZE - 8} height={SIZE - 8}>
          <Path
            d={SIGNS[kind]}
            fill="none"
            stroke={appColors.PRIMARY_HALVORN_BLACK}
            strokeWidth={2}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </Svg>
      </View>
    );
  });
};

const styles = StyleSheet.create({
  handle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: appColors.PRIMARY_HALVORN_WHITE,
  },
  turnHandle: { backgroundColor: appColors.PRIMARY_HALVORN_ORANGE },
});
