import { join } from 'node:path';
import fastifyStatic from '@fastify/static';
import { createServer } from './createServer';
import { coach, liveCoach, player } from './data/accounts';
import { ServerState } from './ServerState';

const FIRST_PORT = Number(process.env.PORT) || 8090;
const TRIES = process.env.PORT ? 1 : 20;

const APP = join(__dirname, '..', 'dist', 'web');

const isTaken = (error: unknown) => error instanceof Error && 'code' in error && error.code === 'EADDRINUSE';

/** Listens on the wanted port, or on the next free one where none was asked for. */
const listen = async (port = FIRST_PORT): Promise<string> => {
  const server = createServer(new ServerState(console.log));
  server.register(fastifyStatic, { root: APP });
  try {
    await server.listen({ port, host: process.env.HOST ?? '127.0.0.1' });
    return `http://localhost:${port}`;
  } catch (error) {
    if (!isTaken(error)) {
      throw error;
    }
    if (port + 1 < FIRST_PORT + TRIES) {
      return listen(port + 1);
    }
    throw new Error(`Port ${FIRST_PORT} is taken. Name a free one: PORT=8100 npm start`);
  }
};

listen().then(
  (address) => {
    console.log(`
The app runs at      ${address}
Sign in as           ${player.email}, a player
or as                ${coach.email}, the coach of her team
or as                ${liveCoach.email}, who follows a training live
with the password    ${player.password}

Pushes, news, surveys, ratings and reviews are sent from ${address}/attention
E-mails that the app sends are printed here. Ctrl+C ends it.`);
  },
  (error: unknown) => {
    console.error(error instanceof Error ? error.message : error);
    process.exitCode = 1;
  },
);
