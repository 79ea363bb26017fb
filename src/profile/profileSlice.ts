import { createAction, createReducer } from '@reduxjs/toolkit';
import { RECEIVED_DIGITAL_AGE_CONSENT } from '@/auth/signUp/registerSlice';
import type { RequestFailure, ServerAnswer } from '@/core/api/answers/RequestFailure';
import { mainMetrics } from '@/core/reference/metrics';
import { isSoccerFromSportId } from '@/core/reference/sports';
import { WeightTypes } from '@/core/reference/weight';
import { LEADERBOARDS_PRIVACY_SUCCESS } from '@/leaderboards/leaderboardsSlice';
import type { PersonalBests } from './PersonalBests';
import type { ProfileAnswer } from './ProfileAnswer';

export const PROFILE_RECEIVED = createAction<ProfileAnswer>('PROFILE_RECEIVED');
/** Changes that the server has saved. They are shown until the whole profile is loaded again. */
export const PROFILE_SAVED = createAction<Partial<ProfileAnswer>>('PROFILE_SAVED');

export const GET_PERSONAL_BEST_SUCCESS = createAction<PersonalBests>('GET_PERSONAL_BEST_SUCCESS');

/** `avatarUri` is null when the player has no picture. */
export const AVATAR_UPDATE_IMAGE = createAction<{ avatarUri: string | null }>('AVATAR_UPDATE_IMAGE');
export const AVATAR_SAVE_SUCCESS = createAction<{ response: ServerAnswer }>('AVATAR_SAVE_SUCCESS');
/** Also dispatched when the avatar could not be removed. */
export const AVATAR_SAVE_FAILED = createAction<{ error: RequestFailure }>('AVATAR_SAVE_FAILED');
export const AVATAR_REMOVE_SUCCESS = createAction<{ response: ServerAnswer }>('AVATAR_REMOVE_SUCCESS');

export interface ProfileRecord extends ProfileAnswer {
  isSoccer: boolean;
  isImperialWeight: boolean;
}

export interface ProfileState {
  /** The age in years from which a player may agree to the use of their data. */
  digitalAgeConsent: number;
  profileData: ProfileRecord | null;
  /** Null for a player without a picture. */
  avatar: { uri: string } | null;
  personalBest: PersonalBests;
}

const initialState: ProfileState = {
  digitalAgeConsent: 13,
  profileData: null,
  avatar: null,
  personalBest: { metrics: mainMetrics.map(({ Key }) => ({ metric: Key, data: 0 })) },
};

const recordOf = (profile: ProfileAnswer): ProfileRecord => ({
  ...profile,
  isSoccer: isSoccerFromSportId(profile.sportID),
  isImperialWeight: profile.weightType === WeightTypes.pounds,
});

export const profileReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(PROFILE_RECEIVED, (state, { payload }) => {
      state.profileData = recordOf(payload);
    })
    .addCase(PROFILE_SAVED, (state, { payload }) => {
      if (state.profileData) {
        // A value that the player has not changed is undefined, and must not replace the saved one.
        const changed = Object.entries(payload).filter(([, value]) => value !== undefined);
        state.profileData = recordOf({ ...state.profileData, ...Object.fromEntries(changed) });
      }
    })
    .addCase(AVATAR_UPDATE_IMAGE, (state, { payload: { avatarUri } }) => {
      state.avatar = avatarUri ? { uri: avatarUri } : null;
    })
    .addCase(GET_PERSONAL_BEST_SUCCESS, (state, { payload }) => {
      state.personalBest = payload;
    })
    .addCase(RECEIVED_DIGITAL_AGE_CONSENT, (state, { payload }) => {
      state.digitalAgeConsent = payload.digitalAgeConsent;
    })
    .addCase(LEADERBOARDS_PRIVACY_SUCCESS, (state, { payload }) => {
      // If the profile is not loaded yet, it will arrive with the new value.
      if (state.profileData) {
        state.profileData.isPrivate = !payload.enabled;
      }
    });
});
