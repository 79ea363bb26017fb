import type { RootState } from '@/app/rootReducer';
import type { PodRecord } from '@/pod/PodRecord';
import { watchForNewWork } from '@/pod/watchForNewWork';

/**
 * Call it when the reading of a pod has begun. Returns a function that tells whether its result still counts: the
 * pod may have been unpaired, the pairing that it was read for given up, or other work begun.
 */
export const watchReading = (getState: () => RootState, { uuid }: PodRecord, pairing?: AbortSignal) => {
  const isSuperseded = watchForNewWork(getState);
  return () => !isSuperseded() && (pairing ? !pairing.aborted : getState().pod.pairedPod?.uuid === uuid);
};
