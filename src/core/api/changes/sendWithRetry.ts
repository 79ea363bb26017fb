import { subjectsOf } from '@/core/api/answers/answerAge';
import { failureOf, isRefused, isUnanswered, type ServerAnswer } from '@/core/api/answers/RequestFailure';
import { isTokenRefused } from '@/core/api/answers/serverErrors';
import type { ServerRequest } from '@/core/api/transport';
import { isOffline } from '@/core/connectivity/ConnectivityManager';

/**
 * What to do when the answer was lost and the server may have made the change or not. `repeatUntilGone`: the change
 * can be made only once, so a refusal of the repeated request means that the first one succeeded.
 */
export type RetryPolicy = 'fail' | 'repeat' | 'repeatUntilGone';

const DEFAULT_POLICIES = {
  GET: 'fail',
  POST: 'fail',
  PUT: 'repeat',
  PATCH: 'repeat',
  DELETE: 'repeatUntilGone',
} as const satisfies Record<ServerRequest['method'], RetryPolicy>;

const FIRST_TIMEOUT_MS = 30_000;
/** The timeout of the second try. It is shorter, since the user has already waited for the first one. */
const SECOND_TIMEOUT_MS = 15_000;

const TOO_MANY_REQUESTS = 429;

/** The latest change that was sent for each target, by `targetOf`. */
const latestRequests = new Map<string, ServerRequest>();

/** Names what a request changes. Of several changes to the same thing, only the last one counts. */
const targetOf = ({ path, body, options }: ServerRequest) => {
  const [subject] = subjectsOf(path);
  if (subject === 'schedule') {
    // All planned days count as one thing, whatever period a request covers.
    return subject;
  }
  // Answers to different join requests, for example, have the same path: only the body names the player.
  return options?.retryPolicy === 'repeatUntilGone' ? path + JSON.stringify(body) : path;
};

type Send = (request: ServerRequest) => Promise<ServerAnswer>;

const sendTwice = async (send: Send, request: ServerRequest, isNewest: () => boolean) => {
  const { method, options } = request;
  const retryPolicy = options?.retryPolicy ?? DEFAULT_POLICIES[method];
  const wasOffline = isOffline();
  const sendWithin = (timeoutMs: number) =>
    send({ ...request, options: { ...options, timeoutMs: options?.timeoutMs ?? timeoutMs } });
  try {
    return await sendWithin(wasOffline ? SECOND_TIMEOUT_MS : FIRST_TIMEOUT_MS);
  } catch (error) {
    const isLost = isUnanswered(error) && failureOf(error).response?.status !== TOO_MANY_REQUESTS;
    // An old value must not overwrite a newer one.
    if (retryPolicy === 'fail' || wasOffline || !isLost || !isNewest()) {
      throw error;
    }
  }
  return sendWithin(SECOND_TIMEOUT_MS).catch((error: unknown) => {
    // A refused token says nothing about whether the change was made.
    if (retryPolicy === 'repeatUntilGone' && isRefused(error) && !isTokenRefused(failureOf(error))) {
      return { status: 200, data: {} };
    }
    throw error;
  });
};

/** Sends a change, and sends it again if it is unclear whether the server has made it. The last answer decides. */
export const sendWithRetry = (send: Send, request: ServerRequest): Promise<ServerAnswer> => {
  const target = targetOf(request);
  const isNewest = () => latestRequests.get(target) === request;
  latestRequests.set(target, request);
  return sendTwice(send, request, isNewest).finally(() => {
    if (isNewest()) {
      latestRequests.delete(target);
    }
  });
};
