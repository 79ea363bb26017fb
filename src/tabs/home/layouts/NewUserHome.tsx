import { useAppSelector } from '@/core/store/hooks';
import { MyBenchmarksCard } from '@/leaderboards/benchmarks/MyBenchmarksCard';
import { ProfileLeaderboardsSection } from '@/leaderboards/ProfileLeaderboardsSection';
import { ExploreBox } from '@/tabs/home/cards/ExploreBox';
import { GetStartedCardContainer } from '@/tabs/home/cards/GetStartedCard';
import { MissingPlans } from '@/tabs/home/cards/MissingPlans';
import { selectNeedsSport } from '@/tabs/home/homeLayout';
import { UserWelcome } from '@/tabs/home/welcome/UserWelcome';
import { TrainingPlansHomeCard } from '@/training/plans/home/TrainingPlansHomeCard';
import { HomeCards } from './HomeCards';
import { HomeHeader } from './HomeHeader';

/** The home screen until the first session. Its cards depend on the sport, so that is chosen first. */
export const NewUserHome = () => {
  const needsSport = useAppSelector(selectNeedsSport);
  return (
    <>
      <HomeHeader showsLogo />
      {!needsSport && (
        <HomeCards name="newUserHomeScreen">
          <UserWelcome isNew />
          <GetStartedCardContainer testID="homeGetStarted" />
          <TrainingPlansHomeCard />
          <MissingPlans />
          <ProfileLeaderboardsSection testID="leaderboardCard" />
          <MyBenchmarksCard />
          <ExploreBox />
        </HomeCards>
      )}
    </>
  );
};
