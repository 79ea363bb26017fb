import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { saveOrShowError } from './saveOrShowError';

/** Makes a change on the server, and shows its success to a user who has not gone elsewhere in the meantime. */
export const saveAndShowSuccess =
  (change: AppThunk<Promise<boolean>>, showSuccess: () => void): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const scene = router.currentScene();
    const isSaved = await dispatch(saveOrShowError(change));
    if (isSaved && router.currentScene() === scene) {
      showSuccess();
    }
    return isSaved;
  };
