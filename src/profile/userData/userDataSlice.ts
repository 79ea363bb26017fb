import { createAction, createReducer } from '@reduxjs/toolkit';
import { UserTypes } from '@/core/userTypes';
import { TREVANI_EDITORIALS_RECEIVED } from '@/home/homeSlice';
import { SPORT_UPDATE_SUCCESS } from '@/profile/profileSlice';

/** Only the fields that it carries change. */
export const SET_USER_DATA = createAction<Partial<ActiveUserRecord>>('SET_USER_DATA');
export const SET_KINETAG_USER = createAction<boolean>('SET_KINETAG_USER');
export const UPDATE_IS_PROFILE_COMPLETE = createAction<boolean>('UPDATE_IS_PROFILE_COMPLETE');
export const UPDATE_EMAIL = createAction<string>('UPDATE_EMAIL');
export const CHANGE_LANGUAGE = createAction<string>('CHANGE_LANGUAGE');
/** Makes what is on screen show its texts in this language. */
export const UPDATE_FORCE_RENDER_LANG = createAction<string>('UPDATE_FORCE_RENDER_LANG');

/** The team whose coach invited the user. */
export interface TeamInfo {
  teamName?: string;
  coachFirstName?: string;
  coachLastName?: string;
}

/** The signed-in user; without a `userId` nobody is signed in. */
export interface ActiveUserRecord {
  userId: number | null;
  /** The account that owns the user's data. */
  dataOwnerUserID?: number;
  userType: number;
  /** -1 for a master account. */
  ownerID?: number;
  email: string | null;
  playerId: number | null;
  /** The name that is shown. */
  name: string | null;
  firstName: string | null;
  isCoach?: boolean;
  betaUserType?: unknown;
  /** The user may be asked for a store review. */
  userReviewEnable?: boolean;
  isRunvikKiosk?: boolean;
  isRunvikDebugEnabled?: boolean;
  isRunvikTeamPrivate: boolean;
  /** Owns a pod. */
  isKinetagUser?: boolean;
  runvikFlags?: unknown;
  hasHadDeviceConnected?: boolean;
  isDemo: boolean;
  isSocialSignIn: boolean;
  isMagicSignIn?: boolean;
  isProfileComplete: boolean;
  initialDefaultSportSet: boolean;
  teamInfo: TeamInfo | null;
  region?: string;
  pushNotificationRegion?: string;
  language: string | null;
  /** A coach of the live-session flow. */
  isLiveAppUser: boolean;
}

export interface UserDataState extends ActiveUserRecord {
  /** Every coaching editorial last received is one for first-time users. */
  isFTU: boolean | null;
  runvikDiscountCode: string | null;
  forceRenderLang: string | null;
}

const initialState: UserDataState = {
  userId: null,
  email: null,
  playerId: null,
  isFTU: null,
  runvikDiscountCode: null,
  isRunvikTeamPrivate: false,
  isDemo: false,
  isSocialSignIn: false,
  isProfileComplete: false,
  initialDefaultSportSet: false,
  userType: UserTypes.RUNVIK,
  teamInfo: null,
  firstName: null,
  name: null,
  language: null,
  forceRenderLang: null,
  isLiveAppUser: false,
};

export const userDataReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(SET_USER_DATA, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(SET_KINETAG_USER, (state, { payload }) => {
      state.isKinetagUser = payload;
    })
    .addCase(UPDATE_IS_PROFILE_COMPLETE, (state, { payload }) => {
      state.isProfileComplete = payload;
    })
    .addCase(SPORT_UPDATE_SUCCESS, (state) => {
      state.initialDefaultSportSet = true;
    })
    .addCase(UPDATE_EMAIL, (state, { payload }) => {
      state.email = payload;
    })
    .addCase(TREVANI_EDITORIALS_RECEIVED, (state, { payload }) => {
      state.isFTU = payload.every(({ isFTUCard }) => isFTUCard === '1');
    })
    .addCase(CHANGE_LANGUAGE, (state, { payload }) => {
      state.language = payload;
    })
    .addCase(UPDATE_FORCE_RENDER_LANG, (state, { payload }) => {
      state.forceRenderLang = payload;
    });
});
