import { checkIfDeletedAt } from '@/core/api/answers/checkIfDeletedAt';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { LOOK_UP_OPTIONS } from '@/core/api/changes/createOnce';
import { SESSION_DETAILS } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { timestampToDayStart } from '@/core/time/time';
import { type DayCardBundle, dayCardsOf, type PlannedSession } from './DayCards';
import { cardsPathOf } from './loading/fetchDayCards';

/** Loads the user's sessions of a day from the server, never from the phone's cache. */
const fetchDay =
  (time: number): AppThunk<Promise<DayCardBundle>> =>
  async (_dispatch, getState, { api }) => {
    const dayStart = timestampToDayStart(time);
    const path = cardsPathOf(getState().userData.playerId ?? 0, dayStart);
    return readAnswer(dayCardsOf(dayStart), await api.direct.get(path, LOOK_UP_OPTIONS)).bundle;
  };

/**
 * Asks the server whether a session was deleted on another phone. A 404 for the session is not enough, since
 * a load balancer may answer 404 to everything, so the session must also be missing from its day. The day
 * alone is not enough either, since it never contains the sessions of teammates.
 */
export const checkIfSessionDeleted =
  (sessionId: number, startTime: number): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { cards } = await dispatch(fetchDay(startTime));
    return (
      cards.every((card) => card.sessionId !== sessionId) &&
      dispatch(checkIfDeletedAt(SESSION_DETAILS({ sessionId })))
    );
  };

/** Asks the server whether a planned session was deleted on another phone. */
export const checkIfPlannedSessionDeleted =
  ({ plannedSessionId, time }: PlannedSession): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { plannedSessions } = await dispatch(fetchDay(time));
    return plannedSessions.every((session) => session.plannedSessionId !== plannedSessionId);
  };
