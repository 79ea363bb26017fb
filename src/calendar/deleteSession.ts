import { showAlert } from '@/common/alerts/alertUtil';
import { DELETE_SYNCED_SESSION } from '@/core/api/endpoints';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import { SESSION_DELETE_SUCCESS } from './calendarSlice';

/** Answers whether the session is gone, and then has said so. */
export const deleteSession =
  (sessionId: number, startTime: number): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    try {
      const { data } = await api.delete(DELETE_SYNCED_SESSION({ sessionId }));
      if (!data) {
        return false;
      }
      dispatch(SESSION_DELETE_SUCCESS({ sessionId, startTime }));
      showAlert(translate('common.Delete session'), translate('sessionActions.Session deleted successfully'));
      return true;
    } catch (error) {
      logError(error);
      return false;
    }
  };
