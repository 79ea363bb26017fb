import { sendChange } from '@/core/api/changes/sendChange';
import { TEAM_PRIVACY, USER_PRIVACY } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { getTeams } from '@/teams/loadTeams';
import { TEAM_PRIVACY_UPDATED } from '@/teams/teamsSlice';

/** Whether the other players of the user's squads see their figures. */
export const setUserPrivacy = (isPrivate: boolean) =>
  sendChange(
    (api) => api.patch(USER_PRIVACY, { isPrivate }),
    SET_USER_DATA({ isRunvikTeamPrivate: isPrivate }),
    { subject: 'profile' },
  );

const RELOAD_DELAY_MS = 1000;
let reload: ReturnType<typeof setTimeout> | undefined;

/** Whether the players of a team see each other's figures. Resolves to true when it is saved. */
export const setTeamPrivacy =
  (runvikTeamId: number, isPrivate: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isSaved = await dispatch(
      sendChange(
        (api) => api.patch(TEAM_PRIVACY({ runvikTeamId }), { isPrivate }),
        TEAM_PRIVACY_UPDATED({ runvikTeamId, isPrivate }),
      ),
    );
    // A switch that goes to and fro reloads the teams once. One that could not be saved may have been all the same.
    clearTimeout(reload);
    reload = setTimeout(() => dispatch(getTeams()), RELOAD_DELAY_MS);
    return isSaved;
  };
