import { createAction, createReducer } from '@reduxjs/toolkit';
import type { AppThunk } from '@/core/store/AppThunk';

/** The running loads by id: the loading module's prefix and what it loads. */
export type LoadingState = Readonly<Record<string, true>>;

/** Set while any request is slow. */
export const NETWORK_LOADING_ID = 'NETWORK';

const LOADING_START = createAction<{ id: string }>('loadingStart');
const LOADING_COMPLETE = createAction<{ id: string }>('loadingComplete');

const nothingLoads: LoadingState = {};

export const loadingReducer = createReducer(nothingLoads, (builder) => {
  builder
    .addCase(LOADING_START, (state, { payload }) => {
      state[payload.id] = true;
    })
    .addCase(LOADING_COMPLETE, (state, { payload }) => {
      delete state[payload.id];
    });
});

export const loadingComplete =
  (id: string): AppThunk =>
  (dispatch) => {
    dispatch(LOADING_COMPLETE({ id }));
  };

/** Returns the function that ends the load. Call it after a failure too. */
export const loadingStart =
  (id: string): AppThunk<() => void> =>
  (dispatch) => {
    dispatch(LOADING_START({ id }));
    return () => dispatch(loadingComplete(id));
  };
