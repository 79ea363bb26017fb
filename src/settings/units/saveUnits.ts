import { readAnswer } from '@/core/api/answers/readAnswer';
import { sendSurely, WHAT_BECAME_OF_IT } from '@/core/api/changes/makeSure';
import { sendChange } from '@/core/api/changes/sendChange';
import { untilAnswered } from '@/core/api/changes/untilAnswered';
import { GET_USER_METRICS, UPDATE_USER_METRICS, UPDATE_USER_WEIGHT_TYPE } from '@/core/api/endpoints';
import { type MetricUnit, UnitTable } from '@/core/reference/UnitTable';
import type { AppThunk } from '@/core/store/AppThunk';
import { oneAtATime } from '@/platform/device/oneAtATime';
import { refreshProfileData } from '@/profile/loadProfile';
import { PROFILE_RECEIVED } from '@/profile/profileSlice';
import { sendToProfile } from '@/profile/sendToProfile';
import { USER_METRICS_RECEIVED } from '@/profile/units/settingsSlice';
import { reloadFigures } from './reloadFigures';

export type MetricWithUnit = 'distance' | 'sprintDistance' | 'topSpeed';

/** Each save carries what the ones before it have changed. */
const inTurn = oneAtATime();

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
    const isSaved = await dispatch(
      sendChange((api) =>
        sendSurely(
          untilAnswered(() => api.patch(UPDATE_USER_METRICS, body)),
          async () => {
            const used = readAnswer(UnitTable, await api.plain.get(GET_USER_METRICS, WHAT_BECAME_OF_IT));
            return idOf(used[metric]) === idOf([unit]);
          },
        ),
      ),
    );
    if (isSaved) {
      dispatch(USER_METRICS_RECEIVED(withUnit()));
      dispatch(reloadFigures());
    }
    return isSaved;
  };

/** Resolves to true once the server has the unit; what it writes in units is then loaded again. */
export const updateUserMetrics =
  (metric: MetricWithUnit, unit: MetricUnit): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    inTurn(() => dispatch(saveMetricUnit(metric, unit)));

const saveWeightType =
  (weightType: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { playerId } = getState().userData;
    const isSaved = await dispatch(
      sendChange((api) =>
        sendToProfile(
          api,
          playerId ?? 0,
          () => api.patch(UPDATE_USER_WEIGHT_TYPE, { weightType }),
          (profile) => profile.weightType === weightType,
        ),
      ),
    );
    const { profileData } = getState().profile;
    if (isSaved && profileData && playerId !== null) {
      dispatch(PROFILE_RECEIVED({ ...profileData, weightType }));
      dispatch(refreshProfileData(playerId));
    }
    return isSaved;
  };

export const updateUserWeightType =
  (weightType: string): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    inTurn(() => dispatch(saveWeightType(weightType)));
