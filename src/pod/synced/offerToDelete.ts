import { loadSessionDaysInTimeFrame } from '@/calendar/days';
import { deleteSession } from '@/calendar/deleteSession';
import { showAlert } from '@/common/alerts/alertUtil';
import { askToDeleteSession } from '@/common/alerts/askToDeleteSession';
import { canReachServer } from '@/common/alerts/canReachServer';
import { showMoreOptions } from '@/common/alerts/showMoreOptions';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import type { AppThunk } from '@/core/store/AppThunk';
import { MILLIS_IN_DAY, timestampToDayStart } from '@/core/time/time';
import { translate } from '@/i18n/translate';

const track = (label: string) => Analytics.trackEvent(screens.SyncedSessionCard, label);

const askAndDelete =
  (sessionId: number, startTime: number): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    track('Delete Session pressed');
    const isWanted = await askToDeleteSession(translate('common.You will lose all data from this session'));
    if (!isWanted || !canReachServer()) {
      return;
    }
    const isDeleted = await dispatch(deleteSession(sessionId, startTime));
    const { playerId } = getState().userData;
    if (isDeleted && playerId) {
      const dayStart = timestampToDayStart(startTime);
      dispatch(loadSessionDaysInTimeFrame(playerId, dayStart, dayStart + MILLIS_IN_DAY));
    } else if (!isDeleted && !api.signal.aborted) {
      showAlert(translate('common.Delete session'), translate('error.An error occurred'));
    }
  };

/** What can be done with a session that has no details yet. */
export const offerToDelete =
  (sessionId: number, startTime: number): AppThunk =>
  (dispatch) => {
    track('More Options Pressed');
    showMoreOptions([
      {
        text: translate('common.Delete session'),
        style: 'destructive',
        onPress: () => dispatch(askAndDelete(sessionId, startTime)),
      },
    ]);
  };
