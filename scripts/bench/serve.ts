import { join } from 'node:path';
import fastifyStatic from '@fastify/static';
import { createServer } from '../../local-server/createServer';
import { ServerState } from '../../local-server/ServerState';

export const distOf = (folder: string) => join(__dirname, '..', '..', 'dist', folder);

/** A bundled page below dist/ with a server of its own, which never answers for files of the name `heldBack`. */
export const serve = async (folder: string, state = new ServerState(), heldBack?: string) => {
  const server = createServer(state);
  server.register(fastifyStatic, { root: distOf(folder) });
  server.addHook('onRequest', ({ url }, _reply, done) => {
    if (!heldBack || !url.includes(heldBack)) {
      done();
    }
  });
  const origin = await server.listen({ port: 0, host: '127.0.0.1' });
  return { origin, close: () => server.close() };
};
