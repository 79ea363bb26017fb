import { join } from 'node:path';
import fastifyStatic from '@fastify/static';
import { createServer } from '../../local-server/createServer';
import { ServerState } from '../../local-server/ServerState';

export const distOf = (folder: string) => join(__dirname, '..', '..', 'dist', folder);

/**
 * Serves a bundle below dist/ with a local server of its own. Requests for files with `unansweredFile` in their names
 * get no answer.
 */
export const serve = async (folder: string, state = new ServerState(), unansweredFile?: string) => {
  const server = createServer(state);
  server.register(fastifyStatic, { root: distOf(folder) });
  server.addHook('onRequest', ({ url }, _reply, done) => {
    if (!unansweredFile || !url.includes(unansweredFile)) {
      done();
    }
  });
  const origin = await server.listen({ port: 0, host: '127.0.0.1' });
  return { origin, close: () => server.close() };
};
