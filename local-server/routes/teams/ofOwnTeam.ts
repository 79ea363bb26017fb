import { readForm } from '../../fileOfForm';
import type { ServerState } from '../../ServerState';
import { type Team, teamsOf } from '../../Teams';
import { type Asker, changing } from '../playerRequests';
import { textOf } from '../RouteModule';

/** Lets only the owner change a team. The team's id is in the request's path or in its body. */
export const ofOwnTeam = (state: ServerState, answer: (team: Team, asker: Asker) => unknown) =>
  changing(state, (asker) => {
    const { account, request, reply } = asker;
    const id = textOf(request.params, 'runvikTeamId') || textOf(request.body, 'runvikTeamId');
    const team = teamsOf(state).find(Number(id));
    if (!team) {
      return refuse(asker, 'The team is gone');
    }
    return team.userId === account.userId
      ? answer(team, asker)
      : reply.status(403).send({ message: 'Only the owner of a team can do this' });
  });

export const squadIn = ({ squads }: Team, { request }: Asker) =>
  squads.find(({ squadId }) => squadId === Number(textOf(request.params, 'squadId')));

export const formOf = ({ request: { body, headers } }: Asker) => readForm(body, headers['content-type']);

export const refuse = ({ reply }: Asker, message: string) => reply.status(404).send({ message });
