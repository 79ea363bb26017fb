import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { SceneKey } from '@/app/sceneTree';
import { ModSuccessBackground } from '@/common/cards/ModSuccessBackground';
import BodyText from '@/common/components/BodyText';
import TrackedScreen from '@/common/screens/TrackedScreen';
import { useBlockedBackButton } from '@/common/screens/useBlockedBackButton';
import { useUntilShown } from '@/common/screens/useUntilShown';
import confirmationStyles from '@/common/styles/confirmationStyles';

interface AutoClosingSuccessProps {
  scene: SceneKey;
  title: string;
  text: string;
  onEnd: () => void;
}

/** A success screen that closes by itself when its animation has ended. */
export const AutoClosingSuccess = ({ scene, title, text, onEnd }: AutoClosingSuccessProps) => {
  const untilShown = useUntilShown();
  useBlockedBackButton();

  const finish = async () => {
    // Otherwise it would close a screen that a link has opened over this one.
    await untilShown();
    onEnd();
  };
  return (
    <TrackedScreen name={scene}>
      <ModSuccessBackground onAnimEnd={finish} testID={scene}>
        <BodyText style={confirmationStyles.title} isHeading>
          {title}
        </BodyText>
        <BodyText style={confirmationStyles.subText}>{text}</BodyText>
        <View style={styles.footer} />
      </ModSuccessBackground>
    </TrackedScreen>
  );
};

/** Lifts the text above the ball in the background picture. Other confirmations have a button in this place. */
const styles = StyleSheet.create({ footer: { height: scaleModerate(120) } });
