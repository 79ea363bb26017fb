import { useRef } from 'react';
import { ModSuccessBackground } from '@/common/cards/ModSuccessBackground';
import TrackedScreen from '@/common/screens/TrackedScreen';
import { useUntilShown } from '@/common/screens/useUntilShown';
import { router } from '@/core/router/router';

/** Confirms a new account with an animation, then opens the app. */
export const RegistrationSuccessScreen = ({ isCoach = false }: { isCoach?: boolean }) => {
  const hasLeft = useRef(false);
  const untilShown = useUntilShown();

  const confirmClicked = async () => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    await untilShown();
    router.open(isCoach ? 'profileScreen' : 'homeScreen');
    router.open('loadingLightbox');
  };

  return (
    <TrackedScreen name="registrationSuccessScreen">
      <ModSuccessBackground showCompleteAnim onAnimEnd={confirmClicked} />
    </TrackedScreen>
  );
};
