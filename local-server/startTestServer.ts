import type { FastifyInstance } from 'fastify';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { createServer } from './createServer';
import { ServerState } from './ServerState';

/**
 * Starts a server for one test on a free port, and points the app to it. Close it after the test. `prepare` can add
 * routes and hooks.
 */
export const startTestServer = async (prepare: (server: FastifyInstance) => void = () => {}) => {
  const state = new ServerState();
  const server = createServer(state);
  prepare(server);
  const origin = await server.listen({ port: 0, host: '127.0.0.1' });
  setApiBaseUrl(`${origin}/api`);
  // A request of the previous test may have failed late, which makes the app believe that it is offline.
  const network = ConnectivityManager.getInstance();
  if (!network.getIsInternetAvailable()) {
    network.setHasInternet();
  }
  return { server, state, origin };
};
