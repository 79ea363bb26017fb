import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Account, ServerState } from '../ServerState';
import type { Session } from '../season/Session';
import { sessionsOf } from '../season/Sessions';
import { teamsOf } from '../Teams';
import { textOf, withAccount } from './RouteModule';

export interface RequestContext {
  account: Account;
  request: FastifyRequest;
  reply: FastifyReply;
}

/** Answers requests about the player in the path, from users who may see them. */
export const withPlayer = (
  state: ServerState,
  answer: (playerId: number, context: RequestContext) => unknown,
) =>
  withAccount(state, (account, request, reply) => {
    const playerId = Number(textOf(request.params, 'playerId'));
    return teamsOf(state).maySee(account, playerId)
      ? answer(playerId, { account, request, reply })
      : reply.status(403).send({});
  });

/** Answers requests that change something. Everybody shares the demo account, so nobody may change it. */
export const withWriteAccess = (state: ServerState, answer: (context: RequestContext) => unknown) =>
  withAccount(state, (account, request, reply) =>
    account.isDemo ? reply.status(403).send({}) : answer({ account, request, reply }),
  );

export const refuseUnknown = (reply: FastifyReply) =>
  reply.status(404).send({ message: 'server.error.session.unknown' });

const sessionIn = (state: ServerState, { params }: FastifyRequest) =>
  sessionsOf(state).find(Number(textOf(params, 'sessionId') || textOf(params, 'activityId')));

/** Answers requests about the session in the path. */
export const withSession = (
  state: ServerState,
  answer: (session: Session, context: RequestContext) => unknown,
) =>
  withAccount(state, (account, request, reply) => {
    const session = sessionIn(state, request);
    return session && teamsOf(state).maySee(account, session.playerId)
      ? answer(session, { account, request, reply })
      : refuseUnknown(reply);
  });

/** Answers requests that change the session in the path, which only its own player may do. */
export const withOwnSession = (
  state: ServerState,
  answer: (session: Session, context: RequestContext) => unknown,
) =>
  withWriteAccess(state, (context) => {
    const session = sessionIn(state, context.request);
    return session?.playerId === context.account.playerId
      ? answer(session, context)
      : refuseUnknown(context.reply);
  });
