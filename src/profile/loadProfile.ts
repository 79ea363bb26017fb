import { GET_PROFILE } from '@/core/api/endpoints';
import { isRecord } from '@/core/isRecord';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { PROFILE_RECEIVED } from './profileSlice';

export const getProfile =
  (playerId: number): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    try {
      const { data } = await api.get(GET_PROFILE({ playerId }));
      if (isRecord(data)) {
        dispatch(PROFILE_RECEIVED(data));
      }
    } catch (error) {
      logError(error);
    }
  };
