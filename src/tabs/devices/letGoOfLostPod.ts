import { POD } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { POD_LOST } from '@/pod/podActions';
import { watchWork } from '@/pod/watchWork';

/**
 * Run this after work on the pod that may have failed. Another phone may have unpaired the pod: the server then
 * lists none, and this phone lets go of it too.
 */
export const letGoOfLostPod =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    const { pairedPod, trouble } = getState().pod;
    if (!pairedPod || !trouble) {
      return;
    }
    const isOvertaken = watchWork(getState);
    const answer = await api.plain.get(POD).catch(() => null);
    if (Array.isArray(answer?.data) && answer.data.length === 0 && !isOvertaken()) {
      dispatch(POD_LOST());
    }
  };
