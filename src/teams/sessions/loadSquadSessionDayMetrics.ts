import { loadCardsForDay } from '@/calendar/days';
import { type DeletableResult, loadDeletable } from '@/core/api/answers/loadDeletable';
import { FILTERED_SQUAD_SESSION_DAY_METRICS, SQUAD_SESSION_DAY_METRICS } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { timestampToMillis } from '@/core/time/time';
import { getLatestSession } from '@/sessions/latest/latestSession';
import { SquadDayAnswer } from './SquadDayAnswer';
import { SQUAD_SESSION_DAY_METRIC_DATA_RECEIVED, SQUAD_SESSION_DAY_OPENED } from './squadSessionDetailsSlice';

/** Loads what a squad's players did on a day (Unix seconds), or in the hours that the coach's filter selects. */
export const loadSquadSessionDayMetrics =
  (
    squadId: number,
    dayStartTimestamp: number,
    coachSessionFilterId: number | null,
  ): AppThunk<Promise<DeletableResult>> =>
  (dispatch, getState) => {
    const { playerId } = getState().userData;
    const day = coachSessionFilterId
      ? FILTERED_SQUAD_SESSION_DAY_METRICS({ squadId, dayStartTimestamp, coachSessionFilterId })
      : SQUAD_SESSION_DAY_METRICS({ squadId, dayStartTimestamp });
    dispatch(SQUAD_SESSION_DAY_OPENED(day));
    // Since the card that led here was loaded, players may have synced, or the coach may have changed the session.
    if (playerId !== null) {
      dispatch(getLatestSession(playerId));
      dispatch(loadCardsForDay(playerId, timestampToMillis(dayStartTimestamp)));
    }
    return dispatch(
      loadDeletable(day, SquadDayAnswer, (answer) => SQUAD_SESSION_DAY_METRIC_DATA_RECEIVED({ day, answer })),
    );
  };
