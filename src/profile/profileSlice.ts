import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RequestFailure, ServerAnswer } from '@/core/api/RequestFailure';
import { isSoccerFromSportId } from '@/core/reference/sports';

/** Undefined when the server answered with no profile. */
export const PROFILE_RECEIVED = createAction<ProfileAnswer | undefined>('PROFILE_RECEIVED');
export const SPORT_UPDATE_SUCCESS = createAction('SPORT_UPDATE_SUCCESS');

export interface DigitalAgeAnswer {
  /** Years. */
  digitalAgeConsent: number;
}

/** Goes to the sign-up as well as to the profile. */
export const RECEIVED_DIGITAL_AGE_CONSENT = createAction<DigitalAgeAnswer>('receivedDigitalAgeConsent');

/** Null: the player has no picture. */
export const AVATAR_UPDATE_IMAGE = createAction<{ avatarUri: string | null }>('AVATAR_UPDATE_IMAGE');
export const AVATAR_SAVE_SUCCESS = createAction<{ response: ServerAnswer }>('AVATAR_SAVE_SUCCESS');
/** The removal reports its failure by the same name. */
export const AVATAR_SAVE_FAILED = createAction<{ error: RequestFailure }>('AVATAR_SAVE_FAILED');
export const AVATAR_REMOVE_SUCCESS = createAction<{ response: ServerAnswer }>('AVATAR_REMOVE_SUCCESS');

/** A player's profile as the server tells it. */
export interface ProfileAnswer {
  displayName?: string;
  email?: string;
  /** Years. */
  age?: number;
  position?: string;
  subPositionID?: number;
  sportID?: number;
  genderID?: number;
  /** Unix seconds. */
  dateOfBirth?: number;
  /** "Do MMMM YYYY". */
  dob?: string;
  /** Kilograms. */
  weight?: number;
  /** "1" for kilograms, "2" for pounds. */
  weightType?: string;
  /** Hidden from the leaderboards. */
  isPrivate?: boolean;
  sessionCount?: number;
  trainingCount?: number;
  gameCount?: number;
}

export interface ProfileRecord extends ProfileAnswer {
  isSoccer: boolean;
  isImperialWeight: boolean;
}

export interface ProfileState {
  /** The age in years from which a player may agree to the use of his data. */
  digitalAgeConsent: number;
  profileData: ProfileRecord | null;
  /** Null for a player without a picture. */
  avatar: { uri: string } | null;
}

const POUNDS = '2';

const initialState: ProfileState = { digitalAgeConsent: 13, profileData: null, avatar: null };

export const profileReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(PROFILE_RECEIVED, (state, { payload }) => {
      state.profileData = {
        ...payload,
        isSoccer: isSoccerFromSportId(payload?.sportID),
        isImperialWeight: payload?.weightType === POUNDS,
      };
    })
    .addCase(AVATAR_UPDATE_IMAGE, (state, { payload: { avatarUri } }) => {
      state.avatar = avatarUri ? { uri: avatarUri } : null;
    })
    .addCase(RECEIVED_DIGITAL_AGE_CONSENT, (state, { payload }) => {
      state.digitalAgeConsent = payload.digitalAgeConsent;
    });
});
