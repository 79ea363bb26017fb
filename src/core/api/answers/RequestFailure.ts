export interface ServerAnswer {
  status: number;
  data: unknown;
  /** When the phone stored this answer, in milliseconds since 1970. Undefined when the server has just sent it. */
  storedAt?: number;
}

/**
 * `refused`: the server rejected the request. `unreachable`: no answer, or an error that leaves the result open.
 * `cancelled`: the user has signed out or cancelled the request, so nothing may be shown or stored.
 */
export type FailureKind = 'refused' | 'unreachable' | 'cancelled';

/** A failed request's kind and answer. Leaves out the request itself, whose headers carry the token. */
export class RequestFailure extends Error {
  constructor(
    readonly kind: FailureKind,
    /** Undefined when no answer arrived, or when a web page arrived instead. */
    readonly response?: ServerAnswer,
    /** True when a gateway answered that the server is down: the phone's network works. */
    readonly isServerDown = false,
  ) {
    super(response ? `The server answered with status ${response.status}` : `The request failed: ${kind}`);
    this.name = 'RequestFailure';
  }
}

/** Errors of any other kind say nothing about the server's decision, so they count as `unreachable`. */
export const failureOf = (error: unknown): RequestFailure =>
  error instanceof RequestFailure ? error : new RequestFailure('unreachable');

/** Whether it is unknown if the server has carried out the request. */
export const isUnanswered = (error: unknown) => failureOf(error).kind === 'unreachable';

export const isRefused = (error: unknown) => failureOf(error).kind === 'refused';

/**
 * Whether the server refused because of the requested item, for example because it no longer exists. A 401 or 403
 * only concerns the user, or comes from a load balancer.
 */
export const isGone = (error: unknown) =>
  isRefused(error) && ![401, 403].includes(failureOf(error).response?.status ?? 0);
