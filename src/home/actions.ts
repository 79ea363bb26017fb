import { createAction } from '@reduxjs/toolkit';
import type { Editorial, LatestSessionInfo } from './reducer';

export const LATEST_SESSION_RECEIVED = createAction<LatestSessionInfo>('LATEST_SESSION_RECEIVED');
export const TREVANI_EDITORIALS_RECEIVED = createAction<Editorial[]>('TREVANI_EDITORIALS_RECEIVED');
export const PRODUCT_EDITORIALS_RECEIVED = createAction<Editorial[]>('PRODUCT_EDITORIALS_RECEIVED');
/** When the home scene was entered: its pagers then redraw. */
export const HOME_SCREEN_FORCE_UPDATE = createAction<number>('HOME_SCREEN_FORCE_UPDATE');
