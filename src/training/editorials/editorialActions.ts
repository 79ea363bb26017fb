import { createAction } from '@reduxjs/toolkit';
import type { Editorial } from './Editorial';

/** The server's numbers for the two lists of editorials. */
export const EditorialType = { coaching: 1, product: 2 } as const;

export const PRODUCT_EDITORIALS_RECEIVED = createAction<Editorial[]>('PRODUCT_EDITORIALS_RECEIVED');
export const SET_EDITORIAL_SUCCESS = createAction('SET_EDITORIAL_SUCCESS');
