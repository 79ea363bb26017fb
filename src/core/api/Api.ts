import type { Session } from '@/core/session/session';
import { trackSave } from './answers/answerAge';
import type { ServerAnswer } from './answers/RequestFailure';
import { readWithOfflineCache } from './answers/readWithOfflineCache';
import { sendWithRetry } from './changes/sendWithRetry';
import { trackSlowRequest } from './slowRequests';
import { type RequestOptions, type ServerRequest, send, sendRead } from './transport';
import { withForbiddenToast } from './withForbiddenToast';

export interface Requests {
  get: (path: string, options?: RequestOptions) => Promise<ServerAnswer>;
  post: (path: string, body?: unknown, options?: RequestOptions) => Promise<ServerAnswer>;
  put: (path: string, body?: unknown, options?: RequestOptions) => Promise<ServerAnswer>;
  patch: (path: string, body?: unknown, options?: RequestOptions) => Promise<ServerAnswer>;
  delete: (path: string, options?: RequestOptions) => Promise<ServerAnswer>;
  /** A POST request that only reads data and saves nothing. */
  readByPost: (path: string, body: unknown) => Promise<ServerAnswer>;
}

/** Sends a session's requests to the server. */
export interface Api extends Requests {
  /** Aborted when the session ends. Long tasks check it before each step. */
  readonly signal: AbortSignal;
  /** The session's token, for file transfers and the pod's pairing, which send their requests by other means. */
  readonly token: string | null;
  /** The same requests, but without answers from the cache on the phone and without messages to the user. */
  readonly direct: Requests;
}

type Send = (request: ServerRequest) => Promise<ServerAnswer>;

const createRequests = (read: Send, write: Send, sessionOf: () => Session | null): Requests => {
  const save = (request: Omit<ServerRequest, 'session'>) =>
    write({ ...request, session: sessionOf() }).finally(() => trackSave(request.path));
  return {
    get: (path, options) => read({ method: 'GET', path, options, session: sessionOf() }),
    readByPost: (path, body) => read({ method: 'POST', path, body, session: sessionOf() }),
    post: (path, body, options) => save({ method: 'POST', path, body, options }),
    put: (path, body, options) => save({ method: 'PUT', path, body, options }),
    patch: (path, body, options) => save({ method: 'PATCH', path, body, options }),
    delete: (path, options) => save({ method: 'DELETE', path, options }),
  };
};

const sendWrite: Send = (request) => sendWithRetry(send, request);

/** Tells the user when a request is slow, and shows the server's message when it answers 403. */
const withFeedback =
  (sendRequest: Send): Send =>
  (request) =>
    trackSlowRequest(withForbiddenToast(sendRequest(request)));

const neverAborted = new AbortController().signal;

/** `sessionOf` is called for each request, because a thunk that signs a user in changes its own session. */
export const createApi = (sessionOf: () => Session | null): Api => {
  const requests = createRequests(withFeedback(readWithOfflineCache), withFeedback(sendWrite), sessionOf);
  return {
    // No spread here: the compiled code would read the getters below only once, when the object is made.
    get: requests.get,
    readByPost: requests.readByPost,
    post: requests.post,
    put: requests.put,
    patch: requests.patch,
    delete: requests.delete,
    direct: createRequests(sendRead, sendWrite, sessionOf),
    get signal() {
      return sessionOf()?.abortController.signal ?? neverAborted;
    },
    get token() {
      return sessionOf()?.token ?? null;
    },
  };
};
