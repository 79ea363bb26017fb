import type { RootState } from '@/app/rootReducer';
import type { PodRecord } from '@/pod/PodRecord';
import { watchForNewWork } from '@/pod/watchForNewWork';

/**
 * Call this when the reading of a pod begins. The returned function says whether the result still counts: the pod
 * may have been unpaired, its pairing cancelled, or other work begun meanwhile.
 */
export const watchReading = (getState: () => RootState, { uuid }: PodRecord, pairing?: AbortSignal) => {
  const hasWorkBegun = watchForNewWork(getState);
  return () => !hasWorkBegun() && (pairing ? !pairing.aborted : getState().pod.pairedPod?.uuid === uuid);
};
