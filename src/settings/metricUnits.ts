import {
  GET_SYSTEM_METRICS,
  GET_USER_METRICS,
  UPDATE_USER_METRICS,
  UPDATE_USER_WEIGHT_TYPE,
} from '@/core/api/endpoints';
import { load } from '@/core/api/load';
import { logError } from '@/core/log';
import { UnitTable } from '@/core/reference/metrics';
import type { AppThunk } from '@/core/store/AppThunk';
import { SYSTEM_METRICS_RECEIVED, USER_METRICS_RECEIVED } from './settingsSlice';

export const getSystemMetrics = () => load(GET_SYSTEM_METRICS, UnitTable, SYSTEM_METRICS_RECEIVED);

export const getUserMetrics = () => load(GET_USER_METRICS, UnitTable, USER_METRICS_RECEIVED);

const save =
  (path: string, body: object): AppThunk<Promise<boolean>> =>
  async (_dispatch, _getState, { api }) => {
    try {
      await api.patch(path, body);
      return true;
    } catch (error) {
      logError(error);
      return false;
    }
  };

interface ChosenUnits {
  distance: string;
  topSpeed: string;
  sprintDistance: string;
}

/** Takes unit ids. Figures that were loaded before keep their old units: load them again. */
export const updateUserMetrics = ({ distance, topSpeed, sprintDistance }: ChosenUnits) =>
  save(UPDATE_USER_METRICS, {
    distance: Number(distance),
    topSpeed: Number(topSpeed),
    sprintDistance: Number(sprintDistance),
  });

export const updateUserWeightType = (weightType: string) => save(UPDATE_USER_WEIGHT_TYPE, { weightType });
