import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@/app/rootReducer';
import type { SessionDetailsCards } from './SessionDetailsCards';
import type { SessionRecord } from './SessionRecord';
import type {
  PitchSize,
  ProComparison,
  SessionFiveMinutes,
  SessionHeatmapData,
  SessionPositionalSplits,
  SessionPowerPlays,
  SplitActivityStats,
  SplitPowerPlays,
} from './SessionSplits';

/** Data from the server, with the id of the session that it belongs to. */
interface OfSession<Data> {
  sessionId: number;
  data: Data;
}

/** Carries the id of the opened session. Data of any other session is dropped from then on. */
export const SESSION_DETAILS_OPENED = createAction<number>('SESSION_DETAILS_OPENED');

/**
 * Carries the id of a session whose set-up was saved. Its data is dropped, since the server calculates it
 * again.
 */
export const SESSION_DETAILS_OUTDATED = createAction<number>('SESSION_DETAILS_OUTDATED');

export const SESSION_DETAILS_META_RECEIVED = createAction<OfSession<SessionRecord>>(
  'sessionDetailsMetaReceived',
);
export const SESSION_DETAILS_CARDS_RECEIVED = createAction<OfSession<SessionDetailsCards>>(
  'sessionDetailsCardsReceived',
);
export const SESSION_DETAILS_FIVE_MIN_RECEIVED = createAction<OfSession<SessionFiveMinutes>>(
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

/** The data of one session. Members are missing until they have loaded. */
export interface SessionData {
  sessionMetaDetails?: SessionRecord;
  sessionDetailsCards?: SessionDetailsCards;
  fiveMinuteData?: SessionFiveMinutes;
  heatMapData?: SessionHeatmapData;
  sprintsData?: SplitPowerPlays[];
  pitch?: PitchSize;
  distanceData?: SplitActivityStats;
  positionalData?: SessionPositionalSplits;
  sessionInsights?: Record<string, unknown>;
  sessionAdviceCards?: unknown;
}

export interface SessionDetailsState extends SessionData {
  /** The id of the open session. All data here belongs to it, except `proComparison`. */
  sessionId: number | null;
  /** The data of the comparison window, which may be open above another session. */
  proComparison: OfSession<ProComparison> | null;
}

const initialState: SessionDetailsState = { sessionId: null, proComparison: null };

/** Makes a reducer that stores an answer. It drops a late answer for a session that is no longer open. */
const receive =
  <Data>(toSessionData: (data: Data) => SessionData) =>
  (state: SessionDetailsState, { payload }: { payload: OfSession<Data> }) => {
    if (payload.sessionId === state.sessionId) {
      Object.assign(state, toSessionData(payload.data));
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
      receive((sessionMetaDetails) => ({ sessionMetaDetails })),
    )
    .addCase(
      SESSION_DETAILS_CARDS_RECEIVED,
      receive((sessionDetailsCards) => ({ sessionDetailsCards })),
    )
    .addCase(
      SESSION_DETAILS_FIVE_MIN_RECEIVED,
      receive((fiveMinuteData) => ({ fiveMinuteData })),
    )
    .addCase(
      SESSION_HEATMAP_RECEIVED,
      receive((heatMapData) => ({ heatMapData })),
    )
    .addCase(
      SESSION_SPRINTS_MAP_RECEIVED,
      receive(({ powerPlaysData: sprintsData, pitch }) => ({ sprintsData, pitch })),
    )
    .addCase(
      SESSION_DISTANCE_DATA_RECEIVED,
      receive((distanceData) => ({ distanceData })),
    )
    .addCase(
      SESSION_POSITIONAL_RECEIVED,
      receive((positionalData) => ({ positionalData })),
    )
    .addCase(
      SESSION_INSIGHTS_DATA_RECEIVED,
      receive((sessionInsights) => ({ sessionInsights })),
    )
    .addCase(
      SESSION_ADVICE_CARDS_RECEIVED,
      receive((sessionAdviceCards) => ({ sessionAdviceCards })),
    )
    .addCase(SESSION_PRO_COMPARISON_RECEIVED, (state, { payload }) => {
      state.proComparison = payload;
    });
});

/** The data that has loaded for a session. It is empty while another session is open. */
export const selectDetailsOf =
  (sessionId: number) =>
  ({ sessionDetails: { sessionId: openId, proComparison: _, ...sessionData } }: RootState): SessionData =>
    openId === sessionId ? sessionData : {};
