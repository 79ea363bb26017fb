import { RECEIVED_DIGITAL_AGE_CONSENT } from '@/auth/signUp/registerSlice';
import { load } from '@/core/api/answers/load';
import { GET_DIGITAL_AGE_CONSENT, GET_PERSONAL_BEST, GET_PROFILE } from '@/core/api/endpoints';
import { getCachedAnswer } from '@/core/api/offlineCache';
import { parseData } from '@/core/data/parseData';
import type { AppThunk } from '@/core/store/AppThunk';
import { PersonalBests } from './PersonalBests';
import { DigitalAgeAnswer, ProfileAnswer } from './ProfileAnswer';
import { GET_PERSONAL_BEST_SUCCESS, PROFILE_RECEIVED } from './profileSlice';

/** The start of the loading id, which ends with the player's id. */
export const PERSONAL_BEST_LOADING_ID = 'PERSONAL_BEST_';

const showCachedProfile =
  (playerId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const cached = await getCachedAnswer(GET_PROFILE({ playerId }));
    const profile = cached && parseData(ProfileAnswer, cached.data);
    if (profile && !getState().profile.profileData) {
      dispatch(PROFILE_RECEIVED(profile));
    }
  };

/** Tabs and links depend on the profile, so the last one stored on the phone is used until the server answers. */
export const getProfile =
  (playerId: number): AppThunk<Promise<boolean>> =>
  (dispatch) => {
    dispatch(showCachedProfile(playerId));
    return dispatch(load(GET_PROFILE({ playerId }), ProfileAnswer, PROFILE_RECEIVED));
  };

export const getPersonalBests = (playerId: number) =>
  load(GET_PERSONAL_BEST({ playerId }), PersonalBests, GET_PERSONAL_BEST_SUCCESS, {
    loadingId: PERSONAL_BEST_LOADING_ID + playerId,
  });

/** Loads the age from which players in the user's country may agree to the use of their data. */
export const getDigitalAgeConsent = () =>
  load(GET_DIGITAL_AGE_CONSENT({ lat: 'null', lng: 'null' }), DigitalAgeAnswer, RECEIVED_DIGITAL_AGE_CONSENT);
