import { EmptyText } from '@/common/loading/EmptyText';
import { PageScroll } from '@/common/screens/PageScroll';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { selectShowsLeaderboards } from '@/leaderboards/leaderboardsSlice';
import { ProfileLeaderboardsSection } from '@/leaderboards/ProfileLeaderboardsSection';
import { DeepLinkFrame } from './DeepLinkFrame';

export const LeaderboardDeepLinkScreen = () => {
  // `ProfileLeaderboardsSection` draws nothing for a player who is hidden from other players.
  const isShown = useAppSelector(selectShowsLeaderboards);
  return (
    <DeepLinkFrame
      name="LeaderboardDeepLinkScreen"
      headerText={translate('leaderboardsScreen.Leaderboard')}
      leftIcon="icon24PxArrowLeftBack"
      leftIconFunc={() => router.popTo('homeScreen')}
      isRightHidden
    >
      <PageScroll>
        {isShown ? (
          <ProfileLeaderboardsSection />
        ) : (
          <EmptyText>{translate('common.No data is available')}</EmptyText>
        )}
      </PageScroll>
    </DeepLinkFrame>
  );
};
