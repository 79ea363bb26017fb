import type { FastifyRequest } from 'fastify';
import type { Account } from '../ServerState';
import { type Team, teamsOf } from '../Teams';
import { type RouteModule, textOf } from './RouteModule';

const COLORS = ['#7a4b3a', '#3d5a6c', '#5b6b3f', '#6b4a6e', '#3f6b62', '#8a6a35'];

/** Stands in for a photo. */
const drawPlayer = ({ playerId, firstName, lastName }: Account) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100">
<rect width="100" height="100" fill="${COLORS[playerId % COLORS.length]}"/>
<text x="50" y="64" font-family="sans-serif" font-size="40" text-anchor="middle" fill="#fff">${firstName.charAt(0)}${lastName.charAt(0)}</text></svg>`;

const apiAddress = ({ protocol, host }: FastifyRequest) => `${protocol}://${host}/api`;

export const playerPicture = (request: FastifyRequest, { playerId }: Account) =>
  `${apiAddress(request)}/image/players/${playerId}`;

/** Another picture has another address, since browsers keep what they have loaded. */
export const teamBadge = (request: FastifyRequest, { runvikTeamId, badge }: Team) =>
  badge ? `${apiAddress(request)}/image/teams/${runvikTeamId}?of=${badge.length}` : '';

/** Pictures need no sign-in, since phones load them without a token. */
export const teamPictureRoutes: RouteModule = (server, state) => {
  server.get('/image/players/:playerId', async ({ params }, reply) => {
    const account = state.accounts.find(({ playerId }) => playerId === Number(textOf(params, 'playerId')));
    return account ? reply.type('image/svg+xml').send(drawPlayer(account)) : reply.callNotFound();
  });
  server.get('/image/teams/:runvikTeamId', async ({ params }, reply) => {
    const badge = teamsOf(state).find(Number(textOf(params, 'runvikTeamId')))?.badge;
    return badge ? reply.type('image/jpeg').send(badge) : reply.callNotFound();
  });
};
