import { createAction, createReducer } from '@reduxjs/toolkit';
import type { AppThunk } from '@/core/store/AppThunk';

/** How many loads are running under each id, such as `SESSION_12`. */
export type LoadingState = Readonly<Record<string, number>>;

/** The id that counts as loading while any request is slow. */
export const NETWORK_LOADING_ID = 'NETWORK';

const LOADING_START = createAction<{ id: string }>('loadingStart');
const LOADING_COMPLETE = createAction<{ id: string }>('loadingComplete');

const nothingLoads: LoadingState = {};

export const loadingReducer = createReducer(nothingLoads, (builder) => {
  builder
    .addCase(LOADING_START, (state, { payload }) => {
      state[payload.id] = (state[payload.id] ?? 0) + 1;
    })
    .addCase(LOADING_COMPLETE, (state, { payload }) => {
      const remaining = (state[payload.id] ?? 1) - 1;
      if (remaining > 0) {
        state[payload.id] = remaining;
      } else {
        delete state[payload.id];
      }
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

export const whileLoading =
  <Result>(id: string, work: AppThunk<Promise<Result>>): AppThunk<Promise<Result>> =>
  (dispatch) => {
    const done = dispatch(loadingStart(id));
    return dispatch(work).finally(done);
  };
