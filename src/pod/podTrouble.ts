import { RequestFailure } from '@/core/api/RequestFailure';
import { messageOf } from '@/pod/link/messageOf';

/**
 * What stood in the way of work on a pod, as far as the user can do something about it. `sessions`: pod and
 * server both answer, but some sessions would not go through.
 */
export type PodTrouble = 'pod' | 'battery' | 'network' | 'server' | 'signIn' | 'sessions' | 'notYours';

export interface PodFailure {
  /** For analytics; no screen shows it. */
  error: string;
  trouble: PodTrouble;
}

/** Ends a sync that brought all it could, when some sessions stay on the pod. */
export class SessionsLeftOnPod extends Error {}

/** Keeps an update from a pod that might not last until its end. */
export class BatteryTooLow extends Error {}

/** Any error that is no failed request came from the pod or its module. */
const troubleOf = (error: unknown): PodTrouble => {
  if (error instanceof SessionsLeftOnPod) {
    return 'sessions';
  }
  if (error instanceof BatteryTooLow) {
    return 'battery';
  }
  if (!(error instanceof RequestFailure)) {
    return 'pod';
  }
  if (!error.response) {
    return 'network';
  }
  return error.response.status === 401 ? 'signIn' : 'server';
};

/** Takes what was thrown, since its text alone no longer tells the cause. */
export const podFailure = (error: unknown): PodFailure => ({
  error: messageOf(error),
  trouble: troubleOf(error),
});
