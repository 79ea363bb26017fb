import ScreenHeader from '@/common/components/ScreenHeader';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';

/** Goes back to the first step. The form keeps its entries. */
export const closeSessionSetup = (screen: string, isEditExisting: boolean) => {
  // The analytics reports expect a shorter name for the last step in this event.
  const reported = screen === screens.SessionSetupNextSessionScreen ? 'SessionSetupNextScreen' : screen;
  Analytics.trackEvent(screen, 'Close Setup Pressed', undefined, { screen: reported, isEditExisting });
  router.popTo('sessionSetupType');
};

export const useIsEditExisting = () =>
  useAppSelector(({ sessionSetup }) => sessionSetup.setupProps?.isEditExisting ?? false);

interface SetupHeaderProps {
  /** The name of the step in analytics. */
  screen: string;
  title?: string;
  /** Called instead of going back to the first step. */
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
