import { showAlert } from '@/common/alerts/alertUtil';
import { makeSure } from '@/core/api/changes/makeSure';
import { DELETE_PLANNED_SESSION, DELETE_SYNCED_SESSION } from '@/core/api/endpoints';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import { timestampToDayStart } from '@/core/time/time';
import { translate } from '@/i18n/translate';
import { PLANNED_SESSION_DELETE_SUCCESS, SESSION_DELETE_SUCCESS } from './calendarSlice';
import type { DayCardBundle, PlannedSession } from './DayCards';
import { loadCardsForDay } from './days';
import { refreshCalendar } from './refreshCalendar';

interface Deletion {
  path: string;
  /** Milliseconds, on the session's day. */
  time: number;
  isOn: (day: DayCardBundle) => boolean;
  deleted: AppAction;
  title: string;
  message: string;
}

/** Whether the server no longer lists the session on its day; undefined when it can't be asked. */
const isMissing =
  ({ time, isOn }: Deletion): AppThunk<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    const { playerId } = getState().userData;
    if (playerId === null || !(await dispatch(loadCardsForDay(playerId, time)))) {
      dispatch(refreshCalendar());
      return undefined;
    }
    const day = getState().calendar.dayCards[timestampToDayStart(time)];
    return day && !isOn(day);
  };

/** Deletes a session and tells the user the outcome. Resolves to true when it is gone. */
const deleteAt =
  (deletion: Deletion): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    const { path, deleted, title, message } = deletion;
    const isGone = await makeSure(api.delete(path), () => dispatch(isMissing(deletion)));
    if (isGone) {
      dispatch(deleted);
    }
    if (!api.signal.aborted) {
      showAlert(title, isGone ? message : translate('error.An error occurred'));
    }
    return isGone;
  };

export const deleteSession = (sessionId: number, startTime: number) =>
  deleteAt({
    path: DELETE_SYNCED_SESSION({ sessionId }),
    time: startTime,
    isOn: ({ cards }) => cards.some((session) => session.sessionId === sessionId),
    deleted: SESSION_DELETE_SUCCESS({ sessionId, startTime }),
    title: translate('common.Delete session'),
    message: translate('sessionActions.Session deleted successfully'),
  });

export const deletePlannedSession = (session: PlannedSession) => {
  const { plannedSessionId, time } = session;
  return deleteAt({
    path: DELETE_PLANNED_SESSION({ plannedSessionId }),
    time,
    isOn: ({ plannedSessions, squadPlannedSessions }) =>
      [...plannedSessions, ...squadPlannedSessions].some(
        (planned) => planned.plannedSessionId === plannedSessionId,
      ),
    deleted: PLANNED_SESSION_DELETE_SUCCESS(session),
    title: translate('sessionActions.Delete Planned Session'),
    message: translate('sessionActions.Planned Session deleted successfully'),
  });
};
