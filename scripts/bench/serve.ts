import { join } from 'node:path';
import fastifyStatic from '@fastify/static';
import { createServer } from '../../local-server/createServer';
import { ServerState } from '../../local-server/ServerState';

export const distOf = (folder: string) => join(__dirname, '..', '..', 'dist', folder);

/** A bundled page below dist/ with a server of its own. */
export const serve = async (folder: string, state = new ServerState()) => {
  const server = createServer(state);
  server.register(fastifyStatic, { root: distOf(folder) });
  const origin = await server.listen({ port: 0, host: '127.0.0.1' });
  return { origin, close: () => server.close() };
};
