import type { Api } from '@/core/api/Api';
import { RequestFailure } from '@/core/api/RequestFailure';
import type { RequestOptions } from '@/core/api/transport';
import { BASE_URL } from '@/core/serverAddress/baseUrl';
import { findUserServer } from '@/core/serverAddress/serverRouting';
import { type LoginResponse, readLoginResponse } from './LoginResponse';

export interface SessionRequest {
  path: string;
  /** Posted; without one the answer is fetched. */
  body?: object;
  options?: RequestOptions;
}

export interface GrantedSession {
  answer: LoginResponse;
  /** Whoever granted the session knows its token. */
  server: string;
}

export const atServer = (server: string, path: string) => `${server.replace(/\/+$/, '')}/${path}`;

/**
 * Asks for a session and changes nothing by it: until the server has agreed, whoever is signed in stays so.
 * The answer holds a token, so it never goes into the offline store.
 */
export const askForSession = async (
  { plain }: Api,
  server: string,
  { path, body, options }: SessionRequest,
): Promise<GrantedSession> => {
  const address = atServer(server, path);
  const response = await (body ? plain.post(address, body, options) : plain.get(address, options));
  const answer = readLoginResponse(response.data);
  if (!answer) {
    throw new RequestFailure('unreachable', response);
  }
  return { answer, server };
};

/** Asks in the name of somebody who need not be the one who is signed in, at the server that knows him. */
export const askForSessionOf = async (
  userKey: string | null | undefined,
  api: Api,
  request: SessionRequest,
): Promise<GrantedSession> => {
  const server = (userKey && (await findUserServer(api, userKey))) || BASE_URL;
  return askForSession(api, server, { ...request, options: { isAnonymous: true } });
};
