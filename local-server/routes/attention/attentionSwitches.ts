import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { attentionOf, type PopUp } from '../../Attention';
import { OPEN_SCREEN } from '../../data/notificationTypes';
import type { ServerState } from '../../ServerState';
import { trainingPlansOf } from '../../TrainingPlans';
import { textOf } from '../RouteModule';

const PICTURE = join(__dirname, '../../../src/common/styles/halvornOne/images/mod_1.webp');

interface Switch {
  name: string;
  turnOn: (state: ServerState) => void;
}

const popUpSwitch = (kind: PopUp['kind'], name: string): Switch => ({
  name,
  turnOn: (state) => attentionOf(state).showToAllUsers(kind),
});

/** The switches by their addresses below `/attention`. */
const SWITCHES: ReadonlyMap<string, Switch> = new Map([
  ['news', popUpSwitch('news', 'A piece of news')],
  ['survey', popUpSwitch('survey', 'A survey')],
  ['featureRating', popUpSwitch('featureRating', 'A feature to rate')],
  ['review', popUpSwitch('review', 'A review in the web shop')],
  [
    'rating',
    {
      name: 'A rating in the app store, at the next start',
      turnOn: ({ accounts }) => {
        for (const account of accounts) {
          account.mayAskForRating = true;
        }
      },
    },
  ],
  [
    'trainingPlanEnd',
    {
      name: 'The end of every training plan, at the next start',
      turnOn: (state) => {
        for (const { playerId } of state.accounts) {
          trainingPlansOf(state, playerId).expireCurrentPlan();
        }
      },
    },
  ],
]);

const PUSHES = {
  'push?screen=sessionCards': 'A push that opens the calendar when it is tapped',
  'push?screen=sessionCards&opened=1': 'The same push, already tapped',
  'push?type=1': 'A push that announces news',
  'push?type=3': 'A push that a team has changed',
};

const linkTo = (path: string, name: string) =>
  `<li><a href="/attention/${path.replaceAll('&', '&amp;')}">${name}</a></li>`;

const page = () => `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Send news, surveys and pushes to the app</title>
<style>body{font:17px/1.6 system-ui;margin:24px;max-width:36em}li{margin:12px 0}</style>
<h1>Send news, surveys and pushes to the app</h1>
<ul>${[
  ...[...SWITCHES].map(([path, { name }]) => linkTo(path, name)),
  ...Object.entries(PUSHES).map(([path, name]) => linkTo(path, name)),
].join('')}</ul>
<p>The app asks for news each time its home screen is opened, and for a survey when it starts.</p></html>`;

/** The parameters in the address that sends a push. */
interface PushQuery {
  title?: string;
  body?: string;
  screen?: string;
  type?: string;
  opened?: string;
}

/** Lets developers switch on news, ratings and surveys, and sends pushes to the browsers that run the app. */
export const attentionSwitches = (server: FastifyInstance, state: ServerState) => {
  const attention = attentionOf(state);

  server.get('/push/:pushId', ({ params, raw }, reply) => {
    reply.hijack();
    reply.raw.writeHead(200, { 'Content-Type': 'text/event-stream' });
    // The browser opens the stream only when the first byte arrives.
    reply.raw.write('\n');
    const stop = attention.listen(textOf(params, 'pushId'), (push) =>
      reply.raw.write(`data: ${JSON.stringify(push)}\n\n`),
    );
    raw.on('close', stop);
  });

  server.get('/attention', async (_request, reply) => reply.type('text/html').send(page()));
  server.get('/attention/picture', async (_request, reply) =>
    reply.type('image/webp').send(readFileSync(PICTURE)),
  );
  server.get<{ Querystring: PushQuery }>('/attention/push', async ({ query }) => {
    const { title = 'Your session is ready', body = 'See how far and how fast you went.' } = query;
    const additionalData = {
      notificationType: Number(query.type) || OPEN_SCREEN,
      screen: query.screen || undefined,
    };
    const openAppCounts = state.accounts.map((account) =>
      attention.push(account, { title, body, additionalData, isOpened: Boolean(query.opened) }),
    );
    return `Sent to ${openAppCounts.reduce((sum, count) => sum + count, 0)} open apps\n`;
  });
  server.get('/attention/:kind', async ({ params }, reply) => {
    const chosen = SWITCHES.get(textOf(params, 'kind'));
    if (!chosen) {
      return reply.callNotFound();
    }
    chosen.turnOn(state);
    return `${chosen.name}: on\n`;
  });
};
