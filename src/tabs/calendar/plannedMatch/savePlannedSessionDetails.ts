import type { PlannedSession } from '@/calendar/DayCards';
import { loadCardsForDay } from '@/calendar/days';
import { getNextMatchDay } from '@/calendar/nextMatchDay';
import { refreshCalendar } from '@/calendar/refreshCalendar';
import { makeSure } from '@/core/api/changes/makeSure';
import { SAVE_PLANNED_SESSION_DETAILS } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { timestampToDayStart } from '@/core/time/time';
import { matchDetailsOf, type PlannedMatchValues } from './plannedMatchForm';

const detailsOf = ({ opponentName, kickOffTime, gameFormatId }: PlannedSession) =>
  [opponentName, kickOffTime, gameFormatId].join();

/** Whether the match is another than it was; undefined when the server can't be asked. */
const hasChanged =
  (match: PlannedSession): AppThunk<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    const { playerId } = getState().userData;
    if (playerId === null || !(await dispatch(loadCardsForDay(playerId, match.time)))) {
      return undefined;
    }
    const day = getState().calendar.dayCards[timestampToDayStart(match.time)];
    const shown = day?.plannedSessions.find(
      ({ plannedSessionId }) => plannedSessionId === match.plannedSessionId,
    );
    return shown !== undefined && detailsOf(shown) !== detailsOf(match);
  };

/** Resolves to true when the server has the match's details; the calendar then shows them. */
export const savePlannedSessionDetails =
  (match: PlannedSession, values: Partial<PlannedMatchValues>): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    const { plannedSessionId, time } = match;
    const path = SAVE_PLANNED_SESSION_DETAILS({ plannedSessionId });
    const sending = api.patch(path, matchDetailsOf(time, values));
    if (!(await makeSure(sending, () => dispatch(hasChanged(match))))) {
      dispatch(refreshCalendar());
      return false;
    }
    const { playerId } = getState().userData;
    if (playerId !== null) {
      await Promise.all([dispatch(loadCardsForDay(playerId, time)), dispatch(getNextMatchDay(playerId))]);
    }
    return true;
  };
