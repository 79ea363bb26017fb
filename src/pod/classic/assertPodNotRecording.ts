import type { PodLink } from '@/pod/link/podLink';
import { PodMode, podModeFromRaw } from '@/pod/PodMode';
import { PodError } from '@/pod/podFailure';

/**
 * Throws when an own-brand pod is recording. Call it before any other command, even one for the lights: a recording
 * pod must not be disturbed.
 */
export const assertPodNotRecording = async (link: PodLink) => {
  if (podModeFromRaw(await link.getPodMode()) === PodMode.Active) {
    throw new PodError('recording', 'The pod is recording');
  }
};
