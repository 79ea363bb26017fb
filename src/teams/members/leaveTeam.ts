import { RESET_PLANNED_MATCH_DAYS } from '@/calendar/calendarSlice';
import { refreshCardsForSelectedDay } from '@/calendar/days';
import { getNextMatchDay } from '@/calendar/nextMatchDay';
import type { AppThunk } from '@/core/store/AppThunk';
import { ensureRemoved, RETRY_IF_UNANSWERED } from '@/teams/teamRequests';
import { selectIsTeamGone } from '@/teams/teamsSlice';
import { removePlayerFromTeam } from './moveMembers';

/** Takes the user out of a team, and the team's sessions out of their calendar. */
export const leaveTeam =
  (runvikTeamId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { playerId } = getState().userData;
    if (playerId === null) {
      return false;
    }
    const leave = removePlayerFromTeam(runvikTeamId, playerId, RETRY_IF_UNANSWERED);
    if (!(await dispatch(ensureRemoved(leave, selectIsTeamGone(runvikTeamId))))) {
      return false;
    }
    dispatch(refreshCardsForSelectedDay(playerId));
    dispatch(RESET_PLANNED_MATCH_DAYS());
    dispatch(getNextMatchDay(playerId));
    return true;
  };
