import { canReachServer } from '@/common/alerts/canReachServer';
import { showSaveFailure } from '@/common/alerts/showSaveFailure';
import type { AppThunk } from '@/core/store/AppThunk';

/** Makes a change on the server. Resolves to true when it is there; else the user has been told. */
export const saveOrTell =
  (change: AppThunk<Promise<boolean>>, tellFailure = showSaveFailure): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    if (!canReachServer()) {
      return false;
    }
    const isSaved = await dispatch(change);
    if (!isSaved && !api.signal.aborted) {
      tellFailure();
    }
    return isSaved;
  };
