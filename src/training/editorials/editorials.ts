import { load } from '@/core/api/answers/load';
import { sendChange } from '@/core/api/changes/sendChange';
import { PRODUCT_EDITORIAL, SET_EDITORIAL_SEEN, TREVANI_EDITORIAL } from '@/core/api/endpoints';
import { listOf } from '@/core/data/schemas';
import { TREVANI_EDITORIALS_RECEIVED } from '@/core/user/userDataSlice';
import { Editorial } from './Editorial';
import { type EditorialType, PRODUCT_EDITORIALS_RECEIVED, SET_EDITORIAL_SUCCESS } from './editorialActions';

export const TREVANI_EDITORIALS_LOADING_ID = 'TREVANI_EDITORIALS_';
export const PRODUCT_EDITORIALS_LOADING_ID = 'PRODUCT_EDITORIALS_';

/** The coaching messages that fit what the user has done so far. */
export const getTrevaniEditorials = (userId: number, timezone: string) =>
  load(TREVANI_EDITORIAL, listOf(Editorial), TREVANI_EDITORIALS_RECEIVED, {
    body: { userId, timezone },
    loadingId: `${TREVANI_EDITORIALS_LOADING_ID}${userId}`,
  });

export const getProductEditorials = (userId: number, timezone: string) =>
  load(PRODUCT_EDITORIAL, listOf(Editorial), PRODUCT_EDITORIALS_RECEIVED, {
    body: { userId, timezone },
    loadingId: `${PRODUCT_EDITORIALS_LOADING_ID}${userId}`,
  });

export const setEditorialSeen = (
  userId: number,
  editorialType: (typeof EditorialType)[keyof typeof EditorialType],
) => sendChange((api) => api.patch(SET_EDITORIAL_SEEN({ userId, editorialType })), SET_EDITORIAL_SUCCESS());
