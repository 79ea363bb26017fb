import { showSaveFailure } from '@/common/alerts/showSaveFailure';
import type { AppThunk } from '@/core/store/AppThunk';

/** Tells the user when the server did not take a change. Resolves to true when it did. */
export const withSaveFailure =
  (change: AppThunk<Promise<boolean>>): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    const isSaved = await dispatch(change);
    if (!isSaved && !api.signal.aborted) {
      showSaveFailure();
    }
    return isSaved;
  };
