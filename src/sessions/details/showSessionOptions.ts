import { ensureOnline } from '@/common/alerts/ensureOnline';
import { showMoreOptions } from '@/common/alerts/showMoreOptions';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { AppEventBus, OPEN_INFO_MODAL } from '@/core/events/AppEventBus';
import {
  getMetricDisplayNameLocalised,
  getMetricInfoModalHeadingFromKey,
  type MetricKey,
} from '@/core/reference/metrics';
import { router } from '@/core/router/router';
import type { AppDispatch, AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import type { DialogButton } from '@/platform/dialogs/systemDialog';
import { removeSession } from '@/sessions/removeSession';
import { type SessionRecord, startOf } from './SessionRecord';
import { selectDetailsOf } from './sessionDetailsSlice';

const track = (label: string) => Analytics.trackEvent(screens.SessionDetailsMetricsScreen, label);

const removeAndLeave =
  (record: SessionRecord): AppThunk<Promise<void>> =>
  async (dispatch) => {
    track('Delete Session pressed');
    const isDeleted = await dispatch(removeSession(record.sessionId, startOf(record)));
    // The user may have left the screen meanwhile.
    if (isDeleted && router.currentScene() === 'sessionDetailsMetrics') {
      router.pop();
    }
  };

const deleteButton = (record: SessionRecord, dispatch: AppDispatch): DialogButton => ({
  text: translate('common.Delete session'),
  style: 'destructive',
  onPress: () => dispatch(removeAndLeave(record)),
});

/** Offers to explain the shown metric, to edit the session and, once it has loaded, to delete it. */
export const showSessionOptions =
  (sessionId: number, metric: MetricKey): AppThunk =>
  (dispatch, getState) => {
    track('More Options Pressed');
    const record = selectDetailsOf(sessionId)(getState()).sessionMetaDetails;
    if (!ensureOnline()) {
      return;
    }
    showMoreOptions([
      {
        text: `${translate('sessionDetailsMetricsScreen.Learn about')} ${getMetricDisplayNameLocalised(metric)}`,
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
      ...(record ? [deleteButton(record, dispatch)] : []),
    ]);
  };
