import type { RootState } from '@/app/rootReducer';
import { load } from '@/core/api/answers/load';
import { GET_TEAM_TRENDS, TEAMS } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { TeamTrendsAnswer } from '@/teams/trends/TeamTrendsAnswer';
import { TEAM_TRENDS_RECEIVED } from '@/teams/trends/teamTrendsSlice';
import { sendPendingChoices } from './selection';
import { TeamsAnswer } from './TeamsAnswer';
import { TEAMS_RECEIVED } from './teamsSlice';

/** Loads the user's teams, then sends the choices that the server has not received yet. */
export const getTeams = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { playerId } = getState().userData;
  const hasArrived = await dispatch(
    load(TEAMS, TeamsAnswer, (answer) => TEAMS_RECEIVED({ ...answer, playerId })),
  );
  // Sent only after the load: a choice that is saved during the load would cause another request for the teams.
  dispatch(sendPendingChoices());
  return hasArrived;
};

/** Loads the teams to find out whether one of them, or a squad, was deleted on another phone. */
export const checkIfGoneOnServer =
  (selectIsGone: (state: RootState) => boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    await dispatch(getTeams());
    return selectIsGone(getState());
  };

/** Loads the trends of the squads in the user's teams. */
export const getTeamTrends = () => load(GET_TEAM_TRENDS, TeamTrendsAnswer, TEAM_TRENDS_RECEIVED);
