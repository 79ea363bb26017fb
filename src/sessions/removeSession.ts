import { deleteSession } from '@/calendar/deleteSession';
import { askToDeleteSession } from '@/common/alerts/askToDeleteSession';
import { ensureChangesAllowed } from '@/common/alerts/ensureChangesAllowed';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';

/**
 * Asks the user to confirm, then deletes the session. `startTime` is in milliseconds, and `warning` says what will
 * be lost. Resolves to true if the session was deleted.
 */
export const removeSession =
  (
    sessionId: number,
    startTime: number,
    warning = translate('common.This action will remove all performance metrics'),
  ): AppThunk<Promise<boolean>> =>
  async (dispatch) =>
    dispatch(ensureChangesAllowed()) &&
    (await askToDeleteSession(warning)) &&
    (await dispatch(deleteSession(sessionId, startTime)));
