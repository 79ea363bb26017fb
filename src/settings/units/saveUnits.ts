import { sendChange } from '@/core/api/changes/sendChange';
import { UPDATE_USER_METRICS, UPDATE_USER_WEIGHT_TYPE } from '@/core/api/endpoints';
import type { MetricUnit } from '@/core/reference/UnitTable';
import type { AppThunk } from '@/core/store/AppThunk';
import { createTaskQueue } from '@/platform/device/createTaskQueue';
import { PROFILE_SAVED } from '@/profile/profileSlice';
import { USER_METRICS_RECEIVED } from '@/profile/units/settingsSlice';

export type MetricWithUnit = 'distance' | 'sprintDistance' | 'topSpeed';

/** Saves run one after another, since each one sends all units, including earlier changes. */
const enqueueSave = createTaskQueue();

const idOf = (units: readonly MetricUnit[] | undefined) => (units?.[0] ? Number(units[0].unitId) : null);

/** Saves one unit. The request contains the units of all metrics, because the server expects them together. */
const saveMetricUnit =
  (metric: MetricWithUnit, unit: MetricUnit): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    /** Called again after the answer, since other units may have been loaded meanwhile. */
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

/** Saves a unit and resolves to true if that worked. The app then reloads all figures that depend on the units. */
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
