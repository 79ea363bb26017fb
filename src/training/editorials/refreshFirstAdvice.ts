import type { AppThunk } from '@/core/store/AppThunk';
import { getTimeZone } from '@/platform/device/timeZone';
import { getTrevaniEditorials } from './editorials';

/** Reloads a new user's coaching messages, which depend on what the user has planned. */
export const refreshFirstAdvice = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { isFTU, userId } = getState().userData;
  if (isFTU && userId !== null) {
    await dispatch(getTrevaniEditorials(userId, await getTimeZone()));
  }
};
