import type { PodLink } from '@/pod/link/podLink';
import { PodMode, podModeFromRaw } from '@/pod/PodMode';
import { KnownTrouble } from '@/pod/podTrouble';

/** Ask this of an own-brand pod before anything else, lights included: one that records is left alone. */
export const expectRestingPod = async (link: PodLink) => {
  if (podModeFromRaw(await link.getPodMode()) === PodMode.Active) {
    throw new KnownTrouble('recording', 'The pod is recording');
  }
};
