import type { AppThunk } from '@/core/store/AppThunk';
import type { PodRecord } from '@/pod/PodRecord';
import { stopPolling } from '@/pod/polling/polling';

/** Sends the paired pod a command. Resolves to its result, or to null if no pod is paired or it is busy. */
export const executePodCommand =
  <Result>(command: (pod: PodRecord) => AppThunk<Promise<Result>>): AppThunk<Promise<Result | null>> =>
  async (dispatch, getState) => {
    const { pairedPod, isBusy } = getState().pod;
    if (!pairedPod || isBusy) {
      return null;
    }
    dispatch(stopPolling());
    return dispatch(command(pairedPod));
  };
