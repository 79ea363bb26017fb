import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { LOAD_POD_FAIL } from '@/pod/podActions';
import { unregisterPod } from './serverPod';

const PAUSE_MS = 250;

/**
 * Unregisters a pod that was found for a pairing which the user had given up by then. Their next search may
 * run already and find the same pod, which then stays theirs.
 */
export const unregisterUnwantedPod =
  (uuid: string): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    while (getState().pod.isPairing) {
      await sleep(PAUSE_MS);
    }
    if (getState().pod.pairedPod?.uuid !== uuid) {
      await unregisterPod(api, uuid).catch((error: unknown) => dispatch(LOAD_POD_FAIL(error)));
    }
  };
