import axios, { type AxiosResponse, type ResponseType } from 'axios';
import { absoluteUrl } from '@/core/serverAddress/baseUrl';
import type { Session } from '@/core/session/session';
import { currentSession } from '@/core/session/session';
import { looksLikeWebPage } from '@/platform/links/looksLikeWebPage';
import { commonHeaders } from './commonHeaders';
import { RequestFailure, type ServerAnswer } from './RequestFailure';

export type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

export interface RequestOptions {
  headers?: Record<string, string>;
  params?: Record<string, string | number | boolean>;
  responseType?: Extract<ResponseType, 'arraybuffer' | 'text'>;
  /** Overrides the usual timeout. */
  timeoutMs?: number;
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

/** 4xx statuses that say nothing about the request itself: it may succeed later. */
const STATUSES_WITHOUT_WILL = [408, 425, 429];

const BEGINNING = 64;

const beginningOf = (data: unknown) =>
  data instanceof ArrayBuffer
    ? String.fromCharCode(...new Uint8Array(data.slice(0, BEGINNING)))
    : typeof data === 'string'
      ? data.slice(0, BEGINNING)
      : '';

/** A hotspot's sign-in page can replace the server's answer, with any status and content type. */
const isForeignPage = ({ data }: AxiosResponse<unknown>) => looksLikeWebPage(beginningOf(data));

const failureFrom = (error: unknown, session: Session | null): RequestFailure => {
  if (session?.ending.signal.aborted) {
    return new RequestFailure('ended');
  }
  const response = axios.isAxiosError(error) ? error.response : undefined;
  if (!response || isForeignPage(response)) {
    return new RequestFailure('unreachable');
  }
  const { status, data } = response;
  const isRefusal = status >= 400 && status < 500 && !STATUSES_WITHOUT_WILL.includes(status);
  return new RequestFailure(isRefusal ? 'refused' : 'unreachable', { status, data });
};

/** Sends one request and answers what the server said; every failure is a `RequestFailure`. */
export const send = async ({
  method,
  path,
  body,
  options,
  session,
}: ServerRequest): Promise<ServerAnswer> => {
  const { token } = session ?? currentSession();
  const response = await axios
    .request<unknown>({
      method,
      url: absoluteUrl(path),
      data: body,
      headers: { ...commonHeaders(path, token), ...options?.headers },
      params: options?.params,
      responseType: options?.responseType,
      signal: session?.ending.signal,
      timeout: options?.timeoutMs ?? TIMEOUT_MS,
    })
    .catch((error: unknown) => {
      throw failureFrom(error, session);
    });
  if (session?.ending.signal.aborted) {
    throw new RequestFailure('ended');
  }
  if (isForeignPage(response)) {
    throw new RequestFailure('unreachable');
  }
  return { status: response.status, data: response.data };
};
