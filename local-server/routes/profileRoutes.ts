import { GET_PROFILE, PLAYER_AVATAR, TEAMS } from '@/core/api/endpoints';
import { ACTIVE_TRAINING_PLAN } from '@/core/api/serverClientPaths';
import { SOCCER } from '../data/sports';
import { fileOfForm } from '../fileOfForm';
import { type RouteModule, route, signedIn } from './RouteModule';

/** What the server knows of the player beside his sessions. */
export const profileRoutes: RouteModule = (server, state) => {
  const avatars = new Map<number, Buffer>();

  server.get(
    route(GET_PROFILE),
    signedIn(state, ({ firstName, lastName, email }) => ({
      displayName: `${firstName} ${lastName}`.trim(),
      email,
      sportID: SOCCER,
      subPositionID: 7,
      dob: '14th March 1999',
      weight: 63,
      weightType: '1',
      isPrivate: false,
    })),
  );

  const avatar = route(PLAYER_AVATAR);
  server.get(
    avatar,
    signedIn(state, ({ playerId }, _request, reply) => {
      const picture = avatars.get(playerId);
      return picture ? reply.type('image/jpeg').send(picture) : reply.status(404).send({});
    }),
  );
  server.post(
    avatar,
    signedIn(state, ({ playerId }, { body, headers }, reply) => {
      const file = fileOfForm(body, headers['content-type']);
      if (!file) {
        return reply.status(400).send({ message: 'No picture arrived' });
      }
      avatars.set(playerId, file.bytes);
      return {};
    }),
  );
  server.delete(
    avatar,
    signedIn(state, ({ playerId }) => {
      avatars.delete(playerId);
      return {};
    }),
  );

  server.get(
    route(TEAMS),
    signedIn(state, () => ({ teams: [], teamProfileSelected: '0' })),
  );
  server.get(
    route(ACTIVE_TRAINING_PLAN),
    signedIn(state, () => ({})),
  );
};
