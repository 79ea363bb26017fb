import { Pressable, StyleSheet, View } from 'react-native';
import { Path } from 'react-native-svg';
import { Drawing } from 'ui-components/images/Drawing';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import { type PitchOnScreen, UprightOnPitch } from './OnPitch';

const ARROW = 'M24 4L42 24H32V44H16V24H6Z';
const SIZE = 52;

interface DirectionArrowProps extends PitchOnScreen {
  /** The name of the half to which the arrow belongs. It is orange, like the track of that half. */
  half: string;
  isUp: boolean;
  /** Whether to show the text that explains how to turn the arrow. */
  showsHint: boolean;
  onFlip: () => void;
}

/** The arrow that shows the direction of play. A tap turns it. */
export const DirectionArrow = ({ half, isUp, showsHint, onFlip, ...pitchOnScreen }: DirectionArrowProps) => {
  const hint = translate('sessionSetupPitchPositionerScreen.Tap arrow to change direction');
  return (
    <>
      {/* This button is for keyboards and screen readers. The view below it handles touches. */}
      <Pressable
        role="button"
        aria-label={`${half}: ${hint}`}
        onPress={onFlip}
        style={[styles.arrow, !isUp && styles.down]}
      >
        <Drawing viewBox="0 0 48 48" width={SIZE} height={SIZE}>
          <Path
            d={ARROW}
            fill={appColors.PRIMARY_HALVORN_ORANGE}
            stroke={appColors.PRIMARY_HALVORN_WHITE}
            strokeWidth={2.5}
            strokeLinejoin="round"
          />
        </Drawing>
      </Pressable>
      <UprightOnPitch {...pitchOnScreen}>
        <View style={styles.plate}>
          <BodyText style={styles.half}>{half}</BodyText>
          {showsHint && <BodyText style={styles.hint}>{hint}</BodyText>}
        </View>
      </UprightOnPitch>
    </>
  );
};

const styles = StyleSheet.create({
  arrow: {
    position: 'absolute',
    left: '50%',
    top: '50%',
    width: SIZE,
    height: SIZE,
    marginLeft: -SIZE / 2,
    marginTop: -SIZE / 2,
  },
  down: { transform: [{ rotate: '180deg' }] },
  plate: {
    marginTop: SIZE / 2 + 4,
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
