import { createAction } from '@reduxjs/toolkit';
import type { ActiveUserRecord } from './reducer';

/** Only the fields that it carries change. */
export const SET_USER_DATA = createAction<Partial<ActiveUserRecord>>('SET_USER_DATA');
export const SET_KINETAG_USER = createAction<boolean>('SET_KINETAG_USER');
export const UPDATE_IS_PROFILE_COMPLETE = createAction<boolean>('UPDATE_IS_PROFILE_COMPLETE');
export const UPDATE_EMAIL = createAction<string>('UPDATE_EMAIL');
export const CHANGE_LANGUAGE = createAction<string>('CHANGE_LANGUAGE');
/** Makes what is on screen show its texts in this language. */
export const UPDATE_FORCE_RENDER_LANG = createAction<string>('UPDATE_FORCE_RENDER_LANG');
