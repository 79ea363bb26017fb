import type { AppThunk } from '@/core/store/AppThunk';
import { ensureChangesAllowed } from './ensureChangesAllowed';
import { ensureOnline } from './ensureOnline';
import { showSaveFailure } from './showSaveFailure';

/**
 * Sends a change to the server. Resolves to true if it was saved. If not, an alert says so, unless the user has
 * signed out.
 */
export const sendOrShowError =
  (change: AppThunk<Promise<boolean>>, showError = () => showSaveFailure()): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    if (!ensureOnline()) {
      return false;
    }
    const isSaved = await dispatch(change);
    if (!isSaved && !api.signal.aborted) {
      await showError();
    }
    return isSaved;
  };

/** Like `sendOrShowError`, but for changes that the demo and a shop's phone don't allow. */
export const saveOrShowError =
  (change: AppThunk<Promise<boolean>>, showError?: () => void): AppThunk<Promise<boolean>> =>
  async (dispatch) =>
    dispatch(ensureChangesAllowed()) && dispatch(sendOrShowError(change, showError));
