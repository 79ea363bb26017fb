import type { RootState } from '@/app/rootReducer';
import { GET_TEAM_TRENDS, TEAMS } from '@/core/api/endpoints';
import { load } from '@/core/api/load';
import type { AppThunk } from '@/core/store/AppThunk';
import { TeamTrendsAnswer } from '@/teams/trends/TeamTrendsAnswer';
import { TEAM_TRENDS_RECEIVED } from '@/teams/trends/teamTrendsSlice';
import { TeamsAnswer } from './TeamsAnswer';
import { TEAMS_RECEIVED } from './teamsSlice';

const choiceOf = ({ teams: { selectedTeamId, selectedSquadId, teamProfileSelected } }: RootState) => ({
  selectedTeamId: selectedTeamId ?? undefined,
  selectedSquadId: selectedSquadId ?? undefined,
  teamProfileSelected,
});

/** The user's teams. What they chose during the request outlives the choice that the server sent. */
export const getTeams = (): AppThunk<Promise<boolean>> => (dispatch, getState) => {
  const before = JSON.stringify(choiceOf(getState()));
  return dispatch(
    load(TEAMS, TeamsAnswer, (answer) => {
      const now = choiceOf(getState());
      return TEAMS_RECEIVED(JSON.stringify(now) === before ? answer : { ...answer, ...now });
    }),
  );
};

/** How the squads of the user's teams develop. */
export const getTeamTrends = () => load(GET_TEAM_TRENDS, TeamTrendsAnswer, TEAM_TRENDS_RECEIVED);
