import { sendChange } from '@/core/api/changes/sendChange';
import { UPDATE_USER_METRICS, UPDATE_USER_WEIGHT_TYPE } from '@/core/api/endpoints';
import type { MetricUnit } from '@/core/reference/UnitTable';
import type { AppThunk } from '@/core/store/AppThunk';
import { createTaskQueue } from '@/platform/device/createTaskQueue';
import { PROFILE_SAVED } from '@/profile/profileSlice';
import { USER_METRICS_RECEIVED } from '@/profile/units/settingsSlice';

export type MetricWithUnit = 'distance' | 'sprintDistance' | 'topSpeed';

/** Each save carries what the ones before it have changed. */
const enqueueSave = createTaskQueue();

const idOf = (units: readonly MetricUnit[] | undefined) => (units?.[0] ? Number(units[0].unitId) : null);

/** The server takes the units of all metrics together. */
const saveMetricUnit =
  (metric: MetricWithUnit, unit: MetricUnit): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const withUnit = () => ({ ...getState().settings.userMetrics, [metric]: [unit] });
    const { distance, topSpeed, sprintDistance } = withUnit();
    const body = {
      distance: idOf(distance),
      topSpeed: idOf(topSpeed),
      sprintDistance: idOf(sprintDistance),
    };
    return dispatch(
      sendChange(
        (api) => api.patch(UPDATE_USER_METRICS, body),
        () => USER_METRICS_RECEIVED(withUnit()),
        { subject: 'units' },
      ),
    );
  };

/** Resolves to true once the server has the unit; what it writes in units is then loaded again. */
export const updateUserMetrics =
  (metric: MetricWithUnit, unit: MetricUnit): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    enqueueSave(() => dispatch(saveMetricUnit(metric, unit)));

const saveWeightType = (weightType: string) =>
  sendChange((api) => api.patch(UPDATE_USER_WEIGHT_TYPE, { weightType }), PROFILE_SAVED({ weightType }), {
    subject: 'profile',
  });

export const updateUserWeightType =
  (weightType: string): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    enqueueSave(() => dispatch(saveWeightType(weightType)));
