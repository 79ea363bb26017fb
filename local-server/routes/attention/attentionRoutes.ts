import * as v from 'valibot';
import {
  GET_AMAZON_REVIEW_LINK,
  GET_APP_NEWS,
  GET_SURVEY,
  NOTIFICATIONS,
  NOTIFICATIONS_WITH_PAGESIZE,
  REVIEW,
  REVIEW_PERMISSIONS,
  SEND_RATING,
  SET_APP_NEWS_DISMISSED,
  SET_APP_NEWS_SEEN,
  SET_NOTIFICATION_CLICKED,
  SET_NOTIFICATIONS_SEEN,
  SKIP_SURVEY,
  SUBMIT_SURVEY,
} from '@/core/api/endpoints';
import { attentionOf } from '../../Attention';
import { appNews, surveyData } from '../../data/popUps';
import type { Account } from '../../ServerState';
import { type RouteModule, route, textOf, withAccount } from '../RouteModule';

const DEFAULT_PAGE_SIZE = 10;

const SeenTokens = v.object({ notificationRunvikTokens: v.array(v.string()) });

const notificationRoutes: RouteModule = (server, state) => {
  const attention = attentionOf(state);
  const pageFrom = (account: Account, params: unknown, lastId = Number.POSITIVE_INFINITY) =>
    attention
      .notificationsOf(account)
      .filter(({ notificationrunvikId }) => notificationrunvikId < lastId)
      .slice(0, Number(textOf(params, 'pageSize')) || DEFAULT_PAGE_SIZE);

  server.get(
    route(NOTIFICATIONS_WITH_PAGESIZE),
    withAccount(state, (account, { params }) => pageFrom(account, params)),
  );
  server.get(
    route(NOTIFICATIONS),
    withAccount(state, (account, { params }) =>
      pageFrom(account, params, Number(textOf(params, 'lastLoadedNotificationRunvikId')) || undefined),
    ),
  );
  server.patch(
    route(SET_NOTIFICATION_CLICKED),
    withAccount(state, (account, { params }) => {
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
    withAccount(state, (account, { body }, reply) => {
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

/** News, ratings, surveys and reviews. There are none until a developer switches them on at `/attention`. */
const popUpRoutes: RouteModule = (server, state) => {
  const attention = attentionOf(state);

  server.get(
    route(GET_APP_NEWS),
    withAccount(state, (account, { protocol, host }) =>
      attention.unansweredPopUpsOf(account).flatMap(({ id, kind }) => {
        const picture = `${protocol}://${host}/attention/picture`;
        return kind === 'survey' ? [] : [{ appNewsGroupID: id, ...appNews(picture)[kind] }];
      }),
    ),
  );
  for (const path of [SET_APP_NEWS_SEEN, SET_APP_NEWS_DISMISSED]) {
    server.patch(
      route(path),
      withAccount(state, ({ userId }, { body }) => {
        const id = Number(textOf(body, 'appNewsGroupId'));
        attention.popUps.find((popUp) => popUp.id === id)?.answeredBy.add(userId);
        return {};
      }),
    );
  }
  server.post(
    route(SEND_RATING),
    withAccount(state, (_account, { body }) => {
      attention.answers.push(body);
      return {};
    }),
  );

  server.get(
    route(GET_SURVEY),
    withAccount(state, (account) => ({
      surveyData: attention.unansweredPopUpsOf(account).some(({ kind }) => kind === 'survey')
        ? surveyData
        : [],
    })),
  );
  for (const path of [SKIP_SURVEY, SUBMIT_SURVEY]) {
    server.post(
      route(path),
      withAccount(state, (account, { body }) => {
        for (const { kind, answeredBy } of attention.unansweredPopUpsOf(account)) {
          if (kind === 'survey') {
            answeredBy.add(account.userId);
          }
        }
        attention.answers.push(body);
        return { received: true };
      }),
    );
  }

  server.get(
    route(REVIEW_PERMISSIONS),
    withAccount(state, ({ mayAskForRating }) => ({ userReviewEnable: mayAskForRating })),
  );
  const endReviews = withAccount(state, (account) => {
    account.mayAskForRating = false;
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
  popUpRoutes(server, state);
};
