import { createAction, createReducer } from '@reduxjs/toolkit';
import { type AppThunk, withoutSession } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';

/** A diagnostic message. It is shown over every screen if the user has switched these messages on. */
export interface ErrorEntry {
  key: number;
  errorText: string;
}

export interface ErrorState {
  errors: ErrorEntry[];
  enabled: boolean;
}

const LIFETIME_MS = 5000;

const ADD_ERROR = createAction<ErrorEntry>('ADD_ERROR');
const REMOVE_ERROR = createAction<ErrorEntry>('REMOVE_ERROR');
const SET_ERRORS_ENABLED = createAction<{ enabled: boolean }>('SET_ERRORS_ENABLED');

const initialState: ErrorState = { errors: [], enabled: false };

export const errorReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(ADD_ERROR, (state, { payload }) => {
      state.errors.push(payload);
    })
    .addCase(REMOVE_ERROR, (state, { payload }) => {
      const index = state.errors.findIndex(({ key }) => key === payload.key);
      if (index >= 0) {
        state.errors.splice(index, 1);
      }
    })
    .addCase(SET_ERRORS_ENABLED, (state, { payload }) => {
      state.enabled = payload.enabled;
    });
});

let nextKey = 0;

export const removeError =
  (entry: ErrorEntry): AppThunk =>
  (dispatch) => {
    dispatch(REMOVE_ERROR(entry));
  };

/** Shows a diagnostic message for a while. It disappears even if another user has signed in by then. */
export const addError = (errorText: string): AppThunk =>
  withoutSession((dispatch) => {
    const entry = { key: nextKey, errorText };
    nextKey += 1;
    dispatch(ADD_ERROR(entry));
    sleep(LIFETIME_MS).then(() => dispatch(removeError(entry)));
  });

export const setErrorsEnabled =
  (enabled: boolean): AppThunk =>
  (dispatch) => {
    dispatch(SET_ERRORS_ENABLED({ enabled }));
  };
