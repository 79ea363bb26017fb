import { useAppSelector } from '@/core/store/hooks';
import { LatestSessionCardContainer } from '@/home/cards/LatestSessionCardContainer';
import { PersonalPerformanceCardContainer } from '@/home/cards/PersonalPerformanceCard';
import { DemoWelcomeCarousel } from '@/home/welcome/DemoWelcomeCarousel';
import { UserWelcome } from '@/home/welcome/UserWelcome';
import { MyBenchmarksCard } from '@/leaderboards/benchmarks/MyBenchmarksCard';
import { ProfileLeaderboardsSection } from '@/leaderboards/ProfileLeaderboardsSection';
import { HomeCards } from './HomeCards';
import { HomeHeader } from './HomeHeader';
import { NextSession } from './NextSession';

/**
 * For who has played with a pod. The layouts of players with and without a team are one, so that the cards stay
 * when the teams arrive.
 */
export const PlayerHome = ({ isInTeam }: { isInTeam: boolean }) => {
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  return (
    <>
      <HomeHeader showsLogo={isDemo}>{!isDemo && <NextSession />}</HomeHeader>
      <HomeCards name={isInTeam ? 'teamUserHomeScreen' : 'soloUserHomeScreen'}>
        {/* The message of the day. */}
        {isInTeam ? <UserWelcome /> : isDemo && <DemoWelcomeCarousel />}
        {/* The academy's article. */}
        <LatestSessionCardContainer />
        {/* The training plans. */}
        <ProfileLeaderboardsSection accessibilityLabel="leaderboardCard" />
        {/* Without a team, the coaching messages. */}
        <PersonalPerformanceCardContainer />
        {/* The squads' latest sessions and their trend. */}
        <MyBenchmarksCard />
        {/* In a team, the coaching messages; then the product news. */}
      </HomeCards>
    </>
  );
};
