import { useAppSelector } from '@/core/store/hooks';
import { ExploreBox } from '@/home/cards/ExploreBox';
import { GetStartedCardContainer } from '@/home/cards/GetStartedCard';
import { selectNeedsSport } from '@/home/homeLayout';
import { UserWelcome } from '@/home/welcome/UserWelcome';
import { MyBenchmarksCard } from '@/leaderboards/benchmarks/MyBenchmarksCard';
import { ProfileLeaderboardsSection } from '@/leaderboards/ProfileLeaderboardsSection';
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
          <GetStartedCardContainer accessibilityLabel="homeGetStarted" />
          <TrainingPlansHomeCard />
          <ProfileLeaderboardsSection accessibilityLabel="leaderboardCard" />
          <MyBenchmarksCard />
          <ExploreBox />
        </HomeCards>
      )}
    </>
  );
};
