import { createAction, createReducer } from '@reduxjs/toolkit';

export const LATEST_SESSION_RECEIVED = createAction<LatestSessionInfo>('LATEST_SESSION_RECEIVED');
export const TREVANI_EDITORIALS_RECEIVED = createAction<Editorial[]>('TREVANI_EDITORIALS_RECEIVED');
export const PRODUCT_EDITORIALS_RECEIVED = createAction<Editorial[]>('PRODUCT_EDITORIALS_RECEIVED');
/** When the home scene was entered: its pagers then redraw. */
export const HOME_SCREEN_FORCE_UPDATE = createAction<number>('HOME_SCREEN_FORCE_UPDATE');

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
    });
});
