import { showAlert } from '@/common/alerts/alertUtil';
import { DELETE_PLANNED_SESSION, DELETE_SYNCED_SESSION } from '@/core/api/endpoints';
import { logError } from '@/core/log';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import { PLANNED_SESSION_DELETE_SUCCESS, SESSION_DELETE_SUCCESS } from './calendarSlice';
import type { PlannedSession } from './DayCards';

/** Resolves to true when it is gone, and then has said so. */
const deleteAt =
  (path: string, deleted: AppAction, title: string, message: string): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    try {
      const { data } = await api.delete(path);
      if (!data) {
        return false;
      }
      dispatch(deleted);
      showAlert(title, message);
      return true;
    } catch (error) {
      logError(error);
      return false;
    }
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
