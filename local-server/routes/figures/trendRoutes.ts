import { GET_LATEST_TREND_DATA, GET_TREND_DATA } from '@/core/api/endpoints';
import { profileOf } from '../../Profiles';
import { latestRangeOf, trendsOf } from '../../season/answers/trends';
import { sessionsOf } from '../../season/Sessions';
import { type RequestContext, withPlayer } from '../playerRequests';
import { millisOf, type RouteModule, route, textOf } from '../RouteModule';

/**
 * A player's trends (`trends/…`): one record a day for each type of session, and the total, average and best
 * compared with the period before. For the latest trend, the server chooses the number of days.
 */
export const trendRoutes: RouteModule = (server, state) => {
  const sessions = sessionsOf(state);
  const untilOf = ({ request: { params } }: RequestContext) => millisOf(params, 'date');

  server.get(
    route(GET_TREND_DATA),
    withPlayer(state, (playerId, context) => {
      const days = Number(textOf(context.request.params, 'dayFilter'));
      return trendsOf(
        sessions.setUpBy(playerId),
        untilOf(context),
        days,
        profileOf(state, context.account).units,
      );
    }),
  );
  server.get(
    route(GET_LATEST_TREND_DATA),
    withPlayer(state, (playerId, context) => {
      const playerSessions = sessions.setUpBy(playerId);
      const until = untilOf(context);
      const days = latestRangeOf(
        playerSessions,
        until,
        Number(textOf(context.request.params, 'sessionType')),
      );
      return trendsOf(playerSessions, until, days, profileOf(state, context.account).units);
    }),
  );
};
