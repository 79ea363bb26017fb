import { createAction, createReducer } from '@reduxjs/toolkit';
import * as v from 'valibot';
import type { RootState } from '@/app/rootReducer';
import { listOf, maybe, numeric } from '@/core/data/readers';

export const MetricTotal = v.object({ metricName: v.string(), value: numeric, unit: maybe(v.string()) });
export type MetricTotal = v.InferOutput<typeof MetricTotal>;

const PlayerSession = v.object({ sessionID: numeric, subpositionID: maybe(numeric) });

/** What one player of the squad did on the day. */
export const PlayerSessionDetail = v.object({
  playerID: numeric,
  userID: maybe(numeric),
  displayName: v.fallback(v.string(), ''),
  avatarImageUrl: maybe(v.string()),
  sessions: v.fallback(listOf(PlayerSession), []),
  /** Empty for who has not synced. */
  metricTotals: v.fallback(listOf(MetricTotal), []),
});
export type PlayerSessionDetail = v.InferOutput<typeof PlayerSessionDetail>;

export const SquadDayAnswer = v.object({
  playerSessions: listOf(PlayerSessionDetail),
  bestMetricTotals: v.fallback(listOf(MetricTotal), []),
  avgMetrics: v.fallback(listOf(MetricTotal), []),
});
export type SquadDayAnswer = v.InferOutput<typeof SquadDayAnswer>;

/** Which day it is: the path from which it comes. */
type DayPath = string;

export const SQUAD_SESSION_DAY_OPENED = createAction<DayPath>('squadSessionDayOpened');
export const SQUAD_SESSION_DAY_METRIC_DATA_RECEIVED = createAction<{ day: DayPath; answer: SquadDayAnswer }>(
  'squadSessionDayMetricDataReceived',
);

export interface SquadSessionDetailsState {
  day: DayPath | null;
  playerSessionDetails: PlayerSessionDetail[];
  /** By metric, the best player's. */
  bestMetricTotals: MetricTotal[];
  /** Null until the day has arrived. */
  avgMetrics: MetricTotal[] | null;
}

const initialState: SquadSessionDetailsState = {
  day: null,
  playerSessionDetails: [],
  bestMetricTotals: [],
  avgMetrics: null,
};

export const squadSessionDetailsReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(SQUAD_SESSION_DAY_OPENED, (state, { payload }) =>
      state.day === payload ? undefined : { ...initialState, day: payload },
    )
    .addCase(SQUAD_SESSION_DAY_METRIC_DATA_RECEIVED, (state, { payload: { day, answer } }) => {
      if (state.day === day) {
        state.playerSessionDetails = answer.playerSessions;
        state.bestMetricTotals = answer.bestMetricTotals;
        state.avgMetrics = answer.avgMetrics;
      }
    });
});

export const selectHasSquadDay = ({ squadSessionDetails }: RootState) =>
  squadSessionDetails.avgMetrics !== null;
