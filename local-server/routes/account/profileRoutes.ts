import * as v from 'valibot';
import {
  GET_DIGITAL_AGE_CONSENT,
  GET_PERSONAL_BEST,
  GET_PROFILE,
  GET_SYSTEM_METRICS,
  GET_USER_METRICS,
  PLAYER_AVATAR,
  UPDATE_PROFILE,
  UPDATE_PROFILE_SCREEN_MODE,
  UPDATE_SPORT,
  UPDATE_USER_METRICS,
  UPDATE_USER_WEIGHT_TYPE,
} from '@/core/api/endpoints';
import { maybe, numeric } from '@/core/data/schemas';
import type { ProfileAnswer } from '@/profile/ProfileAnswer';
import { subPositions } from '../../data/positions';
import { fileOfForm } from '../../fileOfForm';
import { profileOf } from '../../Profiles';
import type { Account } from '../../ServerState';
import { personalBestsOf } from '../../season/answers/trends';
import { yearsSince } from '../../season/clock';
import { UNITS } from '../../season/metrics';
import { sessionsOf } from '../../season/Sessions';
import { withPlayer, withWriteAccess } from '../playerRequests';
import { type RouteModule, route, textOf, withAccount } from '../RouteModule';

const ProfileChanges = v.object({
  displayName: maybe(v.string()),
  genderID: maybe(numeric),
  /** The birthday in Unix seconds. */
  dateBirth: maybe(numeric),
  subPositionID: maybe(numeric),
  weight: maybe(numeric),
  weightType: maybe(v.picklist(['1', '2'])),
});
const SportChange = v.object({ sportID: numeric });
const UnitChange = v.object({
  distance: maybe(numeric),
  topSpeed: maybe(numeric),
  sprintDistance: maybe(numeric),
});

/** A player's picture. */
const avatarRoutes: RouteModule = (server, state) => {
  const avatar = route(PLAYER_AVATAR);
  server.get(
    avatar,
    withPlayer(state, (playerId, { reply }) => {
      const owner = state.accountOfPlayer(playerId);
      const picture = owner && profileOf(state, owner).picture;
      return picture ? reply.type('image/jpeg').send(picture) : reply.status(404).send({});
    }),
  );
  server.post(
    avatar,
    withWriteAccess(state, ({ account, request: { body, headers }, reply }) => {
      const file = fileOfForm(body, headers['content-type']);
      if (!file) {
        return reply.status(400).send({ message: 'No picture arrived' });
      }
      profileOf(state, account).picture = file.bytes;
      return {};
    }),
  );
  server.delete(
    avatar,
    withWriteAccess(state, ({ account }) => {
      profileOf(state, account).picture = undefined;
      return {};
    }),
  );
};

/** The units that players can choose from, and those that a player has chosen. */
const unitRoutes: RouteModule = (server, state) => {
  server.get(
    route(GET_SYSTEM_METRICS),
    withAccount(state, () => UNITS),
  );
  server.get(
    route(GET_USER_METRICS),
    withAccount(state, (account) => {
      const { distance, topSpeed, sprintDistance } = profileOf(state, account).units;
      return { distance: [distance], topSpeed: [topSpeed], sprintDistance: [sprintDistance] };
    }),
  );
  server.patch(
    route(UPDATE_USER_METRICS),
    withWriteAccess(state, ({ account, request }) => {
      const profile = profileOf(state, account);
      const { output, success } = v.safeParse(UnitChange, request.body);
      if (success) {
        const { distance, topSpeed, sprintDistance } = output;
        profile.units = {
          distance: UNITS.distance.find(({ unitId }) => unitId === distance) ?? profile.units.distance,
          topSpeed: UNITS.topSpeed.find(({ unitId }) => unitId === topSpeed) ?? profile.units.topSpeed,
          sprintDistance:
            UNITS.sprintDistance.find(({ unitId }) => unitId === sprintDistance) ??
            profile.units.sprintDistance,
        };
      }
      return { changed: success };
    }),
  );
  server.patch(
    route(UPDATE_USER_WEIGHT_TYPE),
    withWriteAccess(state, ({ account, request: { body } }) => {
      profileOf(state, account).weightType = textOf(body, 'weightType') === '2' ? '2' : '1';
      return { changed: true };
    }),
  );
};

/**
 * A player's profile, sport, picture, units and personal bests
 * (`profile/…/personalbests`: lists of `{ metric, data, unit }` by type of session).
 */
export const profileRoutes: RouteModule = (server, state) => {
  const sessions = sessionsOf(state);

  const answerOf = (account: Account): ProfileAnswer => {
    const {
      bornAt,
      units: _units,
      isTeamShown: _isTeamShown,
      picture: _picture,
      ...profile
    } = profileOf(state, account);
    const playerSessions = sessions.setUpBy(account.playerId);
    const gameCount = playerSessions.filter(({ setUp }) => setUp.isMatch).length;
    return {
      // A new player has these values until they fill in their profile.
      genderID: -1,
      subPositionID: -1,
      weight: 0,
      ...profile,
      email: account.email,
      age: yearsSince(bornAt ?? 0),
      dateOfBirth: (bornAt ?? 0) / 1000,
      position: subPositions.find(({ subPositionId }) => subPositionId === profile.subPositionID)
        ?.subPosition,
      sessionCount: playerSessions.length,
      gameCount,
      trainingCount: playerSessions.length - gameCount,
    };
  };

  server.get(
    route(GET_PROFILE),
    withPlayer(state, (playerId, { reply }) => {
      const owner = state.accountOfPlayer(playerId);
      return owner ? answerOf(owner) : reply.status(404).send({});
    }),
  );
  server.patch(
    route(UPDATE_PROFILE),
    withWriteAccess(state, ({ account, request, reply }) => {
      const { output, success } = v.safeParse(ProfileChanges, request.body);
      if (!success) {
        return reply.status(400).send({ message: 'The request contains no valid profile' });
      }
      const { dateBirth, ...changes } = output;
      const definedChanges = Object.entries(changes).filter(([, value]) => value !== undefined);
      const profile = Object.assign(profileOf(state, account), Object.fromEntries(definedChanges));
      if (dateBirth !== undefined) {
        profile.bornAt = dateBirth * 1000;
      }
      account.isProfileComplete = true;
      return answerOf(account);
    }),
  );
  server.patch(
    route(UPDATE_SPORT),
    withWriteAccess(state, ({ account, request, reply }) => {
      const { output, success } = v.safeParse(SportChange, request.body);
      if (!success) {
        return reply.status(400).send({ message: 'The request names no sport' });
      }
      profileOf(state, account).sportID = output.sportID;
      account.initialDefaultSportSet = true;
      return output;
    }),
  );
  server.get(
    route(GET_PERSONAL_BEST),
    withPlayer(state, (playerId, { account }) =>
      personalBestsOf(sessions.setUpBy(playerId), profileOf(state, account).units),
    ),
  );
  server.put(
    route(UPDATE_PROFILE_SCREEN_MODE),
    withAccount(state, (account, { params }) => {
      profileOf(state, account).isTeamShown = textOf(params, 'isTeamSelected') === '1';
      return {};
    }),
  );
  server.get(route(GET_DIGITAL_AGE_CONSENT), async () => ({ digitalAgeConsent: 16 }));

  avatarRoutes(server, state);
  unitRoutes(server, state);
};
