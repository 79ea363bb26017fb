import type { RootState } from '@/app/rootReducer';
import type { PodRecord } from '@/pod/PodRecord';

/**
 * Call it when the reading of a pod has begun. Returns a function that tells whether its result still counts: the
 * pod may have been unpaired, the pairing that it was read for given up, or other work begun on the pod, which
 * then knows more.
 */
export const beginReading = (getState: () => RootState, { uuid }: PodRecord, pairing?: AbortSignal) => {
  const { worksBegun } = getState().pod;
  return () => {
    const { pod } = getState();
    return pod.worksBegun === worksBegun && (pairing ? !pairing.aborted : pod.pairedPod?.uuid === uuid);
  };
};
