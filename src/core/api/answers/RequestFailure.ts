export interface ServerAnswer {
  status: number;
  data: unknown;
  /** When the phone stored this answer, in milliseconds since 1970. Undefined when the server has just sent it. */
  storedAt?: number;
}

/**
 * `refused`: the server said no. `unreachable`: no answer came, or only one that decides nothing, such as a proxy's
 * error. `ended`: the session that sent the request is over, so nothing may be shown or stored.
 */
export type FailureKind = 'refused' | 'unreachable' | 'ended';

/** A failed request's kind and answer. Leaves out the request itself, whose headers carry the token. */
export class RequestFailure extends Error {
  constructor(
    readonly kind: FailureKind,
    /** Undefined when no answer came, or a web page in its place. */
    readonly response?: ServerAnswer,
    /** True when a gateway answered that the server is down: the phone's network works. */
    readonly isServerSilent = false,
  ) {
    super(response ? `The server answered with status ${response.status}` : `The request failed: ${kind}`);
    this.name = 'RequestFailure';
  }
}

/** Anything else that was thrown says nothing about the server's decision, so it counts as no answer. */
export const failureOf = (error: unknown): RequestFailure =>
  error instanceof RequestFailure ? error : new RequestFailure('unreachable');

/** Whether nobody knows if the server has carried out the request. */
export const isUnanswered = (error: unknown) => failureOf(error).kind === 'unreachable';

export const isRefused = (error: unknown) => failureOf(error).kind === 'refused';

/**
 * Whether the server refused because of the thing itself, for example since it no longer exists. A 401 or 403 only
 * concerns the user, or comes from a load balancer.
 */
export const isGone = (error: unknown) =>
  isRefused(error) && ![401, 403].includes(failureOf(error).response?.status ?? 0);
