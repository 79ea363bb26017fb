import type { AppThunk } from '@/core/store/AppThunk';
import { loadPod } from '@/pod/pairing/pairing';
import { readUsersPods } from '@/pod/pairing/serverPod';
import { POD_LOST } from '@/pod/podActions';
import { watchForNewWork } from '@/pod/watchForNewWork';

/**
 * After failed work on the pod, asks the server whether it still belongs to the user: another phone may have
 * unpaired or replaced it. If so, this phone forgets the pod too, and loads the one that the server lists.
 */
export const reconcilePairedPod =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    const { pairedPod, failureReason } = getState().pod;
    if (!pairedPod || !failureReason) {
      return;
    }
    const isSuperseded = watchForNewWork(getState);
    const pods = await readUsersPods(api.direct).catch(() => null);
    if (!pods || pods.some(({ uuid }) => uuid === pairedPod.uuid) || isSuperseded()) {
      return;
    }
    dispatch(POD_LOST());
    if (pods.length > 0) {
      await dispatch(loadPod());
    }
  };
