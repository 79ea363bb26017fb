import type { AppThunk } from '@/core/store/AppThunk';
import { canChangeAccount } from './canChangeAccount';
import { canReachServer } from './canReachServer';
import { showSaveFailure } from './showSaveFailure';

/**
 * Sends something to the server. Resolves to true if it was saved. If not, an alert says so, unless the user has
 * signed out.
 */
export const sendOrTell =
  (change: AppThunk<Promise<boolean>>, tellFailure = () => showSaveFailure()): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    if (!canReachServer()) {
      return false;
    }
    const isSaved = await dispatch(change);
    if (!isSaved && !api.signal.aborted) {
      await tellFailure();
    }
    return isSaved;
  };

/** Like `sendOrTell`, for a change of the account, which the demo and a shop's phone don't allow. */
export const saveOrTell =
  (change: AppThunk<Promise<boolean>>, tellFailure?: () => void): AppThunk<Promise<boolean>> =>
  async (dispatch) =>
    dispatch(canChangeAccount()) && dispatch(sendOrTell(change, tellFailure));
