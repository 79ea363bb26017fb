import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { saveOrTell } from './saveOrTell';

/** Makes a change on the server, and shows its success to a user who has not gone elsewhere in the meantime. */
export const saveAndShow =
  (change: AppThunk<Promise<boolean>>, showSuccess: () => void): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const scene = router.currentScene();
    const isSaved = await dispatch(saveOrTell(change));
    if (isSaved && router.currentScene() === scene) {
      showSuccess();
    }
    return isSaved;
  };
