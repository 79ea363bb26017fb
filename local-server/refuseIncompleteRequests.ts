import type { FastifyInstance, FastifyRequest } from 'fastify';
import * as paths from '@/core/api/endpoints';
import { readForm } from './fileOfForm';
import { route } from './routes/RouteModule';

const SQUAD = ['squadName', 'isSquadPrivate', 'needCoachApproval'];
const SQUAD_SESSION = ['sessionType', 'timestampStart', 'timestampEnd', 'title'];
const NEW_PASSWORD = ['newPassword', 'newPassword_confirmation'];
const JOIN_REQUEST = ['runvikTeamId', 'runvikTeamUserId'];
const USER_AND_TIMEZONE = ['userId', 'timezone'];
const WORKOUT_DAYS = ['weekDays', 'utcOffsetSeconds'];

const REGISTRATION = [
  'userFirstName',
  'userLastName',
  'displayName',
  'dob',
  'weight',
  'genderID',
  'positionID',
  'country',
  'region',
  'registrationType',
  'externalToken',
  'agreedTC',
  'optedInMarketing',
  'isInvitedBetaEmail',
  'isHealthKitEnabled',
  'isImperialWeight',
];

/**
 * What each request must contain, in its body, query or headers, even if this server does not read it: the real one
 * may refuse the request otherwise. A null counts as a value.
 */
const REQUIRED_MEMBERS: readonly [string, string | { readonly pattern: string }, readonly string[]][] = [
  ['POST', paths.REGISTER_USER_WITHOUT_DETAILS, REGISTRATION],
  ['POST', paths.VALIDATE_EMAIL, ['email']],
  ['POST', paths.VALIDATE_EXTERNAL_TOKEN, ['token', 'registrationType']],
  [
    'POST',
    paths.SEND_MAGIC_SIGNIN_LINK,
    ['email', 'country', 'region', 'createAccountIfNotExist', 'firstName', 'lastName'],
  ],
  ['POST', paths.VALIDATE_RESET_PASSWORD, ['verificationCode', 'requestResetToken', ...NEW_PASSWORD]],
  ['PUT', paths.CHANGE_PASSWORD, ['currentPassword', ...NEW_PASSWORD]],
  ['PUT', paths.CREATE_PASSWORD, NEW_PASSWORD],
  ['POST', paths.SEND_FEEDBACK, ['feedback']],
  ['POST', paths.SEND_SUPPORT, ['supportText']],

  ['PATCH', paths.UPDATE_PROFILE, ['playerId']],
  ['PATCH', paths.UPDATE_SPORT, ['playerId', 'sportID', 'sportName']],
  ['PATCH', paths.UPDATE_USER_METRICS, ['distance', 'topSpeed', 'sprintDistance']],
  ['PATCH', paths.UPDATE_USER_WEIGHT_TYPE, ['weightType']],
  ['PUT', paths.LEADERBOARD_PRIVACY, ['enabled']],

  ['POST', paths.POD, ['uuid', 'bleAddress', 'localName', 'deviceType']],
  ['PATCH', paths.UPDATE_FLIGHT_MODE, ['isFlightMode']],
  ['PATCH', paths.UPDATE_FIRMWARE, ['firmwareVersion']],
  ['POST', paths.LOG_FACTORY_RESET, ['uuid']],
  ['POST', paths.POD_LOGS, ['uuid', 'content']],

  ['POST', paths.SESSION_UPLOAD, ['deviceuuid', 'sessionnumber', 'firmwareversion', 'snapshot']],
  // This request spells the pod's id differently.
  ['PUT', paths.SESSION_UPLOAD, ['deviceuid', 'sessionnumber']],
  [
    'PATCH',
    paths.SET_SESSION_DETAILS,
    ['sessionType', 'pitchId', 'playerId', 'isDirectionPlayUp', 'sportID', 'title'],
  ],
  ['GET', paths.SESSION_HEATMAP, ['xRes', 'yRes']],
  ['PATCH', paths.SESSION_PROCOMPARE_FEEDBACK, ['liked']],
  ['POST', paths.TREVANI_SESSION_RATING, ['thumbsUp', 'isRatingChange']],
  ['PUT', paths.SQUAD_SCHEDULE_SESSIONS, ['sessions', 'selectedSquadName']],

  ['GET', paths.ACTIVE_TRAINING_PLAN, ['utcOffsetSeconds']],
  ['POST', paths.TRAINING_PLAN_SCHEDULE, WORKOUT_DAYS],
  ['PUT', paths.TRAINING_PLAN_SCHEDULE, WORKOUT_DAYS],
  ['PUT', paths.TRAINING_PLAN_END, ['utcOffsetSeconds', 'completePlan']],

  ['POST', paths.TREVANI_EDITORIAL, USER_AND_TIMEZONE],
  ['POST', paths.PRODUCT_EDITORIAL, USER_AND_TIMEZONE],
  ['PATCH', paths.SET_APP_NEWS_SEEN, ['userId', 'appNewsGroupId']],
  ['PATCH', paths.SET_APP_NEWS_DISMISSED, ['userId', 'appNewsGroupId']],
  ['POST', paths.SEND_RATING, ['featureRatingValue', 'appNewsContentID']],
  ['POST', paths.SUBMIT_SURVEY, ['surveyData']],

  ['POST', paths.TEAMS, ['teamName']],
  ['POST', paths.UPDATE_TEAM, ['_method', 'teamName']],
  ['POST', paths.CREATE_SQUAD, SQUAD],
  ['POST', paths.UPDATE_SQUAD, ['_method', ...SQUAD]],
  ['PUT', paths.TEAM_INVITE, ['isPrivate', 'isPublicToken']],
  ['PUT', paths.TRACK_SQUAD_INVITE_CHANNEL, ['channelAppId']],
  ['PUT', paths.TEAM_ACCEPT_JOIN_REQUEST, JOIN_REQUEST],
  ['PUT', paths.TEAM_REJECT_JOIN_REQUEST, JOIN_REQUEST],
  ['POST', paths.CREATE_SQUAD_SESSION_FILTER, SQUAD_SESSION],
  ['PATCH', paths.UPDATE_SQUAD_SESSION_FILTER, SQUAD_SESSION],
  [
    'POST',
    paths.VALIDATE_SQUAD_SESSION_FILTER,
    ['squadId', 'dayStartTimestamp', 'timestampStart', 'timestampEnd'],
  ],
  ['POST', paths.SEND_SYNC_REMINDER, ['squadId', 'userIds', 'requesterName']],
];

const membersOf = ({ body, query, headers }: FastifyRequest) => {
  const content = Buffer.isBuffer(body) ? readForm(body, headers['content-type']).fields : body;
  return new Set(Object.keys(Object.assign({}, content, query, headers)));
};

/** Refuses incomplete requests, so that developers notice here when the app leaves out a value. */
export const refuseIncompleteRequests = (api: FastifyInstance, prefix: string) => {
  const requiredNames = new Map(
    REQUIRED_MEMBERS.map(([method, path, names]) => [`${method} ${prefix}${route(path)}`, names] as const),
  );
  api.addHook('preHandler', async (request, reply) => {
    const names = requiredNames.get(`${request.method} ${request.routeOptions.url}`);
    if (names) {
      const members = membersOf(request);
      const missing = ['appversion', ...names].filter((name) => !members.has(name));
      if (missing.length > 0) {
        return reply.status(400).send({ message: `The request lacks ${missing.join(', ')}` });
      }
    }
  });
};
