import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { selectActiveTeam } from '@/teams/teamsSlice';
import { MissingPart } from './MissingPart';

/**
 * Says that the cards of the player's team failed to load. If the teams failed to load too, a squad's latest
 * day still shows that the player has one.
 */
export const MissingTeamTrend = () => {
  const team = useAppSelector(selectActiveTeam);
  const hasTrends = useAppSelector(({ teamTrends }) => teamTrends.trends !== null);
  const hasSquadDays = useAppSelector(({ home }) => home.latestSession.squadDayCards.length > 0);
  if (team) {
    return !hasTrends && <MissingPart part="teamTrends" title={team.teamName} />;
  }
  return hasSquadDays && <MissingPart part="teams" title={translate('homeScreen.Squad latest sessions')} />;
};
