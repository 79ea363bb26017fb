import { RequestFailure } from '@/core/api/answers/RequestFailure';
import { isTokenRefused } from '@/core/api/answers/serverErrors';
import { logError } from '@/core/log';
import { messageOf } from '@/pod/link/messageOf';

/**
 * What stood in the way of work on a pod, as far as the user can do something about it. `notFound`: a search for a
 * pod to pair found none. `sessions`: pod and server both answer, but some sessions would not go through.
 * `firmware`: the pod answers, but does not have the new firmware. `app`: our own code is at fault.
 */
export type PodTrouble =
  | 'permission'
  | 'pod'
  | 'app'
  | 'notFound'
  | 'battery'
  | 'recording'
  | 'firmware'
  | 'network'
  | 'server'
  | 'signIn'
  | 'sessions'
  | 'phoneFull'
  | 'notYours';

export interface PodFailure {
  /** For analytics; no screen shows it. */
  error: string;
  trouble: PodTrouble;
}

/** Thrown where the cause is known. */
export class PodError extends Error {
  constructor(
    readonly trouble: PodTrouble,
    message: string,
  ) {
    super(message);
  }
}

/** Nobody knows more than that the work on the pod failed. */
export const isUnexplained = (trouble: PodTrouble) => trouble === 'pod' || trouble === 'app';

const PROGRAMMING_ERRORS = [TypeError, ReferenceError, RangeError];

/** Any other error that is no failed request came from the pod or its module. */
const troubleOf = (error: unknown): PodTrouble => {
  if (error instanceof PodError) {
    return error.trouble;
  }
  if (PROGRAMMING_ERRORS.some((kind) => error instanceof kind)) {
    logError(error);
    return 'app';
  }
  if (!(error instanceof RequestFailure)) {
    return 'pod';
  }
  if (!error.response && !error.isServerSilent) {
    return 'network';
  }
  return isTokenRefused(error) ? 'signIn' : 'server';
};

/** Takes what was thrown, since its text alone no longer tells the cause. */
export const podFailure = (error: unknown): PodFailure => ({
  error: messageOf(error),
  trouble: troubleOf(error),
});
