import { createReducer } from '@reduxjs/toolkit';
import {
  LOGIN_USER_FAILED,
  logoutUserSuccess,
  REQUEST_RESET_PASSWORD_FAILED,
  REQUEST_RESET_PASSWORD_SUCCESS,
  RESET_LOGIN_ERRORS,
  RESET_PASSWORD_STORED,
  SEND_MAGIC_SIGNIN_FAILED,
} from './actions';

/** What the server answers to a reset request; an accepted new password answers with none of it. */
export interface PendingReset {
  requestResetToken?: string;
  /** Unix seconds. */
  timestampExpired?: number;
  userServerEndpoint?: string;
}

export interface LoginState {
  /** The last sign-in failed. */
  error?: boolean;
  /** The server's words on it: one of the keys in serverErrors.ts or a text. */
  errorMessage?: string | null;
  resetPasswordError?: boolean;
  resetPasswordErrorMessage?: string | null;
  resetPasswordToken?: string | null;
  /** Unix seconds. */
  resetPasswordExpiry?: number | null;
  /** The server that holds the account whose password is being reset. */
  resetUserServerEndpoint?: string;
  sendMagicLinkError?: boolean;
}

const initialState: LoginState = {};

export const loginReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(RESET_LOGIN_ERRORS, ({ resetUserServerEndpoint }) => ({
      resetUserServerEndpoint,
      error: false,
      errorMessage: null,
      resetPasswordError: false,
      resetPasswordErrorMessage: null,
      resetPasswordToken: null,
      resetPasswordExpiry: null,
      sendMagicLinkError: false,
    }))
    .addCase(LOGIN_USER_FAILED, (state, { payload }) => {
      state.error = true;
      state.errorMessage = payload;
    })
    .addCase(REQUEST_RESET_PASSWORD_SUCCESS, (state, { payload }) => ({
      ...state,
      resetPasswordToken: payload.requestResetToken,
      resetPasswordExpiry: payload.timestampExpired,
      resetUserServerEndpoint: payload.userServerEndpoint,
      resetPasswordError: false,
      resetPasswordErrorMessage: null,
    }))
    .addCase(REQUEST_RESET_PASSWORD_FAILED, (state, { payload }) => {
      state.resetPasswordError = true;
      state.resetPasswordErrorMessage = payload;
    })
    .addCase(RESET_PASSWORD_STORED, (state, { payload }) => ({
      ...state,
      resetPasswordToken: payload.token,
      resetPasswordExpiry: payload.timestamp,
      resetUserServerEndpoint: payload.userServerEndpoint,
      resetPasswordError: false,
      resetPasswordErrorMessage: null,
    }))
    .addCase(SEND_MAGIC_SIGNIN_FAILED, (state) => {
      state.sendMagicLinkError = true;
    })
    .addCase(logoutUserSuccess, () => initialState);
});
