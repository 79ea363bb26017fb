import { SEND_RATING } from '@/core/api/endpoints';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import type { AppNewsItem } from './AppNewsItem';

export interface FeatureRating {
  /** 1 for liked, -1 for disliked, 0 for neither. */
  featureRatingValue: -1 | 0 | 1;
  featureRatingDescription?: string;
  appNewsContentID: AppNewsItem['appNewsContentID'];
}

export const sendRating =
  (rating: FeatureRating): AppThunk<Promise<boolean>> =>
  async (_dispatch, _getState, { api }) => {
    try {
      await api.post(SEND_RATING, rating);
      return true;
    } catch (error) {
      logError(error);
      return false;
    }
  };
