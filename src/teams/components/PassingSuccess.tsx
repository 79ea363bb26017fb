import { useEffect } from 'react';
import type { SceneKey } from '@/app/sceneTree';
import { ModSuccessBackground } from '@/common/cards/ModSuccessBackground';
import BodyText from '@/common/components/BodyText';
import TrackedScreen from '@/common/screens/TrackedScreen';
import confirmationStyles from '@/common/styles/confirmationStyles';
import { onBackButton } from '@/platform/device/backButton';

interface PassingSuccessProps {
  scene: SceneKey;
  title: string;
  text: string;
  onEnd: () => void;
}

/** Confirms something with an animation, and leads on by itself when that has ended. */
export const PassingSuccess = ({ scene, title, text, onEnd }: PassingSuccessProps) => {
  useEffect(() => onBackButton(() => true), []);
  return (
    <TrackedScreen name={scene}>
      <ModSuccessBackground onAnimEnd={onEnd} testID={scene}>
        <BodyText style={confirmationStyles.title}>{title}</BodyText>
        <BodyText style={confirmationStyles.subText}>{text}</BodyText>
      </ModSuccessBackground>
    </TrackedScreen>
  );
};
