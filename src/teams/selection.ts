import { SELECT_SQUAD, UPDATE_PROFILE_SCREEN_MODE } from '@/core/api/endpoints';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { ACTIVE_SQUAD_CHANGED, UPDATE_TEAM_PROFILE_SELECTED } from './teamsSlice';

/** Shows a squad, or the whole team, at once; the server keeps the choice for the user's next phone. */
export const updateActiveSquad =
  (runvikTeamId: number, squadId: number): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    dispatch(ACTIVE_SQUAD_CHANGED({ runvikTeamId, squadId }));
    await api.put(SELECT_SQUAD({ runvikTeamId, squadId })).catch(logError);
  };

/** Switches the profile tab to the user's team, or back to their own profile. */
export const updateTeamProfileSelected =
  (isTeamShown: boolean): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    const isTeamSelected = isTeamShown ? 1 : 0;
    dispatch(UPDATE_TEAM_PROFILE_SELECTED(isTeamSelected));
    await api.put(UPDATE_PROFILE_SCREEN_MODE({ isTeamSelected })).catch(logError);
  };
