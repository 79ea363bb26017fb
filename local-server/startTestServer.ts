import type { FastifyInstance } from 'fastify';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { createServer } from './createServer';
import { ServerState } from './ServerState';

/**
 * A server of a test's own on a free port, which the app then talks to. Close it after the test. `prepare`
 * can give it answers beside its own.
 */
export const startTestServer = async (prepare: (server: FastifyInstance) => void = () => {}) => {
  const state = new ServerState();
  const server = createServer(state);
  prepare(server);
  const origin = await server.listen({ port: 0, host: '127.0.0.1' });
  setApiBaseUrl(`${origin}/api`);
  // What the test before has left on its way may have failed since.
  const network = ConnectivityManager.getInstance();
  if (!network.getIsInternetAvailable()) {
    network.setHasInternet();
  }
  return { server, state, origin };
};
