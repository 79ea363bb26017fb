import type { AppThunk } from '@/core/store/AppThunk';
import { getTimeZone } from '@/platform/device/timeZone';
import { getTrevaniEditorials } from './editorials';

/** A new user's coaching messages depend on what they have planned. */
export const refreshFirstAdvice = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { isFTU, userId } = getState().userData;
  if (isFTU && userId !== null) {
    await dispatch(getTrevaniEditorials(userId, await getTimeZone()));
  }
};
