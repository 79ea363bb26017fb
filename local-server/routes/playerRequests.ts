import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Account, ServerState } from '../ServerState';
import type { Session } from '../season/Session';
import { sessionsOf } from '../season/Sessions';
import { teamsOf } from '../Teams';
import { signedIn, textOf } from './RouteModule';

export interface Asker {
  account: Account;
  request: FastifyRequest;
  reply: FastifyReply;
}

/** Answers requests about the player in the path, from users who may see them. */
export const ofPlayer = (state: ServerState, answer: (playerId: number, asker: Asker) => unknown) =>
  signedIn(state, (account, request, reply) => {
    const playerId = Number(textOf(request.params, 'playerId'));
    return teamsOf(state).maySee(account, playerId)
      ? answer(playerId, { account, request, reply })
      : reply.status(403).send({});
  });

/** Answers requests that change something. Everybody shares the demo account, so nobody may change it. */
export const changing = (state: ServerState, answer: (asker: Asker) => unknown) =>
  signedIn(state, (account, request, reply) =>
    account.isDemo ? reply.status(403).send({}) : answer({ account, request, reply }),
  );

export const refuseUnknown = (reply: FastifyReply) =>
  reply.status(404).send({ message: 'server.error.session.unknown' });

const sessionIn = (state: ServerState, { params }: FastifyRequest) =>
  sessionsOf(state).find(Number(textOf(params, 'sessionId') || textOf(params, 'activityId')));

/** Answers requests about the session in the path. */
export const ofSession = (state: ServerState, answer: (session: Session, asker: Asker) => unknown) =>
  signedIn(state, (account, request, reply) => {
    const session = sessionIn(state, request);
    return session && teamsOf(state).maySee(account, session.playerId)
      ? answer(session, { account, request, reply })
      : refuseUnknown(reply);
  });

/** Answers requests that change the session in the path, which only its own player may do. */
export const changingSession = (state: ServerState, answer: (session: Session, asker: Asker) => unknown) =>
  changing(state, (asker) => {
    const session = sessionIn(state, asker.request);
    return session?.playerId === asker.account.playerId ? answer(session, asker) : refuseUnknown(asker.reply);
  });
