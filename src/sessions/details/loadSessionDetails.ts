import * as v from 'valibot';
import { loadDeletable } from '@/core/api/answers/loadDeletable';
import { sendChange } from '@/core/api/changes/sendChange';
import {
  SESSION_ADVICE_CARDS,
  SESSION_DETAILS,
  SESSION_DETAILS_CARDS,
  SESSION_FIVE_MIN,
  SESSION_HEATMAP,
  SESSION_INSIGHTS,
  SESSION_POSITIONAL,
  SESSION_POWER_MAP,
  SESSION_PROCOMPARE,
  SESSION_PROCOMPARE_FEEDBACK,
  SESSION_STATS_DISTANCE,
} from '@/core/api/endpoints';
import { HEATMAP_X_RES, HEATMAP_Y_RES } from '@/core/config/AppConfig';
import { anyRecord } from '@/core/data/schemas';
import { SessionDetailsCards } from './SessionDetailsCards';
import { SessionRecord } from './SessionRecord';
import {
  ProComparison,
  SessionFiveMinutes,
  SessionHeatmapData,
  SessionPositionalSplits,
  SessionPowerPlays,
  SplitActivityStats,
} from './SessionSplits';
import {
  SESSION_ADVICE_CARDS_RECEIVED,
  SESSION_DETAILS_CARDS_RECEIVED,
  SESSION_DETAILS_FIVE_MIN_RECEIVED,
  SESSION_DETAILS_META_RECEIVED,
  SESSION_DISTANCE_DATA_RECEIVED,
  SESSION_HEATMAP_RECEIVED,
  SESSION_INSIGHTS_DATA_RECEIVED,
  SESSION_POSITIONAL_RECEIVED,
  SESSION_PRO_COMPARISON_FEEDBACK_UPDATED,
  SESSION_PRO_COMPARISON_RECEIVED,
  SESSION_SPRINTS_MAP_RECEIVED,
} from './sessionDetailsSlice';

const GRID = `?xRes=${HEATMAP_X_RES}&yRes=${HEATMAP_Y_RES}`;

/**
 * If the session was deleted on another phone, this load announces it, and the lists that still show the session load
 * again. The other loads below don't announce it, so that the lists load just once.
 */
export const loadSessionMetaDetails = (sessionId: number) =>
  loadDeletable(
    SESSION_DETAILS({ sessionId }),
    SessionRecord,
    (data) => SESSION_DETAILS_META_RECEIVED({ sessionId, data }),
    { subject: 'sessions', sessionId },
  );

/** `playerId` is the player whose session it is, since the cards contain that player's targets and bests. */
export const loadSessionDetailCards = (playerId: number, sessionId: number) =>
  loadDeletable(SESSION_DETAILS_CARDS({ playerId, sessionId }), SessionDetailsCards, (data) =>
    SESSION_DETAILS_CARDS_RECEIVED({ sessionId, data }),
  );

export const loadSessionFiveMinDetails = (sessionId: number) =>
  loadDeletable(SESSION_FIVE_MIN({ sessionId }), SessionFiveMinutes, (data) =>
    SESSION_DETAILS_FIVE_MIN_RECEIVED({ sessionId, data }),
  );

export const loadHeatmap = (sessionId: number) =>
  loadDeletable(SESSION_HEATMAP({ sessionId }) + GRID, SessionHeatmapData, (data) =>
    SESSION_HEATMAP_RECEIVED({ sessionId, data }),
  );

export const loadSprintsMap = (sessionId: number) =>
  loadDeletable(SESSION_POWER_MAP({ activityId: sessionId }), SessionPowerPlays, (data) =>
    SESSION_SPRINTS_MAP_RECEIVED({ sessionId, data }),
  );

export const loadDistanceData = (sessionId: number) =>
  loadDeletable(SESSION_STATS_DISTANCE({ sessionId }), SplitActivityStats, (data) =>
    SESSION_DISTANCE_DATA_RECEIVED({ sessionId, data }),
  );

export const loadSplitPositionalData = (sessionId: number) =>
  loadDeletable(SESSION_POSITIONAL({ sessionId }), SessionPositionalSplits, (data) =>
    SESSION_POSITIONAL_RECEIVED({ sessionId, data }),
  );

export const loadSessionInsightDetails = (sessionId: number) =>
  loadDeletable(SESSION_INSIGHTS({ sessionId }), anyRecord, (data) =>
    SESSION_INSIGHTS_DATA_RECEIVED({ sessionId, data }),
  );

export const loadAdviceCards = (sessionId: number) =>
  loadDeletable(SESSION_ADVICE_CARDS({ sessionId }), v.unknown(), (data) =>
    SESSION_ADVICE_CARDS_RECEIVED({ sessionId, data }),
  );

export const loadSessionProComparison = (sessionId: number) =>
  loadDeletable(SESSION_PROCOMPARE({ sessionId }) + GRID, v.fallback(ProComparison, {}), (data) =>
    SESSION_PRO_COMPARISON_RECEIVED({ sessionId, data }),
  );

/** Saves whether the player likes the comparison. Null removes the rating. */
export const updateSessionProComparisonFeedback = (sessionId: number, liked: 1 | 0 | null) =>
  sendChange(
    (api) => api.patch(SESSION_PROCOMPARE_FEEDBACK({ sessionId }), { liked }),
    SESSION_PRO_COMPARISON_FEEDBACK_UPDATED(),
  );
