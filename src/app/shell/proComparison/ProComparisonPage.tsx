import { useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, type View } from 'react-native';
import { showAlert } from '@/common/alerts/alertUtil';
import LogoVideoLoader from '@/common/components/LogoVideoLoader';
import ScreenHeader from '@/common/components/ScreenHeader';
import { LoadFailedView } from '@/common/loading/LoadFailedView';
import { useLoad } from '@/common/loading/useLoad';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { shareRef } from '@/common/sharing/shareRef';
import { useOnMount } from '@/common/useOnMount';
import Analytics from '@/core/analytics/Analytics';
import { events } from '@/core/analytics/events';
import { screens } from '@/core/analytics/screens';
import { useAppSelector } from '@/core/store/hooks';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';
import { loadSessionProComparison } from '@/sessions/details/loadSessionDetails';
import type { ProComparison } from '@/sessions/details/SessionSplits';
import { ComparisonPicture } from './ComparisonPicture';
import { LockedComparison } from './LockedComparison';
import { RatingThumbs } from './RatingThumbs';

interface ProComparisonPageProps {
  sessionId: number;
  /** False while the page slides away. */
  isOpen: boolean;
  onClose: () => void;
}

const SCREEN = screens.ProComparisonModal;

const isEmpty = (comparison: ProComparison) =>
  Object.values(comparison).every((value) => value === undefined);

/**
 * The comparison for this session. Undefined until it has loaded, since the store may still hold another session's.
 */
const useComparison = (sessionId: number) => {
  const load = useLoad(loadSessionProComparison, sessionId);
  const stored = useAppSelector(({ sessionDetails }) => sessionDetails.proComparison);
  const comparison =
    load.status === 'arrived' && stored?.sessionId === sessionId && !isEmpty(stored.data)
      ? stored.data
      : undefined;
  return { comparison, load, isMissing: load.status === 'arrived' && !comparison };
};

/** Whether a sample stands in for the comparison, which needs a pod. */
const useIsLocked = () =>
  useAppSelector(
    ({ userData, profile }) =>
      !userData.isKinetagUser &&
      !isStrvSubAccount(userData.userType) &&
      profile.profileData?.isSoccer !== false,
  );

export const ProComparisonPage = ({ sessionId, isOpen, onClose }: ProComparisonPageProps) => {
  const { comparison, load, isMissing } = useComparison(sessionId);
  const isLocked = useIsLocked();
  const playerName = useAppSelector(({ profile }) => profile.profileData?.displayName) ?? '';
  const picture = useRef<View>(null);

  useOnMount(() => {
    Analytics.trackScreenView(SCREEN);
    Analytics.trackEvent(SCREEN, events.proComparisonOpened);
  });

  const showMissingAlert = useEffectEvent(() => {
    if (isOpen) {
      showAlert(
        translate('error.An error occurred'),
        translate('proComparisonModal.Please re-save your session and try again'),
        onClose,
      );
    }
  });
  useEffect(() => {
    if (isMissing) showMissingAlert();
  }, [isMissing]);

  // The picture is shared without a message and a title. Its view doesn't scroll, so it needs no `isWhole`.
  const share = () => shareRef(picture.current, '', '', false, SCREEN);

  const renderContent = () => {
    if (load.status === 'failed') {
      return <LoadFailedView onRetry={load.tryAgain} isGone={load.isGone} />;
    }
    if (!comparison) {
      return <LogoVideoLoader />;
    }
    if (isLocked) {
      return <LockedComparison onLearnMorePress={onClose} />;
    }
    const { proDisplayName, proFirstName = '', proSurname = '' } = comparison;
    return (
      <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
        <ComparisonPicture
          ref={picture}
          player={{ name: playerName, heat: comparison.playerHeatMapData }}
          professional={{
            name: proDisplayName || `${proFirstName} ${proSurname}`.trim(),
            heat: comparison.proHeatMapData,
          }}
          text={comparison.body}
        />
        <RatingThumbs sessionId={sessionId} liked={comparison.liked} />
      </ScrollView>
    );
  };

  return (
    <SafeAreaScreen>
      <ScreenHeader
        headerText={translate('common.Details')}
        leftIcon="icon24PxArrowLeftBack"
        leftIconFunc={onClose}
        rightIcon="icon24PxShare"
        rightIconFunc={share}
        isRightHidden={!comparison || isLocked}
      />
      {renderContent()}
    </SafeAreaScreen>
  );
};
