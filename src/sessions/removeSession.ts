import { loadCardsForDay, loadSessionDaysInTimeFrame } from '@/calendar/days';
import { deleteSession } from '@/calendar/deleteSession';
import { askToDeleteSession } from '@/common/alerts/askToDeleteSession';
import { canReachServer } from '@/common/alerts/canReachServer';
import type { AppThunk } from '@/core/store/AppThunk';
import { MILLIS_IN_DAY, timestampToDayStart } from '@/core/time/time';
import { translate } from '@/i18n/translate';
import { refreshProfileValues } from '@/profile/loadProfile';
import { getLatestSession } from '@/sessions/latest/latestSession';

/**
 * Asks whether the session may go, deletes it, and reloads what counted it in. `startTime` is in milliseconds,
 * `loss` says what goes with it. Resolves to true when it is gone.
 */
export const removeSession =
  (
    sessionId: number,
    startTime: number,
    loss = translate('common.This action will remove all performance metrics'),
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isGone =
      canReachServer() &&
      (await askToDeleteSession(loss)) &&
      (await dispatch(deleteSession(sessionId, startTime)));
    if (!isGone) {
      return false;
    }
    const { userData, home } = getState();
    if (userData.playerId) {
      const dayStart = timestampToDayStart(startTime);
      dispatch(loadCardsForDay(userData.playerId, dayStart));
      dispatch(loadSessionDaysInTimeFrame(userData.playerId, dayStart, dayStart + MILLIS_IN_DAY));
      dispatch(refreshProfileValues(userData.playerId));
      if (home.latestSession.latestSession?.sessionId === sessionId) {
        dispatch(getLatestSession(userData.playerId));
      }
    }
    return true;
  };
