import { join } from 'node:path';
import fastifyStatic from '@fastify/static';
import fastify from 'fastify';
import { bundle } from './bundle';

/** Shows every control of the app in a browser. */
const showKit = async () => {
  console.log('Bundling the kit …');
  await bundle('kit');
  const server = fastify();
  server.register(fastifyStatic, { root: join(__dirname, '..', 'dist', 'kit') });
  const address = await server.listen({ port: Number(process.env.PORT) || 0, host: process.env.HOST });
  console.log(`\nThe kit is at  ${address}\n\nCtrl+C ends it.`);
};

showKit().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
});
