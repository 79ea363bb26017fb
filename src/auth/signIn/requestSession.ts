import type { Api } from '@/core/api/Api';
import { RequestFailure } from '@/core/api/answers/RequestFailure';
import { parseData } from '@/core/data/parseData';
import { BASE_URL } from '@/core/serverAddress/baseUrl';
import { findUserServer } from '@/core/serverAddress/serverRouting';
import { LoginResponse } from './LoginResponse';

export interface SessionRequest {
  path: string;
  /** The body of a POST request. Without a body, the request is a GET. */
  body?: object;
  headers?: Record<string, string>;
}

export interface GrantedSession {
  answer: LoginResponse;
  /** The server that granted the session. No other server knows the token. */
  server: string;
}

/**
 * Asks a server for a session, without changing anything in the app. The answer is never stored for offline use,
 * since it contains a token.
 */
export const requestSession = async (
  { direct }: Api,
  server: string,
  { path, body, headers }: SessionRequest,
): Promise<GrantedSession> => {
  const address = `${server}/${path}`;
  const response = await (body ? direct.post(address, body, { headers }) : direct.get(address, { headers }));
  const answer = parseData(LoginResponse, response.data);
  if (!answer) {
    throw new RequestFailure('unreachable', response);
  }
  return { answer, server };
};

/** Asks the server that holds the user's account. */
export const requestSessionOf = async (
  userKey: string | null | undefined,
  api: Api,
  request: SessionRequest,
): Promise<GrantedSession> => {
  const server = (userKey && (await findUserServer(api, userKey))) || BASE_URL;
  return requestSession(api, server, request);
};
