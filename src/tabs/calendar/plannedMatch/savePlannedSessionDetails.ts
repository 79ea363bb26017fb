import type { PlannedSession } from '@/calendar/DayCards';
import { loadCardsForDay } from '@/calendar/days';
import { getNextMatchDay } from '@/calendar/nextMatchDay';
import { refreshCalendar } from '@/calendar/refreshCalendar';
import { SAVE_PLANNED_SESSION_DETAILS } from '@/core/api/endpoints';
import { sendChange } from '@/core/api/sendChange';
import { untilAnswered } from '@/core/api/untilAnswered';
import { withBody } from '@/core/api/withBody';
import type { AppThunk } from '@/core/store/AppThunk';
import { matchDetailsOf, type PlannedMatchValues } from './plannedMatchForm';

/** Resolves to true when the server has the match's details; the calendar then shows them. */
export const savePlannedSessionDetails =
  (
    { plannedSessionId, time }: PlannedSession,
    values: Partial<PlannedMatchValues>,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const path = SAVE_PLANNED_SESSION_DETAILS({ plannedSessionId });
    const details = matchDetailsOf(time, values);
    const save = sendChange((api) => untilAnswered(() => withBody(api.patch(path, details))));
    if (!(await dispatch(save))) {
      dispatch(refreshCalendar());
      return false;
    }
    const { playerId } = getState().userData;
    if (playerId !== null) {
      await Promise.all([dispatch(loadCardsForDay(playerId, time)), dispatch(getNextMatchDay(playerId))]);
    }
    return true;
  };
