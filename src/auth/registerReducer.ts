import { createReducer } from '@reduxjs/toolkit';
import { RECEIVED_DIGITAL_AGE_CONSENT } from '../profile/actions';
import {
  logoutUserSuccess,
  REGISTER_LOADING_CHANGE,
  REGISTER_USER_FAILED,
  RESET_REGISTER_ERRORS,
  SET_REGISTER_PARAMS,
} from './actions';
import type { RegisterParams } from './RegisterParams';

export interface RegisterState {
  /** What the first sign-up screen gathered, for the password screen. */
  registerParams: RegisterParams | null;
  /** Years until an answer arrives, then the answer as it came. */
  digitalAgeConsent: unknown;
  showLoading: boolean;
  error: boolean;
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
    })
    .addCase(SET_REGISTER_PARAMS, (state, { payload }) => {
      state.registerParams = payload;
    })
    .addCase(REGISTER_USER_FAILED, (state) => {
      state.error = true;
    })
    .addCase(RECEIVED_DIGITAL_AGE_CONSENT, (state, { payload }) => {
      state.digitalAgeConsent = payload;
    })
    .addCase(REGISTER_LOADING_CHANGE, (state, { payload }) => {
      state.showLoading = payload;
    })
    .addCase(logoutUserSuccess, () => initialState);
});
