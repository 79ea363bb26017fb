import { router } from '@/core/router/router';
import { SCENE_FOLLOWED } from '@/core/router/sceneFollowed';
import type { AppThunk } from '@/core/store/AppThunk';
import { ATTENTION_ANSWERED, type AttentionKind } from './attentionSlice';

/** Ends an entry whose offer the user has accepted. What waits behind it must not cover the scene that opens. */
export const followOffer =
  (kind: AttentionKind, open: () => void): AppThunk =>
  (dispatch) => {
    const before = router.currentScene();
    open();
    const opened = router.currentScene();
    if (opened !== undefined && opened !== before) {
      dispatch(SCENE_FOLLOWED(opened));
    }
    dispatch(ATTENTION_ANSWERED(kind));
  };
