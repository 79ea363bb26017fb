import { SEND_SYNC_REMINDER } from '@/core/api/endpoints';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';

/** Asks players to sync their pods. Resolves to true when the server has taken it on. */
export const sendSyncReminder =
  (squadId: number, userIds: readonly number[], requesterName: string): AppThunk<Promise<boolean>> =>
  async (_dispatch, _getState, { api }) => {
    try {
      await api.post(SEND_SYNC_REMINDER, { squadId, userIds, requesterName });
      return true;
    } catch (error) {
      logError(error);
      return false;
    }
  };
