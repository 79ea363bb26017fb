import { deleteSession } from '@/calendar/deleteSession';
import { askToDeleteSession } from '@/common/alerts/askToDeleteSession';
import { canChangeAccount } from '@/common/alerts/canChangeAccount';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';

/**
 * Asks whether the session may go, and deletes it. `startTime` is in milliseconds, `loss` says what goes with it.
 * Resolves to true when it is gone.
 */
export const removeSession =
  (
    sessionId: number,
    startTime: number,
    loss = translate('common.This action will remove all performance metrics'),
  ): AppThunk<Promise<boolean>> =>
  async (dispatch) =>
    dispatch(canChangeAccount()) &&
    (await askToDeleteSession(loss)) &&
    (await dispatch(deleteSession(sessionId, startTime)));
