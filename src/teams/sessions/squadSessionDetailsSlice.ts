import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@/app/rootReducer';
import type { MetricTotal, PlayerSessionDetail, SquadDayAnswer } from './SquadDayAnswer';

/** The path from which a squad's day is loaded. It identifies the day. */
type DayPath = string;

export const SQUAD_SESSION_DAY_OPENED = createAction<DayPath>('squadSessionDayOpened');
export const SQUAD_SESSION_DAY_METRIC_DATA_RECEIVED = createAction<{ day: DayPath; answer: SquadDayAnswer }>(
  'squadSessionDayMetricDataReceived',
);

export interface SquadSessionDetailsState {
  day: DayPath | null;
  playerSessionDetails: PlayerSessionDetail[];
  /** The best player's value for each metric. */
  bestMetricTotals: MetricTotal[];
  /** Null until the day is loaded. */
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
    // A day that is opened again keeps its figures: `undefined` leaves the state as it is.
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
