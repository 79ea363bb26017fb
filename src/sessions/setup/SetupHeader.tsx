import ScreenHeader from '@/common/components/ScreenHeader';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';

/** Back to the choice of sport and type. What was entered stays in the form. */
export const closeSessionSetup = (screen: string, isEditExisting: boolean) => {
  // Existing reports know the last step by a shorter name here.
  const reported = screen === screens.SessionSetupNextSessionScreen ? 'SessionSetupNextScreen' : screen;
  Analytics.trackEvent(screen, 'Close Setup Pressed', undefined, { screen: reported, isEditExisting });
  router.popTo('sessionSetupType');
};

export const useIsEditExisting = () =>
  useAppSelector(({ sessionSetup }) => sessionSetup.opening?.isEditExisting ?? false);

interface SetupHeaderProps {
  /** The step, by its name in analytics. */
  screen: string;
  title?: string;
  /** In place of the way back to the first step. */
  onBack?: () => void;
}

export const SetupHeader = ({ screen, title, onBack }: SetupHeaderProps) => {
  const isEditExisting = useIsEditExisting();
  const usualTitle = translate(isEditExisting ? 'sessionSetup.Edit Details' : 'sessionSetup.Session Sync');
  return (
    <ScreenHeader
      headerText={title ?? usualTitle}
      leftIcon="icon24PxArrowLeftBack"
      leftIconFunc={onBack ?? (() => closeSessionSetup(screen, isEditExisting))}
      leftAccessibilityLabel="sessionSetupBackButton"
      isRightHidden
    />
  );
};
