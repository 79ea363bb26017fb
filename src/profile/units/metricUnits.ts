import { load } from '@/core/api/answers/load';
import { GET_SYSTEM_METRICS, GET_USER_METRICS } from '@/core/api/endpoints';
import { UnitTable } from '@/core/reference/UnitTable';
import type { AppThunk } from '@/core/store/AppThunk';
import { SYSTEM_METRICS_RECEIVED, USER_METRICS_RECEIVED } from './settingsSlice';

const getSystemMetrics = () => load(GET_SYSTEM_METRICS, UnitTable, SYSTEM_METRICS_RECEIVED);

export const getUserMetrics = () => load(GET_USER_METRICS, UnitTable, USER_METRICS_RECEIVED);

/** Loads the units that the server offers, and those that the user has chosen. */
export const loadUnits = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const results = await Promise.all([dispatch(getSystemMetrics()), dispatch(getUserMetrics())]);
  return results.every(Boolean);
};
