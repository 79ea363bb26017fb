import type { DeletableResult } from '@/core/api/answers/loadDeletable';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { saveOrShowError } from './saveOrShowError';

/** Saves a change on the server, then calls `showSuccess` if the user is still on the same screen. */
export const saveAndShowSuccess =
  (change: AppThunk<Promise<DeletableResult>>, showSuccess: () => void): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isStillShown = router.trackShownScene();
    const isSaved = await dispatch(saveOrShowError(change));
    if (isSaved && isStillShown()) {
      showSuccess();
    }
    return isSaved;
  };
