import { useRef } from 'react';
import { View } from 'react-native';
import { AppNewsService } from '@/attention/news/AppNewsService';
import { DemoOverlayView } from '@/auth/demo/DemoOverlayView';
import { useDemoOverlaySize } from '@/auth/demo/useDemoOverlaySize';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import ShareableView, { type ShareableViewHandle, shareView } from '@/common/sharing/ShareableView';
import sharedStyles from '@/common/styles/sharedStyles';
import { useOnMount } from '@/common/useOnMount';
import Analytics from '@/core/analytics/Analytics';
import type { SessionTypeFilter } from '@/core/reference/gameFormats';
import type { MetricKey } from '@/core/reference/metrics';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';
import { TrendLock } from '@/profile/trends/TrendLock';
import { Trends } from '@/profile/trends/Trends';

interface TrendScreenProps {
  /** Defaults to the signed-in user. */
  playerId?: number;
  selectedMetric?: MetricKey;
  sessionTypeFilter?: SessionTypeFilter;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    profileTrendScreen: TrendScreenProps | undefined;
    homeMetricsTrendScreen: TrendScreenProps | undefined;
    profileMetricsTrendScreen: TrendScreenProps | undefined;
  }
}

const SCREEN = 'TrendScreen';

/** The id of the app news that may appear after a visit to the trends. */
const TRENDS_NEWS_ID = 272;

/** Shows a player's trends, and shares them as a picture. */
export const TrendScreen = ({
  playerId: givenPlayerId,
  selectedMetric = 'distance',
  sessionTypeFilter,
}: TrendScreenProps) => {
  const dispatch = useAppDispatch();
  const userData = useAppSelector((state) => state.userData);
  const wholeScreen = useRef<ShareableViewHandle>(null);
  const { height: demoHeight } = useDemoOverlaySize();

  useOnMount(() => {
    Analytics.trackScreenView(SCREEN);
  });

  const playerId = givenPlayerId ?? userData.playerId ?? 0;
  const isOwn = playerId === userData.playerId;
  // A coach needs no pod to see how the players develop.
  const isLocked =
    isOwn && !userData.isDemo && !userData.isKinetagUser && !isStrvSubAccount(userData.userType);

  const share = () => {
    Analytics.trackEvent(SCREEN, 'Share Pressed');
    if (ensureOnline()) {
      shareView(wholeScreen.current, 'Trend');
    }
  };
  const leave = () => {
    Analytics.trackEvent(SCREEN, 'Back Button Pressed');
    dispatch(AppNewsService.checkForAppNews(TRENDS_NEWS_ID));
    router.pop();
  };

  return (
    <ShareableView ref={wholeScreen} style={sharedStyles.flex1}>
      <SafeAreaScreen testID="trendScreen">
        <ScreenHeader
          headerText={translate('trendScreen.Trends')}
          leftIcon="icon24PxArrowLeftBack"
          leftIconFunc={leave}
          rightIcon="icon24PxShare"
          rightIconFunc={share}
          rightAccessibilityLabel={translate('common.share')}
          isRightHidden={userData.isDemo}
        />
        <TrendLock isLocked={isLocked}>
          <Trends
            playerId={playerId}
            isOwn={isOwn}
            isLocked={isLocked}
            initialMetric={selectedMetric}
            wantedType={sessionTypeFilter}
          />
          <View style={{ height: demoHeight }} />
        </TrendLock>
        <DemoOverlayView />
      </SafeAreaScreen>
    </ShareableView>
  );
};
