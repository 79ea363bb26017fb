import { createAction, createReducer } from '@reduxjs/toolkit';
import type { PendingReset, StoredResetToken } from '@/auth/passwordReset/ResetToken';

/** Also forgets the token of a pending password reset. */
export const RESET_LOGIN_ERRORS = createAction('resetLoginErrors');
/** The payload is the reason. `signInErrorText` turns it into a text for the user. */
export const LOGIN_USER_FAILED = createAction<string | undefined>('loginUserFailed');
/** The payload is the reason, as in `LOGIN_USER_FAILED`. */
export const SEND_MAGIC_SIGNIN_FAILED = createAction<string | undefined>('sendMagicSendInFailed');

export const REQUEST_RESET_PASSWORD_SUCCESS = createAction<PendingReset>('requestResetPasswordSuccess');
export const REQUEST_RESET_PASSWORD_FAILED = createAction<string | undefined>('resetPasswordError');
/** Setting a new password dispatches the same two actions as requesting the code for it. */
export const RESET_PASSWORD_SUCCESS = REQUEST_RESET_PASSWORD_SUCCESS;
export const RESET_PASSWORD_FAILED = REQUEST_RESET_PASSWORD_FAILED;
export const RESET_PASSWORD_STORED = createAction<StoredResetToken>('resetPasswordStored');

export interface LoginState {
  /** Whether the last sign-in failed. */
  error?: boolean;
  /** The reason: one of the keys in serverErrors.ts, or a text from the server. */
  errorMessage?: string | null;
  /** Whether the last request for a code, or the last new password, was not accepted. */
  resetPasswordError?: boolean;
  resetPasswordErrorMessage?: string | null;
  /** The token with which the server finds the pending reset. The user types only the mailed code. */
  resetPasswordToken?: string | null;
  /** When the code expires, in Unix seconds. */
  resetPasswordExpiry?: number | null;
  /** The server that holds the account whose password is being reset. */
  resetUserServerEndpoint?: string;
  /** Whether the last sign-in link could not be mailed. */
  sendMagicLinkError?: boolean;
  sendMagicLinkErrorMessage?: string;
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
    .addCase(SEND_MAGIC_SIGNIN_FAILED, (state, { payload }) => {
      state.sendMagicLinkError = true;
      state.sendMagicLinkErrorMessage = payload;
    });
});
