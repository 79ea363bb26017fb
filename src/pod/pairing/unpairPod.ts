import type { AppThunk } from '@/core/store/AppThunk';
import { clearRecordsIfEmptied } from '@/pod/classic/uploadRecords';
import { messageOf } from '@/pod/link/messageOf';
import { disconnectFromPairedPod } from '@/pod/newer/downloadMode';
import { UNPAIR_POD_FAIL, UNPAIR_POD_SUCCESS } from '@/pod/podActions';
import { unregisterPod } from './serverPod';

/** Resolves to true when the pod no longer is the user's. */
export const unpairPod =
  (uuid: string): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    dispatch(disconnectFromPairedPod());
    // If the pod was emptied, the server must clear its records now. Later, that would remove the records of the
    // pod's next user, and their sessions would be offered to this user.
    await clearRecordsIfEmptied(api, uuid);
    try {
      await unregisterPod(api, uuid);
      dispatch(UNPAIR_POD_SUCCESS());
      return true;
    } catch (error) {
      dispatch(UNPAIR_POD_FAIL(messageOf(error)));
      return false;
    }
  };
