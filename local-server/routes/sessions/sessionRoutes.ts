import {
  DELETE_SYNCED_SESSION,
  GET_SESSION_SPORTS,
  GET_UNSET_SESSIONS,
  PITCH,
  SESSION_CARDS,
  SESSION_DETAILS,
  SET_SESSION_DETAILS,
} from '@/core/api/endpoints';
import { profileOf } from '../../Profiles';
import { readPitch, toPitchAnswer } from '../../season/answers/pitchDetails';
import { listEntryOf } from '../../season/answers/sessionCards';
import { recordOf, setUpFrom } from '../../season/answers/sessionRecord';
import { dayStartOf } from '../../season/clock';
import { PERSONAL_SQUAD_ID, planOf } from '../../season/Plan';
import { sessionsOf } from '../../season/Sessions';
import { withOwnSession, withPlayer, withSession, withWriteAccess } from '../playerRequests';
import { type RouteModule, route, textOf, withAccount } from '../RouteModule';

/**
 * The users' sessions: those without details (`unset`), the list of all, its sports, one session's record, set-up
 * and deletion; and the pitches on which sessions were placed.
 */
export const sessionRoutes: RouteModule = (server, state) => {
  const sessions = sessionsOf(state);

  server.get(
    route(GET_UNSET_SESSIONS),
    withPlayer(state, (playerId) =>
      sessions
        .ofPlayer(playerId)
        .filter(({ isSetUp }) => !isSetUp)
        .map(({ sessionId, startedAt }) => ({ deviceSessionID: sessionId, startTime: startedAt })),
    ),
  );
  server.get(
    route(SESSION_CARDS),
    withAccount(state, (account) => {
      const { units } = profileOf(state, account);
      const latestFirst = sessions.ofPlayer(account.playerId).reverse();
      return { sessionCards: latestFirst.map((session) => listEntryOf(session, units)) };
    }),
  );
  server.get(
    route(GET_SESSION_SPORTS),
    withAccount(state, ({ playerId }) => {
      const sports = sessions.ofPlayer(playerId).map(({ setUp }) => setUp.sportId);
      return [...new Set(sports)].map((userSessionSportsID) => ({ userSessionSportsID }));
    }),
  );

  server.get(
    route(SESSION_DETAILS),
    withSession(state, (session) => {
      const day = dayStartOf(session.startedAt);
      const planned = planOf(state, session.playerId).between(day, day);
      return recordOf(
        session,
        planned.find(({ squadId }) => squadId === PERSONAL_SQUAD_ID),
      );
    }),
  );
  server.patch(
    route(SET_SESSION_DETAILS),
    withOwnSession(state, (session, { request, reply }) => {
      const setUp = setUpFrom(request.body, session);
      if (!setUp) {
        return reply.status(400).send({ message: 'The set-up does not fit the session' });
      }
      sessions.setUp(session, setUp);
      return { sessionId: session.sessionId };
    }),
  );
  server.delete(
    route(DELETE_SYNCED_SESSION),
    withOwnSession(state, (session) => {
      sessions.delete(session);
      return { sessionId: session.sessionId };
    }),
  );

  server.get(
    route(PITCH),
    withAccount(state, (_account, { params }) => {
      const pitchId = Number(textOf(params, 'pitchId'));
      return toPitchAnswer(pitchId, sessions.pitch(pitchId));
    }),
  );
  server.put(
    route(PITCH),
    withWriteAccess(state, ({ request: { params, body }, reply }) => {
      const pitchId = Number(textOf(params, 'pitchId'));
      const pitch = readPitch(body);
      return pitch
        ? { pitchId: sessions.savePitch(pitchId, pitch) }
        : reply.status(400).send({ message: 'The pitch has no place' });
    }),
  );
};
