import { TREVANI_EDITORIAL } from '@/core/api/endpoints';
import { isRecord } from '@/core/isRecord';
import { loadingStart } from '@/core/loading/loadingSlice';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { TREVANI_EDITORIALS_RECEIVED } from './homeSlice';

export const TREVANI_EDITORIALS_LOADING_ID = 'TREVANI_EDITORIALS_';

/** Loads the coaching messages that fit what the user has done so far. */
export const getTrevaniEditorials =
  (userId: number, timezone: string): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    const loaded = dispatch(loadingStart(`${TREVANI_EDITORIALS_LOADING_ID}${userId}`));
    try {
      const { data } = await api.post(TREVANI_EDITORIAL, { userId, timezone });
      if (Array.isArray(data)) {
        dispatch(TREVANI_EDITORIALS_RECEIVED(data.filter(isRecord)));
      }
    } catch (error) {
      logError(error);
    } finally {
      loaded();
    }
  };
