import { createAction } from '@reduxjs/toolkit';

/**
 * The user has opened this scene from a link, a push or a pop-up, so no other pop-up may cover it. Null once they
 * have left it.
 */
export const SET_SCENE_FROM_OUTSIDE = createAction<string | null>('SCENE_FOLLOWED');
