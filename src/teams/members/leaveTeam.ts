import { RESET_PLANNED_MATCH_DAYS } from '@/calendar/calendarSlice';
import { refreshCardsForSelectedDay } from '@/calendar/days';
import { getNextMatchDay } from '@/calendar/nextMatchDay';
import type { AppThunk } from '@/core/store/AppThunk';
import { getTeams } from '@/teams/loadTeams';
import { isPlayerInTeam } from '@/teams/squadsOfTeam';
import { removePlayerFromTeam } from './moveMembers';

/** The team's owner may have removed the user, or deleted the team, a moment earlier. */
const isOut =
  (runvikTeamId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    await dispatch(getTeams());
    const { teams, isWhole } = getState().teams;
    return isWhole && !isPlayerInTeam(runvikTeamId, teams);
  };

/** Takes the user out of a team, and the team's sessions out of their calendar. */
export const leaveTeam =
  (runvikTeamId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { playerId } = getState().userData;
    if (playerId === null) {
      return false;
    }
    const hasLeft = await dispatch(removePlayerFromTeam(runvikTeamId, playerId));
    if (!hasLeft && !(await dispatch(isOut(runvikTeamId)))) {
      return false;
    }
    dispatch(refreshCardsForSelectedDay(playerId));
    dispatch(RESET_PLANNED_MATCH_DAYS());
    dispatch(getNextMatchDay(playerId));
    return true;
  };
