import { showAlert } from '@/common/alerts/alertUtil';
import { DELETE_PLANNED_SESSION, DELETE_SYNCED_SESSION } from '@/core/api/endpoints';
import { logError } from '@/core/log';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import { PLANNED_SESSION_DELETE_SUCCESS, SESSION_DELETE_SUCCESS } from './calendarSlice';
import type { PlannedSession } from './DayCards';

/** Deletes a session and tells the user the outcome. Resolves to true when it is gone. */
const deleteAt =
  (path: string, deleted: AppAction, title: string, message: string): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    const isGone = await api.delete(path).then(({ data }) => Boolean(data), refuse);
    if (isGone) {
      dispatch(deleted);
    }
    if (!api.signal.aborted) {
      showAlert(title, isGone ? message : translate('error.An error occurred'));
    }
    return isGone;
  };

const refuse = (error: unknown) => {
  logError(error);
  return false;
};

export const deleteSession = (sessionId: number, startTime: number) =>
  deleteAt(
    DELETE_SYNCED_SESSION({ sessionId }),
    SESSION_DELETE_SUCCESS({ sessionId, startTime }),
    translate('common.Delete session'),
    translate('sessionActions.Session deleted successfully'),
  );

export const deletePlannedSession = (session: PlannedSession) =>
  deleteAt(
    DELETE_PLANNED_SESSION({ plannedSessionId: session.plannedSessionId }),
    PLANNED_SESSION_DELETE_SUCCESS(session),
    translate('sessionActions.Delete Planned Session'),
    translate('sessionActions.Planned Session deleted successfully'),
  );
