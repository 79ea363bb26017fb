import { TEAM_PRIVACY, USER_PRIVACY } from '@/core/api/endpoints';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { SET_USER_DATA } from '@/profile/userData/userDataSlice';
import { getTeams } from '@/teams/loadTeams';
import { TEAM_PRIVACY_UPDATED } from '@/teams/teamsSlice';

/** Whether the other players of the user's squads see his figures. Resolves to true when it is saved. */
export const setUserPrivacy =
  (isPrivate: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    try {
      await api.patch(USER_PRIVACY, { isPrivate });
      dispatch(SET_USER_DATA({ isRunvikTeamPrivate: isPrivate }));
      return true;
    } catch (error) {
      logError(error);
      return false;
    }
  };

const RELOAD_DELAY_MS = 1000;
let reload: ReturnType<typeof setTimeout> | undefined;

/** Whether the players of a team see each other's figures. Resolves to true when it is saved. */
export const setTeamPrivacy =
  (runvikTeamId: number, isPrivate: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    try {
      await api.patch(TEAM_PRIVACY({ runvikTeamId }), { isPrivate });
    } catch (error) {
      logError(error);
      return false;
    }
    dispatch(TEAM_PRIVACY_UPDATED({ runvikTeamId, isPrivate }));
    // A switch that goes to and fro reloads the teams once.
    clearTimeout(reload);
    reload = setTimeout(() => dispatch(getTeams()), RELOAD_DELAY_MS);
    return true;
  };
