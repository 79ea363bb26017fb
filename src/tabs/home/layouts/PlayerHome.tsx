import { useAppSelector } from '@/core/store/hooks';
import { MyBenchmarksCard } from '@/leaderboards/benchmarks/MyBenchmarksCard';
import { ProfileLeaderboardsSection } from '@/leaderboards/ProfileLeaderboardsSection';
import { CoachingMessages, ProductNews } from '@/tabs/home/cards/HomeEditorials';
import { LatestSessionCardContainer } from '@/tabs/home/cards/LatestSessionCardContainer';
import { MissingPlans } from '@/tabs/home/cards/MissingPlans';
import { MissingTeamTrend } from '@/tabs/home/cards/MissingTeamTrend';
import { PersonalPerformanceCardContainer } from '@/tabs/home/cards/PersonalPerformanceCard';
import { DemoWelcomeCarousel } from '@/tabs/home/welcome/DemoWelcomeCarousel';
import { UserWelcome } from '@/tabs/home/welcome/UserWelcome';
import { SquadLatestSessionsCard } from '@/teams/sessions/SquadLatestSessionsCard';
import { TeamTrendPanelContainer } from '@/teams/trends/TeamTrendPanelContainer';
import { HomeArticleCardContainer } from '@/training/contentHub/HomeArticleCard';
import { SessionPromptCardContainer } from '@/training/editorials/SessionPromptCard';
import { TrainingPlansHomeCard } from '@/training/plans/home/TrainingPlansHomeCard';
import { HomeCards } from './HomeCards';
import { HomeHeader } from './HomeHeader';

/**
 * The home screen of players with sessions. With and without a team the layout is the same, so that the cards
 * stay when the teams arrive.
 */
export const PlayerHome = ({ isInTeam }: { isInTeam: boolean }) => {
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  const isDemoWithoutTeam = isDemo && !isInTeam;
  return (
    <>
      <HomeHeader showsLogo={isDemo} />
      <HomeCards name={isInTeam ? 'teamUserHomeScreen' : 'soloUserHomeScreen'}>
        <SessionPromptCardContainer />
        {isInTeam && <UserWelcome />}
        {isDemoWithoutTeam ? <DemoWelcomeCarousel /> : <HomeArticleCardContainer />}
        <LatestSessionCardContainer />
        <TrainingPlansHomeCard />
        <MissingPlans />
        <ProfileLeaderboardsSection testID="leaderboardCard" />
        {!isInTeam && <CoachingMessages />}
        <PersonalPerformanceCardContainer />
        <SquadLatestSessionsCard />
        <TeamTrendPanelContainer />
        <MissingTeamTrend />
        <MyBenchmarksCard />
        {isInTeam && <CoachingMessages />}
        <ProductNews />
      </HomeCards>
    </>
  );
};
