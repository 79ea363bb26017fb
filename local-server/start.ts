import { existsSync } from 'node:fs';
import { join } from 'node:path';
import fastifyStatic from '@fastify/static';
import { localBuild } from '../scripts/localBuild';
import { createServer } from './createServer';
import {
  child,
  coach,
  kioskUser,
  liveCoach,
  managedPlayer,
  player,
  rugbyPlayer,
  tester,
} from './data/accounts';
import { type Account, ServerState } from './ServerState';

/** `npm run dev` expects the server at this port, unless LOCAL_SERVER gives another address. */
const USUAL_PORT = 8090;
const FIRST_PORT = Number(process.env.PORT) || USUAL_PORT;
const PORTS_TO_TRY = process.env.PORT ? 1 : 20;

const APP = join(__dirname, '..', 'dist', 'web');

const ACCOUNTS: readonly [Account, who: string][] = [
  [player, 'a player with two years of sessions'],
  [coach, 'the coach of their team, who plays too'],
  [managedPlayer, "a player whom a coach's team account manages"],
  [child, 'a child of twelve, whose account a parent owns'],
  [rugbyPlayer, 'a rugby player'],
  [liveCoach, 'a coach who follows a training live'],
  [tester, 'a tester, who may give pods single commands'],
  [kioskUser, `a phone in a shop; its code is ${localBuild().EXPO_PUBLIC_KIOSK_PASSWORD}`],
];

const accountLines = ACCOUNTS.map(([{ email }, who]) => `  ${email.padEnd(24)} ${who}`).join('\n');

const isTaken = (error: unknown) => error instanceof Error && 'code' in error && error.code === 'EADDRINUSE';

/** Listens on the port that PORT gives, or else on the first free one from the usual port on. */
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
    if (port + 1 < FIRST_PORT + PORTS_TO_TRY) {
      return listen(port + 1);
    }
    throw new Error(`Port ${FIRST_PORT} is taken. Name a free one: PORT=8100 npm start`);
  }
};

listen().then(
  (address) => {
    const isUsual = address.endsWith(`:${USUAL_PORT}`);
    console.log(`
${existsSync(APP) ? 'The app' : 'The server'} runs at ${address}
With live reload: ${isUsual ? '' : `LOCAL_SERVER=${address} `}npm run dev

Sign in with the password "${player.password}" as
${accountLines}
The other players of the team sign in with their first names, such as aoife@runvik.example.

Pushes, news, surveys, ratings and reviews are sent from ${address}/attention
E-mails that the app sends are printed here. Ctrl+C ends it.`);
  },
  (error: unknown) => {
    console.error(error instanceof Error ? error.message : error);
    process.exitCode = 1;
  },
);
