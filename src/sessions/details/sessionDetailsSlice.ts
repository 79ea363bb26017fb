import { createAction, createReducer } from '@reduxjs/toolkit';
import * as v from 'valibot';
import type { RootState } from '@/app/rootReducer';
import { flag, listOf, maybe, numeric } from '@/core/data/readers';

/** One session as the server knows it. Times are wall-clock times carried as UTC. */
export const SessionRecord = v.looseObject({
  sessionId: numeric,
  /** Unix seconds. */
  startTime: numeric,
  /** Milliseconds. */
  sessionTimestampStart: maybe(numeric),
  /** Milliseconds. */
  sessionTimestampEnd: maybe(numeric),
  sessionType: maybe(numeric),
  title: maybe(v.string()),
  isBenchmark: flag,
  isWatchSession: flag,
  sportID: maybe(numeric),
  positionID: maybe(numeric),
  subPositionId: maybe(numeric),
  positionText: maybe(v.string()),
  gameFormatId: maybe(numeric),
  opponentName: maybe(v.string()),
  /** Negative when no score was entered, as are the opponent's. */
  ourGoals: maybe(numeric),
  theirGoals: maybe(numeric),
  /** Unix seconds. */
  firstHalfStartTime: maybe(numeric),
  secondHalfStartTime: maybe(numeric),
  /** Minutes. */
  firstHalfDuration: maybe(numeric),
  secondHalfDuration: maybe(numeric),
  isUsingGameActivity: flag,
  /** Unix seconds. */
  trainingStartTime: maybe(numeric),
  /** Minutes. */
  trainingDuration: maybe(numeric),
  pitchId: maybe(numeric),
  /** Absent counts as up. */
  isDirectionPlayUp: maybe(numeric),
  /** By its name: a half that is marked was played down the pitch as the maps show it. */
  firstHalfIsDirectionUp: maybe(flag),
  secondHalfIsDirectionUp: maybe(flag),
  /** The planned session that this one was matched to. */
  plannedSession: maybe(
    v.looseObject({
      sessionType: maybe(numeric),
      gameFormatId: maybe(numeric),
      opponentName: maybe(v.string()),
    }),
  ),
  caloriesBurned: maybe(numeric),
  /** Metres and metres a second, whatever units the user has chosen. */
  sessionDistanceM: maybe(numeric),
  sessionTopSpeedMS: maybe(numeric),
  sessionPowerPlays: maybe(numeric),
  sessionSprintDistanceM: maybe(numeric),
});
export type SessionRecord = v.InferOutput<typeof SessionRecord>;

export const SessionMetricCard = v.looseObject({
  /** A metric's key, or its key by the minute. */
  metricName: v.string(),
  value: numeric,
  unit: maybe(v.string()),
  personalBest: maybe(numeric),
  differencePersonalBest: maybe(numeric),
  average: maybe(numeric),
  differenceAverage: maybe(numeric),
  target: maybe(numeric),
  targetMinValue: maybe(numeric),
  targetMaxValue: maybe(numeric),
  differenceTarget: maybe(numeric),
});
export type SessionMetricCard = v.InferOutput<typeof SessionMetricCard>;

/** 100 percent fill a bar. */
export const SessionComparisonCard = v.looseObject({
  metricName: v.string(),
  value: numeric,
  unit: maybe(v.string()),
  youPercentage: maybe(numeric),
  /** The value to aim at. */
  community: maybe(numeric),
  communityPercentage: maybe(numeric),
  pro: maybe(numeric),
  proPercentage: maybe(numeric),
});
export type SessionComparisonCard = v.InferOutput<typeof SessionComparisonCard>;

export const SessionDetailsCards = v.object({
  metricCards: v.optional(listOf(SessionMetricCard), []),
  comparisonCards: v.optional(listOf(SessionComparisonCard), []),
});
export type SessionDetailsCards = v.InferOutput<typeof SessionDetailsCards>;

/** Long lists of numbers come from the server's own analysis: only their frame is checked. */
const numbers = v.custom<number[]>((value) => Array.isArray(value));

export const FiveMinuteSeries = v.object({ metric: v.string(), data: numbers });
export type FiveMinuteSeries = v.InferOutput<typeof FiveMinuteSeries>;

/** Index along the pitch, index across it, value. */
export type HeatPoint = [number, number, number];
const HeatPoints = v.custom<HeatPoint[]>((value) => Array.isArray(value));

export const HeatmapSplit = v.looseObject({
  activityType: maybe(v.string()),
  heatmap: maybe(v.looseObject({ data: HeatPoints })),
  /** Percent of the time in each band of the pitch, from the bottom up. */
  zonal: maybe(numbers),
});
export type HeatmapSplit = v.InferOutput<typeof HeatmapSplit>;

/** By half, or as one for a training. */
const bySplit = <const Split extends v.GenericSchema>(split: Split) =>
  v.object({ firstHalf: maybe(split), secondHalf: maybe(split), all: maybe(split) });

export const SessionHeatmapData = bySplit(HeatmapSplit);
export type SessionHeatmapData = v.InferOutput<typeof SessionHeatmapData>;

/** Each figure also comes with the endings "PB" and "Average". */
export const SplitActivityStats = bySplit(v.record(v.string(), v.unknown()));
export type SplitActivityStats = v.InferOutput<typeof SplitActivityStats>;

const Place = v.object({ x: numeric, y: numeric });

export const PowerPlay = v.looseObject({
  /** Metres, x along the pitch and y across it. */
  start: Place,
  end: Place,
  /** Metres a second. */
  speed: numeric,
});
export type PowerPlay = v.InferOutput<typeof PowerPlay>;

export const PitchSize = v.looseObject({ width: numeric, length: numeric });
export type PitchSize = v.InferOutput<typeof PitchSize>;

const SplitPowerPlays = v.object({ activityType: v.string(), powerPlays: listOf(PowerPlay) });
type SplitPowerPlays = v.InferOutput<typeof SplitPowerPlays>;

export const SessionPowerPlays = v.object({
  powerPlaysData: v.optional(listOf(SplitPowerPlays), []),
  pitch: maybe(PitchSize),
});
export type SessionPowerPlays = v.InferOutput<typeof SessionPowerPlays>;

export const TopSpeedPoint = v.looseObject({
  /** Parts of the pitch, from 0 to 1. */
  x: numeric,
  y: numeric,
  topSpeed: numeric,
  topSpeedBuildUpData: v.optional(
    v.custom<[number, number][]>((value) => Array.isArray(value)),
    [],
  ),
});
export type TopSpeedPoint = v.InferOutput<typeof TopSpeedPoint>;

const SplitPosition = v.object({ activityType: v.string(), topSpeedPoint: maybe(TopSpeedPoint) });

export const SessionPositionalSplits = v.object({ positionalData: v.optional(listOf(SplitPosition), []) });
export type SessionPositionalSplits = v.InferOutput<typeof SessionPositionalSplits>;

export const ProComparison = v.looseObject({
  /** 1 liked, 0 disliked, nothing when not rated. */
  liked: maybe(numeric),
  playerHeatMapData: maybe(HeatPoints),
  proHeatMapData: maybe(HeatPoints),
  proFirstName: maybe(v.string()),
  proSurname: maybe(v.string()),
  proDisplayName: maybe(v.string()),
  body: maybe(v.string()),
});
export type ProComparison = v.InferOutput<typeof ProComparison>;

/** What arrived, and for which session. */
interface OfSession<Data> {
  sessionId: number;
  data: Data;
}

/** Sets of another session go, so that none of them is shown as this one's. */
export const SESSION_DETAILS_OPENED = createAction<number>('SESSION_DETAILS_OPENED');

/** The session was set up anew: all that is known of it has changed on the server. */
export const SESSION_DETAILS_OUTDATED = createAction<number>('SESSION_DETAILS_OUTDATED');

export const SESSION_DETAILS_META_RECEIVED = createAction<OfSession<SessionRecord>>(
  'sessionDetailsMetaReceived',
);
export const SESSION_DETAILS_CARDS_RECEIVED = createAction<OfSession<SessionDetailsCards>>(
  'sessionDetailsCardsReceived',
);
export const SESSION_DETAILS_FIVE_MIN_RECEIVED = createAction<OfSession<FiveMinuteSeries[]>>(
  'sessionDetailsFiveMinReceived',
);
export const SESSION_HEATMAP_RECEIVED = createAction<OfSession<SessionHeatmapData>>('sessionHeatmapReceived');
export const SESSION_SPRINTS_MAP_RECEIVED =
  createAction<OfSession<SessionPowerPlays>>('sessionSprintsMapReceived');
export const SESSION_DISTANCE_DATA_RECEIVED = createAction<OfSession<SplitActivityStats>>(
  'sessionDistanceDataReceived',
);
export const SESSION_POSITIONAL_RECEIVED = createAction<OfSession<SessionPositionalSplits>>(
  'SESSION_POSITIONAL_RECEIVED',
);
export const SESSION_INSIGHTS_DATA_RECEIVED = createAction<OfSession<Record<string, unknown>>>(
  'SESSION_INSIGHTS_DATA_RECEIVED',
);
export const SESSION_ADVICE_CARDS_RECEIVED = createAction<OfSession<unknown>>(
  'SESSION_ADVICE_CARDS_RECEIVED',
);
export const SESSION_PRO_COMPARISON_RECEIVED = createAction<OfSession<ProComparison>>(
  'sessionProComparisonReceived',
);
export const SESSION_PRO_COMPARISON_FEEDBACK_UPDATED = createAction('sessionProComparisonFeedbackUpdated');

/** The sets of the session that is open; one that is absent has not arrived. */
export interface SessionDetailsState {
  sessionId: number | null;
  sessionMetaDetails?: SessionRecord;
  sessionDetailsCards?: SessionDetailsCards;
  fiveMinuteData?: FiveMinuteSeries[];
  heatMapData?: SessionHeatmapData;
  sprintsData?: SplitPowerPlays[];
  pitch?: PitchSize;
  distanceData?: SplitActivityStats;
  positionalData?: SessionPositionalSplits;
  sessionInsights?: Record<string, unknown>;
  sessionAdviceCards?: unknown;
  /** Belongs to the comparison window, which may lie over another session. */
  proComparison: OfSession<ProComparison> | null;
}

const initialState: SessionDetailsState = { sessionId: null, proComparison: null };

/** A late answer for a session that was left is dropped. */
const receive =
  <Data>(store: (state: SessionDetailsState, data: Data) => void) =>
  (state: SessionDetailsState, { payload }: { payload: OfSession<Data> }) => {
    if (payload.sessionId === state.sessionId) {
      store(state, payload.data);
    }
  };

export const sessionDetailsReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(SESSION_DETAILS_OPENED, (state, { payload }) =>
      payload === state.sessionId ? state : { sessionId: payload, proComparison: state.proComparison },
    )
    .addCase(SESSION_DETAILS_OUTDATED, (state, { payload }) =>
      payload === state.sessionId ? initialState : state,
    )
    .addCase(
      SESSION_DETAILS_META_RECEIVED,
      receive((state, data) => {
        state.sessionMetaDetails = data;
      }),
    )
    .addCase(
      SESSION_DETAILS_CARDS_RECEIVED,
      receive((state, data) => {
        state.sessionDetailsCards = data;
      }),
    )
    .addCase(
      SESSION_DETAILS_FIVE_MIN_RECEIVED,
      receive((state, data) => {
        state.fiveMinuteData = data;
      }),
    )
    .addCase(
      SESSION_HEATMAP_RECEIVED,
      receive((state, data) => {
        state.heatMapData = data;
      }),
    )
    .addCase(
      SESSION_SPRINTS_MAP_RECEIVED,
      receive((state, { powerPlaysData, pitch }) => {
        state.sprintsData = powerPlaysData;
        state.pitch = pitch;
      }),
    )
    .addCase(
      SESSION_DISTANCE_DATA_RECEIVED,
      receive((state, data) => {
        state.distanceData = data;
      }),
    )
    .addCase(
      SESSION_POSITIONAL_RECEIVED,
      receive((state, data) => {
        state.positionalData = data;
      }),
    )
    .addCase(
      SESSION_INSIGHTS_DATA_RECEIVED,
      receive((state, data) => {
        state.sessionInsights = data;
      }),
    )
    .addCase(
      SESSION_ADVICE_CARDS_RECEIVED,
      receive((state, data) => {
        state.sessionAdviceCards = data;
      }),
    )
    .addCase(SESSION_PRO_COMPARISON_RECEIVED, (state, { payload }) => {
      state.proComparison = payload;
    });
});

/** Nothing as long as another session is open. */
export const selectDetailsOf =
  (sessionId: number) =>
  ({ sessionDetails }: RootState) =>
    sessionDetails.sessionId === sessionId ? sessionDetails : initialState;
