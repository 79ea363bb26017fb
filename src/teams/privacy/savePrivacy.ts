import { sendChange } from '@/core/api/changes/sendChange';
import { TEAM_PRIVACY, USER_PRIVACY } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { getTeams } from '@/teams/loadTeams';
import { TEAM_PRIVACY_UPDATED } from '@/teams/teamsSlice';

/** Sets whether the other players in the user's squads can see the user's figures. */
export const setUserPrivacy = (isPrivate: boolean) =>
  sendChange(
    (api) => api.patch(USER_PRIVACY, { isPrivate }),
    SET_USER_DATA({ isRunvikTeamPrivate: isPrivate }),
    { subject: 'profile' },
  );

const RELOAD_DELAY_MS = 1000;
let reload: ReturnType<typeof setTimeout> | undefined;

/** Sets whether the players of a team can see each other's figures. Resolves to true when that is saved. */
export const setTeamPrivacy =
  (runvikTeamId: number, isPrivate: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isSaved = await dispatch(
      sendChange(
        (api) => api.patch(TEAM_PRIVACY({ runvikTeamId }), { isPrivate }),
        TEAM_PRIVACY_UPDATED({ runvikTeamId, isPrivate }),
      ),
    );
    // The delay lets several quick taps on the switch reload the teams only once. A failed save reloads them too,
    // because the server may have made the change.
    clearTimeout(reload);
    reload = setTimeout(() => dispatch(getTeams()), RELOAD_DELAY_MS);
    return isSaved;
  };
