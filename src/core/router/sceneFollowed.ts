import { createAction } from '@reduxjs/toolkit';

/**
 * The user has gone to a scene that a link, a push or a pop-up offered, and should find it as they asked for it. Null
 * once they have left it.
 */
export const SCENE_FOLLOWED = createAction<string | null>('SCENE_FOLLOWED');
