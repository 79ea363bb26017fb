import { canReachServer } from '@/common/alerts/canReachServer';
import { showMoreOptions } from '@/common/alerts/showMoreOptions';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { AppEventBus, OPEN_INFO_MODAL } from '@/core/events/AppEventBus';
import { getMetricFromKey, getMetricInfoModalHeadingFromKey, type MetricKey } from '@/core/reference/metrics';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { timestampToMillis } from '@/core/time/time';
import { translate } from '@/i18n/translate';
import { removeSession } from '@/sessions/removeSession';
import { selectDetailsOf } from './sessionDetailsSlice';

const track = (label: string) => Analytics.trackEvent(screens.SessionDetailsMetricsScreen, label);

const removeAndLeave =
  (sessionId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    track('Delete Session pressed');
    const record = selectDetailsOf(sessionId)(getState()).sessionMetaDetails;
    const isGone = record && (await dispatch(removeSession(sessionId, timestampToMillis(record.startTime))));
    // The user may have left meanwhile.
    if (isGone && router.currentScene() === 'sessionDetailsMetrics') {
      router.pop();
    }
  };

/** What can be done with the session that is shown: read about its metric, edit it, delete it. */
export const offerOptions =
  (sessionId: number, metric: MetricKey): AppThunk =>
  (dispatch) => {
    track('More Options Pressed');
    if (!canReachServer()) {
      return;
    }
    showMoreOptions([
      {
        text: `${translate('sessionDetailsMetricsScreen.Learn about')} ${getMetricFromKey(metric)}`,
        onPress: () =>
          AppEventBus.emit(OPEN_INFO_MODAL, {
            heading: getMetricInfoModalHeadingFromKey(metric),
            key: `sd_${metric}`,
            sectionIndex: 0,
          }),
      },
      {
        text: translate('common.Edit Session'),
        onPress: () =>
          router.open('sessionSetup', { sessionId, isEditExisting: true, isSessionDetailsFlow: true }),
      },
      {
        text: translate('common.Delete session'),
        style: 'destructive',
        onPress: () => dispatch(removeAndLeave(sessionId)),
      },
    ]);
  };
