import type { PlannedSession } from '@/calendar/DayCards';
import { loadCardsForDay } from '@/calendar/days';
import { sendChange } from '@/core/api/changes/sendChange';
import { SAVE_PLANNED_SESSION_DETAILS } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { daysOf } from '@/core/time/time';
import { matchDetailsOf, type PlannedMatchValues } from './plannedMatchForm';

/** Saves a planned match's details and reloads its day. Resolves to true when the server has saved them. */
export const savePlannedSessionDetails =
  (match: PlannedSession, values: Partial<PlannedMatchValues>): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const { plannedSessionId, time } = match;
    const path = SAVE_PLANNED_SESSION_DETAILS({ plannedSessionId });
    return dispatch(
      sendChange(
        (api) => api.patch(path, matchDetailsOf(time, values), { expectsData: true }),
        () => loadCardsForDay(getState().userData.playerId ?? 0, time),
        { subject: 'schedule', ...daysOf(time) },
      ),
    );
  };
