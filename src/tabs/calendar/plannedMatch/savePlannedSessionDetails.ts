import { checkIfPlannedSessionDeleted } from '@/calendar/checkIfSessionDeleted';
import type { PlannedSession } from '@/calendar/DayCards';
import { loadCardsForDay } from '@/calendar/days';
import type { DeletableResult } from '@/core/api/answers/loadDeletable';
import { changeDeletable } from '@/core/api/changes/changeDeletable';
import { SAVE_PLANNED_SESSION_DETAILS } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { dayRange } from '@/core/time/time';
import { matchDetailsOf, type PlannedMatchValues } from './plannedMatchForm';

/** Saves a planned match's details and reloads its day. */
export const savePlannedSessionDetails =
  (match: PlannedSession, values: Partial<PlannedMatchValues>): AppThunk<Promise<DeletableResult>> =>
  (dispatch, getState) => {
    const { plannedSessionId, time } = match;
    const path = SAVE_PLANNED_SESSION_DETAILS({ plannedSessionId });
    return dispatch(
      changeDeletable({
        send: (api) => api.patch(path, matchDetailsOf(time, values), { expectsData: true }),
        afterSave: () => loadCardsForDay(getState().userData.playerId ?? 0, time),
        change: { subject: 'schedule', ...dayRange(time) },
        checkIfDeleted: checkIfPlannedSessionDeleted(match),
      }),
    );
  };
