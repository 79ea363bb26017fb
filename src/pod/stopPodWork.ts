import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { BleManager } from './link/BleManager';
import { endDownloadMode } from './newer/downloadMode';

/** A sign-out should not wait longer than this for a pod that may be out of reach. */
const MAX_WAIT_MS = 5000;

/**
 * Called at a sign-out. Ends all work on pods except firmware updates, resets the lights that show a transfer, and
 * ends download mode.
 */
export const stopPodWork = (): AppThunk<Promise<void>> => async (dispatch) => {
  const stopped = Promise.all([BleManager.resetBleModule(), dispatch(endDownloadMode())]);
  await Promise.race([stopped, sleep(MAX_WAIT_MS)]);
};
