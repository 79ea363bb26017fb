import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { familyOf } from '@/pod/familyOf';
import type { PodRecord } from '@/pod/PodRecord';
import { withPodBusy } from './withPodBusy';

/** The longest time that the user has to wait for a pod, which may be out of reach. */
const MAX_WAIT_MS = 10_000;

const queryPod =
  (pod: PodRecord): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    try {
      return (await dispatch(familyOf(pod).list(pod))).mayHaveUnsyncedSessions;
    } catch {
      return true;
    }
  };

/** Asks the pod whether it may hold unsynced sessions: it may have recorded since it was last read. */
export const mayHaveUnsyncedSessions = (pod: PodRecord): AppThunk<Promise<boolean>> =>
  withPodBusy((dispatch) => Promise.race([dispatch(queryPod(pod)), sleep(MAX_WAIT_MS).then(() => true)]));
