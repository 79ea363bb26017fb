import type { PodRecord } from '@/pod/PodRecord';
import type { PodState } from '@/pod/podSlice';

/**
 * Whether it still matters what a pod says: it may have been unpaired meanwhile, or the pairing that it was
 * read for was given up.
 */
export const isWanted = ({ pairedPod }: PodState, { uuid }: PodRecord, pairing?: AbortSignal) =>
  pairing ? !pairing.aborted : pairedPod?.uuid === uuid;
