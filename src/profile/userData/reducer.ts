import { createReducer } from '@reduxjs/toolkit';
import { logoutUserSuccess } from '../../auth/actions';
import { UserTypes } from '../../core/userTypes';
import { TREVANI_EDITORIALS_RECEIVED } from '../../home/actions';
import { SPORT_UPDATE_SUCCESS } from '../actions';
import {
  CHANGE_LANGUAGE,
  SET_KINETAG_USER,
  SET_USER_DATA,
  UPDATE_EMAIL,
  UPDATE_FORCE_RENDER_LANG,
  UPDATE_IS_PROFILE_COMPLETE,
} from './actions';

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
    })
    .addCase(logoutUserSuccess, () => initialState);
});
