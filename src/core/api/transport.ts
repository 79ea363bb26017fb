import axios, { type ResponseType } from 'axios';
import { absoluteUrl, isOnAppServer } from '@/core/serverAddress/baseUrl';
import type { Session } from '@/core/session/session';
import { currentSession } from '@/core/session/session';
import { faultOf } from './answers/faultOf';
import { RequestFailure, type ServerAnswer } from './answers/RequestFailure';
import type { RetryPolicy } from './changes/sendWithRetry';
import { commonHeaders } from './commonHeaders';

export type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

export interface RequestOptions {
  headers?: Record<string, string>;
  params?: Record<string, string | number | boolean>;
  responseType?: Extract<ResponseType, 'arraybuffer' | 'text'>;
  /** How long each try may take. */
  timeoutMs?: number;
  /** When the last try must end, in milliseconds since 1970. */
  deadline?: number;
  /** The server always answers with data: an empty answer comes from a proxy, and nothing was done. */
  expectsData?: boolean;
  /** Overrides the default of the request's method. */
  retryPolicy?: RetryPolicy;
}

export interface ServerRequest {
  method: Method;
  path: string;
  body?: unknown;
  options?: RequestOptions;
  /** The session that sends the request; null for one that belongs to no user and outlives every session. */
  session: Session | null;
}

/** Without it a dead connection would keep the user waiting for ever. */
const TIMEOUT_MS = 60_000;

let onAnswer = () => {};

/** Calls `listener` for each answer from the app server: it can be reached then. Only one listener at a time. */
export const listenToAnswers = (listener: typeof onAnswer) => {
  onAnswer = listener;
};

const timeoutOf = ({ timeoutMs = TIMEOUT_MS, deadline = Number.POSITIVE_INFINITY }: RequestOptions = {}) =>
  // A timeout of 0 would mean that there is none.
  Math.max(1, Math.min(timeoutMs, deadline - Date.now()));

/** Undefined when no answer came. */
const fetchResponse = async ({ method, path, body, options, session }: ServerRequest) => {
  const { token } = session ?? currentSession();
  try {
    return await axios.request<unknown>({
      method,
      url: absoluteUrl(path),
      data: body,
      headers: { ...commonHeaders(path, token), ...options?.headers },
      params: options?.params,
      responseType: options?.responseType,
      signal: session?.abortController.signal,
      timeout: timeoutOf(options),
    });
  } catch (error) {
    return axios.isAxiosError(error) ? error.response : undefined;
  }
};

/** A request that fails within this time is sent again: the next connection may hold. */
const EARLY_FAILURE_MS = 2000;

const fetchReadResponse = async (request: ServerRequest) => {
  const sentAt = Date.now();
  const response = await fetchResponse(request);
  const isBroken = !response && !request.session?.abortController.signal.aborted;
  return isBroken && Date.now() - sentAt < EARLY_FAILURE_MS ? fetchResponse(request) : response;
};

const createSend =
  (getResponse: typeof fetchResponse) =>
  async (request: ServerRequest): Promise<ServerAnswer> => {
    const { path, options, session } = request;
    const response = await getResponse(request);
    if (session?.abortController.signal.aborted) {
      throw new RequestFailure('ended');
    }
    if (!response) {
      throw new RequestFailure('unreachable');
    }
    const answer = { status: response.status, data: response.data };
    const fault = faultOf(answer);
    if (fault?.kind !== 'unreachable' && isOnAppServer(path)) {
      onAnswer();
    }
    if (fault) {
      throw fault;
    }
    if (options?.expectsData && !answer.data) {
      throw new RequestFailure('unreachable', answer);
    }
    return answer;
  };

/** Sends one request and answers what the server said; every failure is a `RequestFailure`. */
export const send = createSend(fetchResponse);

/** Like `send`, for requests that change nothing: they are sent once more if the connection broke at once. */
export const sendRead = createSend(fetchReadResponse);
