import type { AppThunk } from '@/core/store/AppThunk';
import { router } from './router';
import { SCENE_FOLLOWED } from './sceneFollowed';

/** Leads the user to what a link, a push or a pop-up offers. Nothing is noted where `open` leads nowhere. */
export const followScene =
  (open: () => void): AppThunk =>
  (dispatch) => {
    const before = router.currentScene();
    open();
    const opened = router.currentScene();
    if (opened !== undefined && opened !== before) {
      dispatch(SCENE_FOLLOWED(opened));
    }
  };
