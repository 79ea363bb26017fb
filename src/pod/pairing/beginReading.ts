import type { RootState } from '@/app/rootReducer';
import type { PodRecord } from '@/pod/PodRecord';
import { watchWork } from '@/pod/watchWork';

/**
 * Call it when the reading of a pod has begun. Returns a function that tells whether its result still counts: the
 * pod may have been unpaired, the pairing that it was read for given up, or other work begun.
 */
export const beginReading = (getState: () => RootState, { uuid }: PodRecord, pairing?: AbortSignal) => {
  const isOvertaken = watchWork(getState);
  return () => !isOvertaken() && (pairing ? !pairing.aborted : getState().pod.pairedPod?.uuid === uuid);
};
