import { showAlert } from '@/common/alerts/alertUtil';
import type { Change } from '@/core/api/changes/change';
import { sendChange } from '@/core/api/changes/sendChange';
import { DELETE_PLANNED_SESSION, DELETE_SYNCED_SESSION } from '@/core/api/endpoints';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import { daysOf } from '@/core/time/time';
import { translate } from '@/i18n/translate';
import { PLANNED_SESSION_DELETE_SUCCESS, SESSION_DELETE_SUCCESS } from './calendarSlice';
import type { PlannedSession } from './DayCards';

interface Deletion {
  path: string;
  deleted: AppAction;
  change: Change;
  title: string;
  message: string;
}

/** Deletes a session and tells the user the outcome. Resolves to true if the session was deleted. */
const deleteAndShowResult =
  ({ path, deleted, change, title, message }: Deletion): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    const isGone = await dispatch(sendChange(() => api.delete(path, { expectsData: true }), deleted, change));
    if (!api.signal.aborted) {
      showAlert(title, isGone ? message : translate('error.An error occurred'));
    }
    return isGone;
  };

export const deleteSession = (sessionId: number, startTime: number) =>
  deleteAndShowResult({
    path: DELETE_SYNCED_SESSION({ sessionId }),
    deleted: SESSION_DELETE_SUCCESS({ sessionId, startTime }),
    change: { subject: 'sessions', ...daysOf(startTime), sessionId },
    title: translate('common.Delete session'),
    message: translate('sessionActions.Session deleted successfully'),
  });

export const deletePlannedSession = (session: PlannedSession) =>
  deleteAndShowResult({
    path: DELETE_PLANNED_SESSION({ plannedSessionId: session.plannedSessionId }),
    deleted: PLANNED_SESSION_DELETE_SUCCESS(session),
    change: { subject: 'schedule', ...daysOf(session.time) },
    title: translate('sessionActions.Delete Planned Session'),
    message: translate('sessionActions.Planned Session deleted successfully'),
  });
