import { deleteSession } from '@/calendar/deleteSession';
import { askToDeleteSession } from '@/common/alerts/askToDeleteSession';
import { canChangeAccount } from '@/common/alerts/canChangeAccount';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';

/**
 * Asks the user to confirm, then deletes the session. `startTime` is in milliseconds, `loss` tells the user what is
 * lost. Resolves to true when the session is deleted.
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
