import axios, { type ResponseType } from 'axios';
import { absoluteUrl, isOnAppServer } from '@/core/serverAddress/baseUrl';
import type { Session } from '@/core/session/session';
import { currentSession } from '@/core/session/session';
import { answerFailure } from './answers/answerFailure';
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
  /**
   * True if the server always answers with data. An empty answer then comes from a proxy, and counts as a failure.
   */
  expectsData?: boolean;
  /** Replaces the default policy of the request's method. */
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

/** The default timeout. Without one, a dead connection would keep the user waiting for ever. */
const TIMEOUT_MS = 60_000;

let onAnswer = () => {};

/** Calls `listener` for each answer, which shows that the app server can be reached. There is only one listener. */
export const listenToAnswers = (listener: typeof onAnswer) => {
  onAnswer = listener;
};

const timeoutOf = ({ timeoutMs = TIMEOUT_MS, deadline = Number.POSITIVE_INFINITY }: RequestOptions = {}) =>
  // A timeout of 0 would mean that there is none.
  Math.max(1, Math.min(timeoutMs, deadline - Date.now()));

/** Resolves to undefined when no answer arrived. */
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

/** A read that fails within this time is sent again, since the next connection may work. */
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
      throw new RequestFailure('cancelled');
    }
    if (!response) {
      throw new RequestFailure('unreachable');
    }
    const answer = { status: response.status, data: response.data };
    const failure = answerFailure(answer);
    if (failure?.kind !== 'unreachable' && isOnAppServer(path)) {
      onAnswer();
    }
    if (failure) {
      throw failure;
    }
    if (options?.expectsData && !answer.data) {
      throw new RequestFailure('unreachable', answer);
    }
    return answer;
  };

/** Sends one request and resolves to the answer; every failure is a `RequestFailure`. */
export const send = createSend(fetchResponse);

/** Like `send`, for requests that change nothing: they are sent once more if the connection broke at once. */
export const sendRead = createSend(fetchReadResponse);
