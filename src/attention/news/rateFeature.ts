import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { sendChange } from '@/core/api/changes/sendChange';
import { SEND_RATING } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import type { AppNewsItem } from './AppNewsItem';
import { AppNewsService } from './AppNewsService';

/** 1 is a thumbs-up, -1 a thumbs-down. */
export type Thumb = 1 | -1;

/** Resolves to true when the server has the rating. Until then the feature counts as unrated. */
export const rateFeature =
  (
    { appNewsGroupID, appNewsContentID }: AppNewsItem,
    featureRatingValue: Thumb,
    featureRatingDescription?: string,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const label = featureRatingValue === 1 ? 'Positive' : 'Negative';
    Analytics.trackEvent(screens.FeatureRating, label, undefined, { 'Feature Rating Message': label });
    const rating = { featureRatingValue, featureRatingDescription, appNewsContentID };
    const isSent = await dispatch(sendChange((api) => api.post(SEND_RATING, rating)));
    if (isSent) {
      dispatch(AppNewsService.setPositiveButtonClicked(appNewsGroupID));
    }
    return isSent;
  };
