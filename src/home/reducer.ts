import { createReducer } from '@reduxjs/toolkit';
import { logoutUserSuccess } from '../auth/actions';
import {
  HOME_SCREEN_FORCE_UPDATE,
  LATEST_SESSION_RECEIVED,
  PRODUCT_EDITORIALS_RECEIVED,
  TREVANI_EDITORIALS_RECEIVED,
} from './actions';

/** The latest session as the server tells it, with the time at which it was served. */
export type LatestSessionInfo = Readonly<Record<string, unknown>>;

/** A coaching message or a piece of product news. */
export type Editorial = Readonly<Record<string, unknown>>;

export interface HomeState {
  latestSession: LatestSessionInfo;
  trevaniEditorials: Editorial[];
  productEditorials: Editorial[];
  /** Milliseconds since 1970. */
  lastUpdated: number;
}

const initialState: HomeState = {
  latestSession: {},
  trevaniEditorials: [],
  productEditorials: [],
  lastUpdated: 0,
};

export const homeReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(LATEST_SESSION_RECEIVED, (state, { payload }) => {
      state.latestSession = payload;
    })
    .addCase(TREVANI_EDITORIALS_RECEIVED, (state, { payload }) => {
      state.trevaniEditorials = payload;
    })
    .addCase(PRODUCT_EDITORIALS_RECEIVED, (state, { payload }) => {
      state.productEditorials = payload;
    })
    .addCase(HOME_SCREEN_FORCE_UPDATE, (state, { payload }) => {
      state.lastUpdated = payload;
    })
    .addCase(logoutUserSuccess, () => initialState);
});
