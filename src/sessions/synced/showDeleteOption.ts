import { showMoreOptions } from '@/common/alerts/showMoreOptions';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import { removeSession } from '@/sessions/removeSession';

const track = (label: string) => Analytics.trackEvent(screens.SyncedSessionCard, label);

/** Offers to delete a session that has no details yet. */
export const showDeleteOption =
  (sessionId: number, startTime: number): AppThunk =>
  (dispatch) => {
    const remove = () => {
      track('Delete Session pressed');
      const warning = translate('common.You will lose all data from this session');
      dispatch(removeSession(sessionId, startTime, warning));
    };
    track('More Options Pressed');
    showMoreOptions([{ text: translate('common.Delete session'), style: 'destructive', onPress: remove }]);
  };
