import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@/app/rootReducer';
import { UserTypes } from '@/core/userTypes';
import type { Editorial } from '@/training/editorials/Editorial';
import type { ActiveUserRecord } from './ActiveUserRecord';

/** Changes only the fields that the payload contains. */
export const SET_USER_DATA = createAction<Partial<ActiveUserRecord>>('SET_USER_DATA');
export const SET_KINETAG_USER = createAction<boolean>('SET_KINETAG_USER');
export const UPDATE_IS_PROFILE_COMPLETE = createAction<boolean>('UPDATE_IS_PROFILE_COMPLETE');
export const UPDATE_EMAIL = createAction<string>('UPDATE_EMAIL');
export const CHANGE_LANGUAGE = createAction<string>('CHANGE_LANGUAGE');
/** The player's sport has been chosen or changed. */
export const SPORT_UPDATE_SUCCESS = createAction('SPORT_UPDATE_SUCCESS');
/** The coaching messages that fit what the user has done so far. */
export const TREVANI_EDITORIALS_RECEIVED = createAction<Editorial[]>('TREVANI_EDITORIALS_RECEIVED');
/** Makes the open screens show their texts in this language. */
export const UPDATE_FORCE_RENDER_LANG = createAction<string>('UPDATE_FORCE_RENDER_LANG');

export interface UserDataState extends ActiveUserRecord {
  /** True if the coaching messages that arrived last are all for first-time users. */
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

/** Whether somebody else owns the account, such as the coach of a managed team. */
export const selectIsManaged = ({ userData }: Pick<RootState, 'userData'>) => (userData.ownerID ?? 0) > 0;

/** The profile's name comes first, since a changed name arrives there first. */
export const selectUserName = ({ profile, userData }: Pick<RootState, 'profile' | 'userData'>) =>
  profile.profileData?.displayName ?? userData.name ?? '';

/** The user's first name, for greetings. */
export const selectFirstName = (state: Pick<RootState, 'profile' | 'userData'>) => {
  const name = selectUserName(state);
  const firstName = state.userData.firstName ?? '';
  // The stored first name may consist of several words, but it is outdated once the profile has another name.
  const isUpToDate = `${name} `.startsWith(`${firstName} `);
  return isUpToDate ? firstName : name.split(' ')[0] || firstName;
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
