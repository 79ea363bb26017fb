import { GET_UNSET_SESSIONS } from '@/core/api/endpoints';
import { isRecord } from '@/core/isRecord';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import type { ServerUnsetSession } from './syncSessionsSlice';
import { UNSET_SESSIONS_RECEIVED } from './syncSessionsSlice';

const isUnsetSession = (value: unknown): value is ServerUnsetSession =>
  isRecord(value) && typeof value.deviceSessionID === 'number' && typeof value.startTime === 'number';

/** Loads the sessions that still lack their type, sport and times. Answers whether they came. */
export const getUnsetSessions =
  (playerId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    try {
      const { data } = await api.get(GET_UNSET_SESSIONS({ playerId }));
      if (!Array.isArray(data)) {
        return false;
      }
      dispatch(UNSET_SESSIONS_RECEIVED(data.filter(isUnsetSession)));
      return true;
    } catch (error) {
      logError(error);
      return false;
    }
  };
