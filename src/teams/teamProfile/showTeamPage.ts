import type { AppThunk } from '@/core/store/AppThunk';
import { getTeams } from '@/teams/loadTeams';
import { updateActiveSquad, updateTeamProfileSelected } from '@/teams/selection';
import { getPlayerOwnedTeam, WHOLE_TEAM } from '@/teams/squadsOfTeam';

/** Shows the team on the profile tab. Its owner sees the whole team, with new members and join requests. */
export const showTeamPage = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(updateTeamProfileSelected(true));
  if (!getState().teams.areTeamsComplete) {
    await dispatch(getTeams());
  }
  const team = getPlayerOwnedTeam(getState().teams.teams);
  if (team) {
    dispatch(updateActiveSquad(team.runvikTeamId, WHOLE_TEAM));
  }
};
