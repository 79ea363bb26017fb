import type { FastifyRequest } from 'fastify';
import { profileOf } from '../../Profiles';
import type { Account, ServerState } from '../../ServerState';
import { type Team, teamsOf } from '../../Teams';
import { apiAddress, type RouteModule, textOf } from '../RouteModule';

/** A new picture gets a new address, because browsers keep showing the old one at the old address. */
const addressOf = (request: FastifyRequest, path: string, picture: Buffer | null = null) =>
  picture ? `${apiAddress(request)}image/${path}?of=${picture.length}` : '';

export const playerPicture = (state: ServerState, request: FastifyRequest, player: Account) =>
  addressOf(request, `players/${player.playerId}`, profileOf(state, player).picture);

export const teamBadge = (request: FastifyRequest, { runvikTeamId, badge }: Team) =>
  addressOf(request, `teams/${runvikTeamId}`, badge);

/** Pictures need no sign-in, since phones load them without a token. */
export const teamPictureRoutes: RouteModule = (server, state) => {
  server.get('/image/players/:playerId', async ({ params }, reply) => {
    const account = state.accountOfPlayer(Number(textOf(params, 'playerId')));
    const picture = account && profileOf(state, account).picture;
    return picture ? reply.type('image/jpeg').send(picture) : reply.callNotFound();
  });
  server.get('/image/teams/:runvikTeamId', async ({ params }, reply) => {
    const badge = teamsOf(state).find(Number(textOf(params, 'runvikTeamId')))?.badge;
    return badge ? reply.type('image/jpeg').send(badge) : reply.callNotFound();
  });
};
