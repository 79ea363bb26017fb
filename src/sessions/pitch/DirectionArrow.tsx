import { Pressable, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import { ownLayerStyle } from '@/platform/controls/dragging';
import type { PitchPositionResult } from '@/sessions/setup/sessionSetupSlice';
import { type Camera, toScreen } from './camera';
import { centredAt } from './centredAt';
import type { PitchDrag } from './PitchDrag';
import { useHeldPitch } from './useHeldPitch';

const ARROW = 'M24 4L42 24H32V44H16V24H6Z';
const SIZE = 52;
const LABEL_WIDTH = 132;

interface DirectionArrowProps {
  drag: PitchDrag;
  resting: PitchPositionResult;
  camera: Camera;
  /** Its name, in the colour of its track. */
  half: string;
  /** Says how to turn it. */
  showsHint: boolean;
  onFlip: () => void;
}

/** Which way the player's team attacked. */
export const DirectionArrow = ({ drag, resting, camera, half, showsHint, onFlip }: DirectionArrowProps) => {
  const pitch = useHeldPitch(drag, resting);
  const { x, y } = toScreen(camera, pitch);
  const turn = pitch.turn - camera.turn + (resting.isDirectionPlayUp === 1 ? 0 : 180);
  const hint = translate('sessionSetupPitchPositionerScreen.Tap arrow to change direction');
  return (
    <>
      {/* Fingers tap on the surface below; keys and screen readers press this. */}
      <Pressable
        role="button"
        aria-label={`${half}: ${hint}`}
        onPress={onFlip}
        style={[centredAt({ x, y }, SIZE, turn), ownLayerStyle]}
      >
        <Svg viewBox="0 0 48 48" width={SIZE} height={SIZE}>
          <Path
            d={ARROW}
            fill={appColors.PRIMARY_HALVORN_ORANGE}
            stroke={appColors.PRIMARY_HALVORN_WHITE}
            strokeWidth={2.5}
            strokeLinejoin="round"
          />
        </Svg>
      </Pressable>
      <View
        style={[
          styles.label,
          ownLayerStyle,
          { transform: [{ translateX: x - LABEL_WIDTH / 2 }, { translateY: y + SIZE / 2 + 4 }] },
        ]}
      >
        <View style={styles.plate}>
          <BodyText style={styles.half}>{half}</BodyText>
          {showsHint && <BodyText style={styles.hint}>{hint}</BodyText>}
        </View>
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  label: { position: 'absolute', left: 0, top: 0, width: LABEL_WIDTH, alignItems: 'center' },
  plate: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 8,
    backgroundColor: appColors.PRIMARY_HALVORN_BLACK,
  },
  half: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
    color: appColors.PRIMARY_HALVORN_ORANGE,
    textAlign: 'center',
  },
  hint: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, textAlign: 'center' },
});
