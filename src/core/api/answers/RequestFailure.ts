export interface ServerAnswer {
  status: number;
  data: unknown;
  /** When it was stored, for one that the phone's store gives in the server's place. */
  storedAt?: number;
}

/**
 * `refused`: the server answered that it won't. `unreachable`: no answer, or none of the server's own.
 * `ended`: the session that asked is over, so nothing is to be shown or stored.
 */
export type FailureKind = 'refused' | 'unreachable' | 'ended';

/** A failed request's kind and answer. Leaves out the request itself, whose headers carry the token. */
export class RequestFailure extends Error {
  constructor(
    readonly kind: FailureKind,
    /** The server's own. */
    readonly response?: ServerAnswer,
    /** The network is there, but the server's gateway got no answer either. */
    readonly isServerSilent = false,
  ) {
    super(response ? `The server answered with status ${response.status}` : `The request failed: ${kind}`);
    this.name = 'RequestFailure';
  }
}

/** Anything else that was thrown says nothing about the server's decision, so it counts as no answer. */
export const failureOf = (error: unknown): RequestFailure =>
  error instanceof RequestFailure ? error : new RequestFailure('unreachable');

/** Nobody knows what became of the request. */
export const isUnanswered = (error: unknown) => failureOf(error).kind === 'unreachable';

export const isRefused = (error: unknown) => failureOf(error).kind === 'refused';

/**
 * Refused for what was asked, as something that does not exist. 401 and 403 speak only of the user, or come from a load
 * balancer.
 */
export const isGone = (error: unknown) =>
  isRefused(error) && ![401, 403].includes(failureOf(error).response?.status ?? 0);
