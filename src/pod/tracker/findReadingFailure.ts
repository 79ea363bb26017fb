import { POD } from '@/core/api/endpoints';
import { failureOf } from '@/core/api/RequestFailure';
import type { AppThunk } from '@/core/store/AppThunk';
import { PodMode } from '@/pod/PodMode';
import { DeviceType } from '@/pod/PodRecord';
import { UNPAIR_POD_SUCCESS } from '@/pod/podActions';

/** What the tracker's card does not tell by itself. */
export type ReadingFailure = 'serverSilent' | 'sessionsUnread';

/**
 * Finds out why a reading that has just ended told less than it should. Another phone may have unpaired the
 * pod: the server then lists none, and this phone lets go of it too.
 */
export const findReadingFailure =
  (): AppThunk<Promise<ReadingFailure | null>> =>
  async (dispatch, getState, { api }) => {
    const { pairedPod, podMode, snapshots } = getState().pod;
    const isPodSilent = podMode === PodMode.Unknown;
    // The sessions of newer pods are listed apart from their state.
    const hasSessions = snapshots !== null || pairedPod?.deviceType === DeviceType.K5;
    if (!pairedPod || (!isPodSilent && hasSessions)) {
      return null;
    }
    try {
      const { data } = await api.plain.get(POD);
      if (Array.isArray(data) && data.length === 0) {
        dispatch(UNPAIR_POD_SUCCESS());
        return null;
      }
      return isPodSilent ? null : 'sessionsUnread';
    } catch (error) {
      return failureOf(error).kind === 'ended' ? null : 'serverSilent';
    }
  };
