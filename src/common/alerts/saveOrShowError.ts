import type { DeletableResult } from '@/core/api/answers/loadDeletable';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import { showAlert } from './alertUtil';
import { ensureChangesAllowed } from './ensureChangesAllowed';
import { ensureOnline } from './ensureOnline';
import { showSaveFailure } from './showSaveFailure';

/**
 * Sends a change to the server. Resolves to true if it was saved. If not, an alert says so, unless the user has
 * signed out. If another phone has deleted the edited item, the alert says that instead and closes the screen.
 */
export const sendOrShowError =
  (
    change: AppThunk<Promise<DeletableResult>>,
    showError = () => showSaveFailure(),
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    if (!ensureOnline()) {
      return false;
    }
    const isStillShown = router.trackShownScene();
    const result = await dispatch(change);
    if (result === true) {
      return true;
    }
    const hasSignedOut = api.signal.aborted;
    if (hasSignedOut) {
      return false;
    }
    const isGone = result === null;
    if (isGone) {
      const close = () => isStillShown() && router.pop();
      showAlert(translate('error.Error'), translate('common.This is no longer available'), close);
    } else {
      await showError();
    }
    return false;
  };

/** Like `sendOrShowError`, but for changes that the demo and a shop's phone don't allow. */
export const saveOrShowError =
  (change: AppThunk<Promise<DeletableResult>>, showError?: () => void): AppThunk<Promise<boolean>> =>
  async (dispatch) =>
    dispatch(ensureChangesAllowed()) && dispatch(sendOrShowError(change, showError));
