import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { LOAD_POD_FAIL } from '@/pod/podActions';
import { unregisterPod } from './serverPod';

const PAUSE_MS = 250;

/**
 * Unregisters a pod that was found after the user had cancelled the pairing. If the user's next search finds the
 * same pod, it stays registered.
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
