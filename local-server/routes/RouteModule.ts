import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { Account, ServerState } from '../ServerState';

/** Adds the routes of one subject to the app server. */
export type RouteModule = (server: FastifyInstance, state: ServerState) => void;

/** The route for one of the app's paths, with its parameters: "/user/ssoLogin/:ssoKey". */
export const route = (path: string | { readonly pattern: string }) =>
  `/${typeof path === 'string' ? path : path.pattern}`;

/** The server's address as the app that sent the request knows it. */
export const apiAddress = ({ protocol, host }: FastifyRequest) => `${protocol}://${host}/api/`;

export const tokenOf = ({ headers }: FastifyRequest) => {
  const token = headers['x-xsrf-token'];
  return typeof token === 'string' ? token : undefined;
};

type AccountHandler = (account: Account, request: FastifyRequest, reply: FastifyReply) => unknown;

/** Answers signed-in users only. */
export const withAccount =
  (state: ServerState, handler: AccountHandler) => (request: FastifyRequest, reply: FastifyReply) => {
    const account = state.accountOfToken(tokenOf(request));
    if (!account) {
      return reply.status(401).type('text/plain').send('server.error.token.invalid');
    }
    return handler(account, request, reply);
  };

/** Reads a path segment or a field of the body as text. Returns an empty text if it is missing. */
export const textOf = (fields: unknown, name: string) => {
  const value = typeof fields === 'object' && fields !== null ? Reflect.get(fields, name) : undefined;
  return typeof value === 'string' || typeof value === 'number' ? String(value) : '';
};

/** Reads a path segment in Unix seconds, and returns it in milliseconds. */
export const millisOf = (fields: unknown, name: string) => Number(textOf(fields, name)) * 1000;
