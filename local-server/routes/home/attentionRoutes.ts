import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import {
  GET_AMAZON_REVIEW_LINK,
  GET_APP_NEWS,
  GET_SURVEY,
  NOTIFICATIONS,
  NOTIFICATIONS_WITH_PAGESIZE,
  REVIEW,
  SEND_RATING,
  SET_APP_NEWS_DISMISSED,
  SET_APP_NEWS_SEEN,
  SET_NOTIFICATION_CLICKED,
  SET_NOTIFICATIONS_SEEN,
  SKIP_SURVEY,
  SUBMIT_SURVEY,
} from '@/core/api/endpoints';
import { attentionOf, type Question } from '../../Attention';
import { appNews, surveyData } from '../../data/questions';
import type { Account, ServerState } from '../../ServerState';
import { trainingPlansOf } from '../../TrainingPlans';
import { type RouteModule, route, signedIn, textOf } from '../RouteModule';

const DEFAULT_PAGE = 10;

const SeenTokens = v.object({ notificationRunvikTokens: v.array(v.string()) });

const notificationRoutes: RouteModule = (server, state) => {
  const attention = attentionOf(state);
  const pageFrom = (account: Account, params: unknown, lastId = Number.POSITIVE_INFINITY) =>
    attention
      .notificationsOf(account)
      .filter(({ notificationrunvikId }) => notificationrunvikId < lastId)
      .slice(0, Number(textOf(params, 'pageSize')) || DEFAULT_PAGE);

  server.get(
    route(NOTIFICATIONS_WITH_PAGESIZE),
    signedIn(state, (account, { params }) => pageFrom(account, params)),
  );
  server.get(
    route(NOTIFICATIONS),
    signedIn(state, (account, { params }) =>
      pageFrom(account, params, Number(textOf(params, 'lastLoadedNotificationRunvikId')) || undefined),
    ),
  );
  server.patch(
    route(SET_NOTIFICATION_CLICKED),
    signedIn(state, (account, { params }) => {
      for (const notification of attention.notificationsOf(account)) {
        if (notification.notificationToken === textOf(params, 'notificationToken')) {
          notification.hasBeenSeen = 1;
          notification.hasBeenClicked = 1;
        }
      }
      return {};
    }),
  );
  server.patch(
    route(SET_NOTIFICATIONS_SEEN),
    signedIn(state, (account, { body }, reply) => {
      if (!v.is(SeenTokens, body)) {
        return reply.status(400).send({ message: 'A list of tokens is missing' });
      }
      for (const notification of attention.notificationsOf(account)) {
        if (body.notificationRunvikTokens.includes(notification.notificationToken)) {
          notification.hasBeenSeen = 1;
        }
      }
      return {};
    }),
  );
};

/** News, ratings of features, surveys and reviews. There are none until somebody switches them on. */
const questionRoutes: RouteModule = (server, state) => {
  const attention = attentionOf(state);

  server.get(
    route(GET_APP_NEWS),
    signedIn(state, (account, { protocol, host }) =>
      attention.openFor(account).flatMap(({ id, kind }) => {
        const picture = `${protocol}://${host}/attention/picture`;
        return kind === 'survey' ? [] : [{ appNewsGroupID: id, ...appNews(picture)[kind] }];
      }),
    ),
  );
  for (const path of [SET_APP_NEWS_SEEN, SET_APP_NEWS_DISMISSED]) {
    server.patch(
      route(path),
      signedIn(state, ({ userId }, { body }) => {
        const id = Number(textOf(body, 'appNewsGroupId'));
        attention.questions.find((question) => question.id === id)?.answeredBy.add(userId);
        return {};
      }),
    );
  }
  server.post(
    route(SEND_RATING),
    signedIn(state, (_account, { body }) => {
      attention.answers.push(body);
      return {};
    }),
  );

  server.get(
    route(GET_SURVEY),
    signedIn(state, (account) => ({
      surveyData: attention.openFor(account).some(({ kind }) => kind === 'survey') ? surveyData : [],
    })),
  );
  for (const path of [SKIP_SURVEY, SUBMIT_SURVEY]) {
    server.post(
      route(path),
      signedIn(state, (account, { body }) => {
        for (const { kind, answeredBy } of attention.openFor(account)) {
          if (kind === 'survey') {
            answeredBy.add(account.userId);
          }
        }
        attention.answers.push(body);
        return { received: true };
      }),
    );
  }

  const endReviews = signedIn(state, (account) => {
    account.mayReview = false;
    return { userReviewEnable: false };
  });
  server.post(route(REVIEW), endReviews);
  server.delete(route(REVIEW), endReviews);
  server.get(route(GET_AMAZON_REVIEW_LINK), async ({ params, protocol, host }, reply) => {
    const shop = `${protocol}://${host}/pages/store?country=${textOf(params, 'countryCode')}`;
    return reply.type('text/plain').send(attention.reviewPage || shop);
  });
};

export const attentionRoutes: RouteModule = (server, state) => {
  notificationRoutes(server, state);
  questionRoutes(server, state);
};

const PICTURE = join(__dirname, '../../../src/common/styles/halvornOne/images/mod_1.webp');

const SWITCHES: Readonly<Record<string, string>> = {
  news: 'A piece of news',
  survey: 'A survey',
  featureRating: 'A feature to rate',
  review: 'A review in the web shop',
  rating: 'A rating in the app store, at the next start',
  trainingPlanEnd: 'The end of every training plan, at the next start',
  'push?screen=sessionCards': 'A push that opens the calendar when it is tapped',
  'push?screen=sessionCards&opened=1': 'The same, tapped',
  'push?type=1': 'A push that there is news',
  'push?type=3': 'A push that a team has changed',
};

const page = () => `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Speak up in the app</title>
<style>body{font:17px/1.6 system-ui;margin:24px;max-width:36em}li{margin:12px 0}</style>
<h1>Speak up in the app</h1>
<ul>${Object.entries(SWITCHES)
  .map(([path, name]) => `<li><a href="/attention/${path.replaceAll('&', '&amp;')}">${name}</a></li>`)
  .join('')}</ul>
<p>The app asks for news each time its home screen is opened, and for a survey when it starts.</p></html>`;

const isQuestion = (text: string): text is Question['kind'] =>
  ['news', 'survey', 'featureRating', 'review'].includes(text);

/** Lets developers switch on news, ratings and surveys, and sends pushes to the browsers that run the app. */
export const attentionSwitches = (server: FastifyInstance, state: ServerState) => {
  const attention = attentionOf(state);

  server.get('/push/:pushId', ({ params, raw }, reply) => {
    reply.hijack();
    reply.raw.writeHead(200, { 'Content-Type': 'text/event-stream' });
    // The stream opens only with its first byte.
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
  server.get('/attention/push', async ({ query }) => {
    const { title = 'Your session is ready', body = 'See how far and how fast you went.' } = query as Record<
      string,
      string
    >;
    const screen = textOf(query, 'screen') || undefined;
    const notificationType = Number(textOf(query, 'type')) || 2;
    const push = { title, body, additionalData: { notificationType, screen } };
    const phones = state.accounts.map((account) =>
      attention.push(account, { ...push, isOpened: Boolean(textOf(query, 'opened')) }),
    );
    return `Sent to ${phones.reduce((sum, count) => sum + count, 0)} open apps\n`;
  });
  server.get('/attention/:kind', async ({ params }, reply) => {
    const kind = textOf(params, 'kind');
    if (kind === 'rating') {
      for (const account of state.accounts) {
        account.mayReview = true;
      }
    } else if (kind === 'trainingPlanEnd') {
      for (const { playerId } of state.accounts) {
        trainingPlansOf(state, playerId).runOut();
      }
    } else if (isQuestion(kind)) {
      attention.ask(kind);
    } else {
      return reply.callNotFound();
    }
    return `${SWITCHES[kind]}: on\n`;
  });
};
