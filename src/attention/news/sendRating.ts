import { SEND_RATING } from '@/core/api/endpoints';
import { sendChange } from '@/core/api/sendChange';
import type { AppNewsItem } from './AppNewsItem';

export interface FeatureRating {
  /** 1 for liked, -1 for disliked, 0 for neither. */
  featureRatingValue: -1 | 0 | 1;
  featureRatingDescription?: string;
  appNewsContentID: AppNewsItem['appNewsContentID'];
}

export const sendRating = (rating: FeatureRating) => sendChange((api) => api.post(SEND_RATING, rating));
