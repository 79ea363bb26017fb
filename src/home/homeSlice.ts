import { createAction, createReducer } from '@reduxjs/toolkit';
import * as v from 'valibot';
import { listOf, maybe, numeric } from '@/core/data/readers';
import { LatestSquadDay } from '@/teams/sessions/LatestSquadDay';

export const LatestSessionMetric = v.looseObject({
  key: maybe(v.string()),
  name: maybe(v.string()),
  value: maybe(v.union([v.number(), v.string()])),
  unit: maybe(v.string()),
});
export type LatestSessionMetric = v.InferOutput<typeof LatestSessionMetric>;

export const LatestSession = v.looseObject({
  sessionId: numeric,
  /** Milliseconds, a wall-clock time carried as UTC. */
  startTime: numeric,
  /** 0 for a training, anything else for a game. */
  sessionType: maybe(numeric),
  title: maybe(v.string()),
  duration: maybe(v.union([v.number(), v.string()])),
  /** -1 in both: no score. */
  ourGoals: maybe(numeric),
  theirGoals: maybe(numeric),
  metrics: v.optional(listOf(LatestSessionMetric), []),
});
export type LatestSession = v.InferOutput<typeof LatestSession>;

export const LatestSessionInfo = v.looseObject({
  /** Absent when the user has none. */
  latestSession: maybe(LatestSession),
  /** False only when the server clearly says so, since it shows the user the first steps. */
  hasUserAnySessions: v.optional(
    v.pipe(
      v.unknown(),
      v.transform((value) => ![false, 0, '0'].includes(value as never)),
    ),
    true,
  ),
  squadDayCards: v.optional(listOf(LatestSquadDay), []),
});
export type LatestSessionInfo = v.InferOutput<typeof LatestSessionInfo>;

/** A coaching message or a piece of product news. */
export const Editorial = v.looseObject({
  title: maybe(v.string()),
  description: maybe(v.string()),
  imageUrl: maybe(v.string()),
  cardType: maybe(v.union([v.string(), v.number()])),
  tag: maybe(v.string()),
  /** "1" for one that first-time users get. */
  isFTUCard: maybe(v.pipe(v.union([v.string(), v.number()]), v.transform(String))),
});
export type Editorial = v.InferOutput<typeof Editorial>;

/** What the server calls the two lists of editorials. */
export const EditorialType = { coaching: 1, product: 2 } as const;

export const LATEST_SESSION_RECEIVED = createAction<LatestSessionInfo>('LATEST_SESSION_RECEIVED');
export const LATEST_SESSION_FAILED = createAction('LATEST_SESSION_FAILED');
export const TREVANI_EDITORIALS_RECEIVED = createAction<Editorial[]>('TREVANI_EDITORIALS_RECEIVED');
export const PRODUCT_EDITORIALS_RECEIVED = createAction<Editorial[]>('PRODUCT_EDITORIALS_RECEIVED');
export const SET_EDITORIAL_SUCCESS = createAction('SET_EDITORIAL_SUCCESS');
export const USER_HAS_REVIEWED_APP = createAction('USER_HAS_REVIEWED_APP');
export const USER_WONT_REVIEW_APP = createAction('USER_WONT_REVIEW_APP');

export interface HomeState {
  latestSession: LatestSessionInfo;
  /** The state of its request. A session that has arrived stays when a later request fails. */
  latestSessionStatus: 'awaited' | 'arrived' | 'failed';
  trevaniEditorials: Editorial[];
  productEditorials: Editorial[];
}

const initialState: HomeState = {
  // True until the server says no: one failed request must not show an established player the first steps.
  latestSession: { hasUserAnySessions: true, squadDayCards: [] },
  latestSessionStatus: 'awaited',
  trevaniEditorials: [],
  productEditorials: [],
};

export const homeReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(LATEST_SESSION_RECEIVED, (state, { payload }) => {
      state.latestSession = payload;
      state.latestSessionStatus = 'arrived';
    })
    .addCase(LATEST_SESSION_FAILED, (state) => {
      if (state.latestSessionStatus === 'awaited') {
        state.latestSessionStatus = 'failed';
      }
    })
    .addCase(TREVANI_EDITORIALS_RECEIVED, (state, { payload }) => {
      state.trevaniEditorials = payload;
    })
    .addCase(PRODUCT_EDITORIALS_RECEIVED, (state, { payload }) => {
      state.productEditorials = payload;
    });
});
