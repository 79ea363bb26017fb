import { readForm } from '../../fileOfForm';
import type { ServerState } from '../../ServerState';
import { type Team, teamsOf } from '../../Teams';
import { type RequestContext, withWriteAccess } from '../playerRequests';
import { textOf } from '../RouteModule';

/** Lets only the owner change a team. The team's id is in the request's path or in its body. */
export const withOwnTeam = (state: ServerState, answer: (team: Team, context: RequestContext) => unknown) =>
  withWriteAccess(state, (context) => {
    const { account, request, reply } = context;
    const id = textOf(request.params, 'runvikTeamId') || textOf(request.body, 'runvikTeamId');
    const team = teamsOf(state).find(Number(id));
    if (!team) {
      return sendNotFound(context, 'The team is gone');
    }
    return team.userId === account.userId
      ? answer(team, context)
      : reply.status(403).send({ message: 'Only the owner of a team can do this' });
  });

export const squadIn = ({ squads }: Team, { request }: RequestContext) =>
  squads.find(({ squadId }) => squadId === Number(textOf(request.params, 'squadId')));

export const formOf = ({ request: { body, headers } }: RequestContext) =>
  readForm(body, headers['content-type']);

export const sendNotFound = ({ reply }: RequestContext, message: string) =>
  reply.status(404).send({ message });
