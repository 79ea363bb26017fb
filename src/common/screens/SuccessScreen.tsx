import { useRef, useState } from 'react';
import { Animated } from 'react-native';
import type { SceneKey } from '@/app/sceneTree';
import ActionButton from '@/common/buttons/ActionButton';
import { ModSuccessBackground } from '@/common/cards/ModSuccessBackground';
import BodyText from '@/common/components/BodyText';
import { opacityAnimation } from '@/common/styles/animations';
import confirmationStyles from '@/common/styles/confirmationStyles';
import { translate } from '@/i18n/translate';
import TrackedScreen from './TrackedScreen';
import { useBlockedBackButton } from './useBlockedBackButton';
import { useUntilShown } from './useUntilShown';

interface SuccessScreenProps {
  /** Leave this out if the screen replaces a form in the same scene, whose visit was already reported. */
  scene?: SceneKey;
  title: string;
  text: string;
  /** The sport in the background picture. By default, it is the user's own. */
  modSportId?: number;
  onContinue: () => void;
  buttonTestID: string;
}

const FADE_MS = 300;

/**
 * Confirms a success with an animation. Only "Continue" leaves the screen, once the animation has ended, since the
 * back button would lead to the finished form below.
 */
export const SuccessScreen = ({
  scene,
  title,
  text,
  modSportId,
  onContinue,
  buttonTestID,
}: SuccessScreenProps) => {
  const [opacity] = useState(() => new Animated.Value(0));
  /** "Continue" can be tapped before it has appeared. The screen then leaves as soon as the animation has ended. */
  const progress = useRef({ hasEnded: false, isConfirmed: false, hasLeft: false });

  const untilShown = useUntilShown();
  useBlockedBackButton();

  const leaveWhenReady = async () => {
    const { hasEnded, isConfirmed, hasLeft } = progress.current;
    if (hasEnded && isConfirmed && !hasLeft) {
      progress.current.hasLeft = true;
      await untilShown();
      onContinue();
    }
  };
  const endAnimation = () => {
    progress.current.hasEnded = true;
    opacityAnimation(opacity, 1, FADE_MS).start();
    leaveWhenReady();
  };
  const confirm = () => {
    progress.current.isConfirmed = true;
    leaveWhenReady();
  };

  return (
    <TrackedScreen name={scene}>
      <ModSuccessBackground modSportId={modSportId} onAnimEnd={endAnimation} testID={scene}>
        <BodyText style={confirmationStyles.title} isHeading>
          {title}
        </BodyText>
        <BodyText style={confirmationStyles.subText}>{text}</BodyText>
        <Animated.View style={[confirmationStyles.buttonViewStyle, { opacity }]}>
          <ActionButton
            primary
            buttonStyle={confirmationStyles.lowerButtonStyle}
            buttonTestID={buttonTestID}
            onPress={confirm}
          >
            {translate('common.Continue').toUpperCase()}
          </ActionButton>
        </Animated.View>
      </ModSuccessBackground>
    </TrackedScreen>
  );
};
