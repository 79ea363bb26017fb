import type { AppThunk } from '@/core/store/AppThunk';
import { canReachServer } from './canReachServer';
import { showSaveFailure } from './showSaveFailure';

/** Makes a change on the server. Resolves to true when it is there; otherwise the user has been told. */
export const saveOrTell =
  (change: AppThunk<Promise<boolean>>, tellFailure = () => showSaveFailure()): AppThunk<Promise<boolean>> =>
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
