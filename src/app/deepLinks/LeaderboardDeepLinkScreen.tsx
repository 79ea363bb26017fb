import { PageScroll } from '@/common/screens/PageScroll';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { ProfileLeaderboardsSection } from '@/leaderboards/ProfileLeaderboardsSection';
import { DeepLinkFrame } from './DeepLinkFrame';

export const LeaderboardDeepLinkScreen = () => (
  <DeepLinkFrame
    name="LeaderboardDeepLinkScreen"
    headerText={translate('leaderboardsScreen.Leaderboard')}
    leftIcon="icon24PxArrowLeftBack"
    leftIconFunc={() => router.popTo('homeScreen')}
    isRightHidden
  >
    <PageScroll>
      <ProfileLeaderboardsSection />
    </PageScroll>
  </DeepLinkFrame>
);
