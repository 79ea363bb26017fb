import { SESSION_LATEST } from '@/core/api/endpoints';
import { isRecord } from '@/core/isRecord';
import { loadingStart } from '@/core/loading/loadingSlice';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { LATEST_SESSION_RECEIVED } from './homeSlice';

export const LATEST_SESSION_LOADING_ID = 'LATEST_SESSION_';

/** Loads what the home screen shows of the player's last session. */
export const getLatestSession =
  (playerId: number): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    const loaded = dispatch(loadingStart(`${LATEST_SESSION_LOADING_ID}${playerId}`));
    try {
      const { data } = await api.get(SESSION_LATEST({ playerId }));
      if (isRecord(data)) {
        dispatch(LATEST_SESSION_RECEIVED(data));
      }
    } catch (error) {
      logError(error);
    } finally {
      loaded();
    }
  };
