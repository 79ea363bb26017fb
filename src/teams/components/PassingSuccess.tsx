import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { SceneKey } from '@/app/sceneTree';
import { ModSuccessBackground } from '@/common/cards/ModSuccessBackground';
import BodyText from '@/common/components/BodyText';
import TrackedScreen from '@/common/screens/TrackedScreen';
import { useHeldBackButton } from '@/common/screens/useHeldBackButton';
import { useUntilShown } from '@/common/screens/useUntilShown';
import confirmationStyles from '@/common/styles/confirmationStyles';

interface PassingSuccessProps {
  scene: SceneKey;
  title: string;
  text: string;
  onEnd: () => void;
}

/** Confirms something with an animation, and leads on by itself when that has ended. */
export const PassingSuccess = ({ scene, title, text, onEnd }: PassingSuccessProps) => {
  const untilShown = useUntilShown();
  useHeldBackButton();

  const leadOn = async () => {
    await untilShown();
    onEnd();
  };
  return (
    <TrackedScreen name={scene}>
      <ModSuccessBackground onAnimEnd={leadOn} testID={scene}>
        <BodyText style={confirmationStyles.title} isHeading>
          {title}
        </BodyText>
        <BodyText style={confirmationStyles.subText}>{text}</BodyText>
        <View style={styles.foot} />
      </ModSuccessBackground>
    </TrackedScreen>
  );
};

/** Lifts the text above the ball in the background picture. Other confirmations have a button in this place. */
const styles = StyleSheet.create({ foot: { height: scaleModerate(120) } });
