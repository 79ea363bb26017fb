import axios, { type ResponseType } from 'axios';
import { absoluteUrl } from '@/core/serverAddress/baseUrl';
import type { Session } from '@/core/session/session';
import { currentSession } from '@/core/session/session';
import { faultOf } from './answers/faultOf';
import { RequestFailure, type ServerAnswer } from './answers/RequestFailure';
import { commonHeaders } from './commonHeaders';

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

const failureFrom = (error: unknown, session: Session | null): RequestFailure => {
  if (session?.ending.signal.aborted) {
    return new RequestFailure('ended');
  }
  const response = axios.isAxiosError(error) ? error.response : undefined;
  const fault = response && faultOf({ status: response.status, data: response.data });
  return fault ?? new RequestFailure('unreachable');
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
  const { status, data } = await axios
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
  const answer = { status, data };
  const fault = faultOf(answer);
  if (fault) {
    throw fault;
  }
  return answer;
};
