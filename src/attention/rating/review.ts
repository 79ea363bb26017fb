import { createAction } from '@reduxjs/toolkit';
import { sendChange } from '@/core/api/changes/sendChange';
import { REVIEW } from '@/core/api/endpoints';

export const USER_HAS_REVIEWED_APP = createAction('USER_HAS_REVIEWED_APP');
export const USER_WONT_REVIEW_APP = createAction('USER_WONT_REVIEW_APP');

/** Tells the server that the user has rated the app in the store, so that it does not ask again. */
export const userHasReviewedApp = () => sendChange((api) => api.post(REVIEW), USER_HAS_REVIEWED_APP());

/** Tells the server that the user never wants to be asked for a rating. */
export const userWillNeverReviewedApp = () => sendChange((api) => api.delete(REVIEW), USER_WONT_REVIEW_APP());
