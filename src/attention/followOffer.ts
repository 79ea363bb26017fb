import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { ATTENTION_ANSWERED, type AttentionKind, OFFER_FOLLOWED } from './attentionSlice';

/** Ends an entry whose offer the user has accepted. What waits behind it must not cover the scene that opens. */
export const followOffer =
  (kind: AttentionKind, open: () => void): AppThunk =>
  (dispatch) => {
    const before = router.currentScene();
    open();
    const opened = router.currentScene();
    if (opened !== undefined && opened !== before) {
      dispatch(OFFER_FOLLOWED(opened));
    }
    dispatch(ATTENTION_ANSWERED(kind));
  };
