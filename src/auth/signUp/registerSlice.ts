import { createAction, createReducer } from '@reduxjs/toolkit';
import type { DigitalAgeAnswer } from '@/profile/ProfileAnswer';
import type { RegisterParams } from './RegisterParams';

export const RESET_REGISTER_ERRORS = createAction('resetRegisterErrors');
export const SET_REGISTER_PARAMS = createAction<RegisterParams>('SET_REGISTER_PARAMS');
export const REGISTER_USER_SUCCESS = createAction('registerUserSuccess');
/** The payload is the reason, as in `LOGIN_USER_FAILED`. */
export const REGISTER_USER_FAILED = createAction<string | undefined>('registerUserFailed');
/** The profile's reducer handles this action too. */
export const RECEIVED_DIGITAL_AGE_CONSENT = createAction<DigitalAgeAnswer>('receivedDigitalAgeConsent');
export const REGISTER_LOADING_CHANGE = createAction<boolean>('REGISTER_LOADING_CHANGE');

export interface RegisterState {
  /** What the user entered on the first sign-up screen, for the password screen. */
  registerParams: RegisterParams | null;
  /** An age in years at first, later the server's whole answer. */
  digitalAgeConsent: unknown;
  showLoading: boolean;
  error: boolean;
  errorMessage?: string;
}

const initialState: RegisterState = {
  registerParams: null,
  digitalAgeConsent: 13,
  showLoading: false,
  error: false,
};

export const registerReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(RESET_REGISTER_ERRORS, (state) => {
      state.error = false;
      delete state.errorMessage;
    })
    .addCase(SET_REGISTER_PARAMS, (state, { payload }) => {
      state.registerParams = payload;
    })
    .addCase(REGISTER_USER_FAILED, (state, { payload }) => {
      state.error = true;
      state.errorMessage = payload;
    })
    .addCase(RECEIVED_DIGITAL_AGE_CONSENT, (state, { payload }) => {
      state.digitalAgeConsent = payload;
    })
    .addCase(REGISTER_LOADING_CHANGE, (state, { payload }) => {
      state.showLoading = payload;
    });
});
