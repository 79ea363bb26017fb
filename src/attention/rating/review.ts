import { REVIEW } from '@/core/api/endpoints';
import { sendChange } from '@/core/api/sendChange';
import { USER_HAS_REVIEWED_APP, USER_WONT_REVIEW_APP } from '@/tabs/home/homeSlice';

/** The user has rated the app in the store, and is not asked again. */
export const userHasReviewedApp = () => sendChange((api) => api.post(REVIEW), USER_HAS_REVIEWED_APP());

/** The user never wants to be asked for a rating. */
export const userWillNeverReviewedApp = () => sendChange((api) => api.delete(REVIEW), USER_WONT_REVIEW_APP());
