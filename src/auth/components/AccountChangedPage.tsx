import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SceneKey } from '@/app/sceneTree';
import ActionButton from '@/common/buttons/ActionButton';
import { ModSuccessBackground } from '@/common/cards/ModSuccessBackground';
import BodyText from '@/common/components/BodyText';
import TrackedScreen from '@/common/screens/TrackedScreen';
import { useTrackedScreen } from '@/common/screens/useTrackedScreen';
import confirmationStyles from '@/common/styles/confirmationStyles';

interface AccountChangedPageProps {
  scene: SceneKey;
  /** The name in the analytics events of the button. */
  screen: string;
  title: string;
  text: string;
  buttonText: string;
  buttonTestID: string;
  onConfirm: () => void;
}

/** Confirms a new e-mail address or password. */
export const AccountChangedPage = ({
  scene,
  screen,
  title,
  text,
  buttonText,
  buttonTestID,
  onConfirm,
}: AccountChangedPageProps) => {
  const { trackRunvikEvent } = useTrackedScreen(screen);
  /** Further taps, while the page is closing, are ignored. */
  const isConfirmed = useRef(false);

  const confirm = () => {
    if (isConfirmed.current) return;
    isConfirmed.current = true;
    trackRunvikEvent('Confirm Button Pressed');
    onConfirm();
  };

  return (
    <TrackedScreen name={scene}>
      <ModSuccessBackground testID={scene}>
        <BodyText style={confirmationStyles.title} isHeading>
          {title}
        </BodyText>
        <BodyText style={confirmationStyles.subText}>{text}</BodyText>
        <View style={styles.button}>
          <ActionButton
            primary
            buttonStyle={confirmationStyles.mainButtonStyle}
            buttonTestID={buttonTestID}
            onPress={confirm}
          >
            {buttonText}
          </ActionButton>
        </View>
      </ModSuccessBackground>
    </TrackedScreen>
  );
};

const styles = StyleSheet.create({ button: { width: '90%' } });
