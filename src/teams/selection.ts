import { isRefused } from '@/core/api/answers/RequestFailure';
import { SELECT_SQUAD, UPDATE_PROFILE_SCREEN_MODE } from '@/core/api/endpoints';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { ACTIVE_SQUAD_CHANGED, CHOICE_TOLD, UPDATE_TEAM_PROFILE_SELECTED } from './teamsSlice';

/** Saves a choice on the server, for the user's next phone. A choice that the server refuses is not sent again. */
const sendChoice =
  (path: string): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    try {
      // A failed request is not repeated here, because `sendPendingChoices` sends the choice again later.
      await api.put(path, undefined, { retryPolicy: 'fail' });
    } catch (error) {
      logError(error);
      if (!isRefused(error)) {
        // The server may not have received the choice, so it stays in `unsentChoices`.
        return;
      }
    }
    dispatch(CHOICE_TOLD(path));
  };

/** Sends the user's choices that the server has not received yet. */
export const sendPendingChoices = (): AppThunk => (dispatch, getState) => {
  for (const path of Object.values(getState().teams.unsentChoices)) {
    dispatch(sendChoice(path));
  }
};

/** Shows a squad or the whole team, without waiting for the server to save the choice. */
export const updateActiveSquad =
  (runvikTeamId: number, squadId: number): AppThunk<Promise<void>> =>
  (dispatch) => {
    dispatch(ACTIVE_SQUAD_CHANGED({ runvikTeamId, squadId }));
    return dispatch(sendChoice(SELECT_SQUAD({ runvikTeamId, squadId })));
  };

/** Switches the profile tab to the user's team, or back to their own profile. */
export const updateTeamProfileSelected =
  (isTeamShown: boolean): AppThunk<Promise<void>> =>
  (dispatch) => {
    // The server calls this number `teamProfileSelected`, and so does the state.
    const isTeamSelected = isTeamShown ? 1 : 0;
    dispatch(UPDATE_TEAM_PROFILE_SELECTED(isTeamSelected));
    return dispatch(sendChoice(UPDATE_PROFILE_SCREEN_MODE({ isTeamSelected })));
  };
