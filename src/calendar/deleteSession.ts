import { showAlert } from '@/common/alerts/alertUtil';
import type { Change } from '@/core/api/changes/change';
import { changeDeletable } from '@/core/api/changes/changeDeletable';
import { DELETE_PLANNED_SESSION, DELETE_SYNCED_SESSION } from '@/core/api/endpoints';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import { dayRange } from '@/core/time/time';
import { translate } from '@/i18n/translate';
import { PLANNED_SESSION_DELETE_SUCCESS, SESSION_DELETE_SUCCESS } from './calendarSlice';
import { checkIfPlannedSessionDeleted, checkIfSessionDeleted } from './checkIfSessionDeleted';
import type { PlannedSession } from './DayCards';

interface Deletion {
  path: string;
  afterSave: AppAction;
  change: Change;
  checkIfDeleted: AppThunk<Promise<boolean>>;
  title: string;
  message: string;
}

/**
 * Deletes a session and tells the user the outcome. Resolves to true if the session is deleted, even if that
 * happened on another phone before.
 */
const deleteAndShowResult =
  ({ path, title, message, ...deletion }: Deletion): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    const send = () => api.delete(path, { expectsData: true });
    const result = await dispatch(changeDeletable({ send, ...deletion }));
    // The result is null if the session had been deleted before.
    const isDeleted = result !== false;
    if (!api.signal.aborted) {
      showAlert(title, isDeleted ? message : translate('error.An error occurred'));
    }
    return isDeleted;
  };

export const deleteSession = (sessionId: number, startTime: number) =>
  deleteAndShowResult({
    path: DELETE_SYNCED_SESSION({ sessionId }),
    afterSave: SESSION_DELETE_SUCCESS({ sessionId, startTime }),
    change: { subject: 'sessions', ...dayRange(startTime), sessionId },
    checkIfDeleted: checkIfSessionDeleted(sessionId, startTime),
    title: translate('common.Delete session'),
    message: translate('sessionActions.Session deleted successfully'),
  });

export const deletePlannedSession = (session: PlannedSession) =>
  deleteAndShowResult({
    path: DELETE_PLANNED_SESSION({ plannedSessionId: session.plannedSessionId }),
    afterSave: PLANNED_SESSION_DELETE_SUCCESS(session),
    change: { subject: 'schedule', ...dayRange(session.time) },
    checkIfDeleted: checkIfPlannedSessionDeleted(session),
    title: translate('sessionActions.Delete Planned Session'),
    message: translate('sessionActions.Planned Session deleted successfully'),
  });
