import type { RootState } from '@/app/rootReducer';
import type { AppThunk } from '@/core/store/AppThunk';
import { isStrvSubAccount } from '@/core/userTypes';
import { getProfile } from '@/profile/loadProfile';
import { getGameFormats } from '@/sessions/setup/loadSetup';

/** Only soccer is played in several formats. */
export const selectAsksForFormat = ({ profile, userData }: RootState) =>
  profile.profileData?.isSoccer === true && !isStrvSubAccount(userData.userType);

export const selectHasMatchChoices = (state: RootState) =>
  state.profile.profileData !== null &&
  (!selectAsksForFormat(state) || state.sessionSetup.gameFormats.length > 0);

/** Loads the choices for a planned match's form, unless they are already loaded. */
export const getMatchChoices =
  (playerId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const hasProfile = getState().profile.profileData !== null || (await dispatch(getProfile(playerId)));
    return hasProfile && (!selectAsksForFormat(getState()) || dispatch(getGameFormats()));
  };
