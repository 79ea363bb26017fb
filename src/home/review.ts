import { REVIEW } from '@/core/api/endpoints';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { USER_HAS_REVIEWED_APP, USER_WONT_REVIEW_APP } from './homeSlice';

/** The user has rated the app in the store, and is not asked again. */
export const userHasReviewedApp =
  (): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    try {
      await api.post(REVIEW);
      dispatch(USER_HAS_REVIEWED_APP());
      return true;
    } catch (error) {
      logError(error);
      return false;
    }
  };

/** The user never wants to be asked for a rating. */
export const userWillNeverReviewedApp =
  (): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    try {
      await api.delete(REVIEW);
      dispatch(USER_WONT_REVIEW_APP());
      return true;
    } catch (error) {
      logError(error);
      return false;
    }
  };
