import { RequestFailure } from '@/core/api/answers/RequestFailure';
import { isTokenRefused } from '@/core/api/answers/serverErrors';
import { logError } from '@/core/log';
import { messageOf } from '@/pod/link/messageOf';

/**
 * Why work on a pod failed, as far as the user can act on it. `notFound`: a search for a pod to pair found none.
 * `sessions`: pod and server both answer, but some sessions could not be transferred. `firmware`: the pod answers,
 * but does not have the new firmware. `app`: our own code is at fault.
 */
export type PodFailureReason =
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
  failureReason: PodFailureReason;
}

/** Thrown where the code knows why the work failed. */
export class PodError extends Error {
  constructor(
    readonly failureReason: PodFailureReason,
    message: string,
  ) {
    super(message);
  }
}

/** Whether the cause of the failure is unknown. */
export const isUnexplained = (failureReason: PodFailureReason) =>
  failureReason === 'pod' || failureReason === 'app';

const PROGRAMMING_ERRORS = [TypeError, ReferenceError, RangeError];

/** Blames the pod for every error that is not a `PodError`, a programming error or a failed request. */
const reasonOf = (error: unknown): PodFailureReason => {
  if (error instanceof PodError) {
    return error.failureReason;
  }
  if (PROGRAMMING_ERRORS.some((kind) => error instanceof kind)) {
    logError(error);
    return 'app';
  }
  if (!(error instanceof RequestFailure)) {
    return 'pod';
  }
  if (!error.response && !error.isServerDown) {
    return 'network';
  }
  return isTokenRefused(error) ? 'signIn' : 'server';
};

/** Takes the error itself, since its message alone does not show the cause. */
export const podFailure = (error: unknown): PodFailure => ({
  error: messageOf(error),
  failureReason: reasonOf(error),
});
