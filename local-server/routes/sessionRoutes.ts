import { DELETE_SYNCED_SESSION, GET_UNSET_SESSIONS } from '@/core/api/endpoints';
import { syncedSessionsOf } from '../SyncedSessions';
import { type RouteModule, route, signedIn, textOf } from './RouteModule';

/** The users' sessions, once they are off the pods. */
export const sessionRoutes: RouteModule = (server, state) => {
  const sessions = syncedSessionsOf(state);

  server.get(
    route(GET_UNSET_SESSIONS),
    signedIn(state, ({ userId }) =>
      sessions
        .ofUser(userId)
        .map(({ sessionId, startedAt }) => ({ deviceSessionID: sessionId, startTime: startedAt })),
    ),
  );
  server.delete(
    route(DELETE_SYNCED_SESSION),
    signedIn(state, ({ userId }, { params }, reply) => {
      const wanted = Number(textOf(params, 'sessionId'));
      const session = sessions.ofUser(userId).find(({ sessionId }) => sessionId === wanted);
      if (!session) {
        return reply.status(404).send({ message: 'server.error.session.unknown' });
      }
      session.isDeleted = true;
      return { sessionId: wanted };
    }),
  );
};
