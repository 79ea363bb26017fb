import { createAction } from '@reduxjs/toolkit';
import type { RequestFailure, ServerAnswer } from '../../core/api/RequestFailure';

/** Null: the player has no picture. */
export const AVATAR_UPDATE_IMAGE = createAction<{ avatarUri: string | null }>('AVATAR_UPDATE_IMAGE');
export const AVATAR_SAVE_SUCCESS = createAction<{ response: ServerAnswer }>('AVATAR_SAVE_SUCCESS');
/** The removal reports its failure by the same name. */
export const AVATAR_SAVE_FAILED = createAction<{ error: RequestFailure }>('AVATAR_SAVE_FAILED');
export const AVATAR_REMOVE_SUCCESS = createAction<{ response: ServerAnswer }>('AVATAR_REMOVE_SUCCESS');
