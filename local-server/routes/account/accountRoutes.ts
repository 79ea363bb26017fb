import type { FastifyInstance, FastifyReply } from 'fastify';
import * as v from 'valibot';
import {
  AUTH_DEMO_USER,
  AUTH_USER,
  GET_CLUB_BADGES,
  REGISTER_USER_WITHOUT_DETAILS,
  REQUEST_RESET_PASSWORD,
  SEND_MAGIC_SIGNIN_LINK,
  SSO_SIGNIN,
  VALIDATE_EMAIL,
  VALIDATE_EXTERNAL_TOKEN,
  VALIDATE_RESET_PASSWORD,
} from '@/core/api/endpoints';
import { accounts } from '../../data/accounts';
import type { Account, ServerState } from '../../ServerState';
import { apiAddress, type RouteModule, route, textOf, tokenOf } from '../RouteModule';
import { appAddress } from './appAddress';
import { SignIns } from './SignIns';

const CLUBS = ['Harrowgate Rovers', 'Lindmark United', 'Port Vaska'];

const BADGE_COLORS = ['#d94f30', '#2b7fb8', '#3f9a5b'];

const drawBadge = (badgeId: number) => {
  const words = CLUBS[badgeId]?.split(' ') ?? [];
  const initials = words.map(([initial]) => initial).join('');
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 50 50">
<path d="M25 2 46 9v17c0 12-9 19-21 22C13 45 4 38 4 26V9z" fill="${BADGE_COLORS[badgeId]}" stroke="#fff" stroke-width="2"/>
<text x="25" y="31" font-family="sans-serif" font-weight="bold" font-size="18" text-anchor="middle" fill="#fff">${initials}</text></svg>`;
};

/** The app looks for this word in a refusal. */
export const EMAIL_IN_USE = 'Unique';

const refuse = (reply: FastifyReply, status: number, words: string) =>
  reply.status(status).type('text/plain').send(words);

const loginResponse = (state: ServerState, account: Account) => ({
  sessionToken: state.newToken(account),
  userID: account.userId,
  dataOwnerUserID: account.userId,
  userType: account.userType,
  ownerID: account.ownerId,
  email: account.email,
  playerID: account.playerId,
  displayName: `${account.firstName} ${account.lastName}`,
  firstName: account.firstName,
  isCoach: account.isCoach,
  userReviewEnable: account.mayAskForRating,
  isRunvikKiosk: account.isKiosk,
  isRunvikDebugEnabled: account.isDebugger,
  isRunvikTeamPrivate: account.isTeamPrivate,
  isKinetagUser: account.isKinetagUser,
  hasHadDeviceConnected: account.hasHadDeviceConnected,
  isDemo: account.isDemo,
  isProfileComplete: account.isProfileComplete,
  initialDefaultSportSet: account.initialDefaultSportSet,
  teamInfo: account.teamInfo,
  region: account.region,
  pushNotificationRegion: account.region,
  localeIso: account.language,
  isLiveAppUser: account.isLiveAppUser,
});

/** The simulated services issue tokens such as "Google:name@host". */
const emailOfExternalToken = (token: string) => /^(?:Google|Facebook|Apple):(.+@.+)$/.exec(token)?.[1] ?? '';

const isEmail = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text);

type Routes = (server: FastifyInstance, state: ServerState, signIns: SignIns) => void;

const signInRoutes: Routes = (server, state, signIns) => {
  const loginResponseOrRefusal = (account: Account | undefined, reply: FastifyReply) =>
    account ? loginResponse(state, account) : refuse(reply, 401, 'server.error.token.invalid');

  server.post(route(AUTH_USER), async (request, reply) => {
    const email = textOf(request.body, 'userName');
    const password = textOf(request.body, 'password');
    const externalToken = textOf(request.body, 'externalToken');
    if (externalToken) {
      if (!textOf(request.body, 'registrationType')) {
        return refuse(reply, 400, 'The service that issued the token is missing');
      }
      return loginResponseOrRefusal(state.accountOfEmail(emailOfExternalToken(externalToken)), reply);
    }
    // An app that still has its session token signs in without a password.
    if (!password) {
      const account = state.accountOfToken(tokenOf(request));
      return loginResponseOrRefusal(account?.isInactive ? undefined : account, reply);
    }
    if (signIns.isLockedOut(email)) {
      return refuse(reply, 403, 'server.error.access.denied');
    }
    if (state.accountOfEmail(email)?.password === null) {
      return refuse(reply, 403, 'server.error.wrong.signin.type@Sign in the way you signed up');
    }
    const account = signIns.checkPassword(email, password);
    return account ? loginResponse(state, account) : refuse(reply, 401, 'Wrong email or password');
  });

  server.get(route(AUTH_DEMO_USER), async (_request, reply) =>
    loginResponseOrRefusal(
      state.accounts.find(({ isDemo }) => isDemo),
      reply,
    ),
  );

  server.get(route(SSO_SIGNIN), async ({ params }, reply) => {
    const redeemed = signIns.redeemLink(textOf(params, 'ssoKey'));
    return redeemed
      ? { ...loginResponse(state, redeemed.account), newRegistration: redeemed.isNew }
      : refuse(reply, 401, 'server.error.token.expired');
  });
};

const registrationRoutes: Routes = (server, state) => {
  server.post(route(VALIDATE_EXTERNAL_TOKEN), async ({ body }, reply) => {
    const email = emailOfExternalToken(textOf(body, 'token'));
    return email && !state.accountOfEmail(email)
      ? { valid: true }
      : refuse(reply, 409, 'server.error.user.exists');
  });

  server.post(route(VALIDATE_EMAIL), async ({ body }, reply) => {
    const email = textOf(body, 'email');
    if (!isEmail(email)) {
      return refuse(reply, 400, 'Email is malformed');
    }
    return state.accountOfEmail(email) ? refuse(reply, 409, EMAIL_IN_USE) : { valid: true };
  });

  server.post(route(REGISTER_USER_WITHOUT_DETAILS), async ({ body }, reply) => {
    const email = textOf(body, 'email') || emailOfExternalToken(textOf(body, 'externalToken'));
    const password = textOf(body, 'password') || null;
    if (!isEmail(email)) {
      return refuse(reply, 400, 'Email is malformed');
    }
    if (!password && !textOf(body, 'externalToken')) {
      return refuse(reply, 400, 'The password is missing');
    }
    if (password && textOf(body, 'password_confirmation') !== password) {
      return refuse(reply, 400, 'The password is not confirmed');
    }
    if (state.accountOfEmail(email)) {
      return refuse(reply, 409, EMAIL_IN_USE);
    }
    return loginResponse(
      state,
      state.createAccount({
        email,
        password,
        firstName: textOf(body, 'userFirstName'),
        lastName: textOf(body, 'userLastName'),
        country: textOf(body, 'country') || null,
        region: textOf(body, 'region') || 'EU',
      }),
    );
  });
};

const MayRegister = v.object({ createAccountIfNotExist: v.literal(true) });

const mailRoutes: Routes = (server, state, signIns) => {
  server.post(route(SEND_MAGIC_SIGNIN_LINK), async (request, reply) => {
    const { body } = request;
    const email = decodeURIComponent(textOf(body, 'email'));
    const isKnown = state.accountOfEmail(email) !== undefined;
    const mayRegister = v.is(MayRegister, body);
    if (!isEmail(email) || (!isKnown && !mayRegister)) {
      return refuse(reply, 404, 'server.error.user.not.found');
    }
    const key = signIns.newLinkKey(email, {
      firstName: textOf(body, 'firstName'),
      lastName: textOf(body, 'lastName'),
      country: textOf(body, 'country') || null,
      region: textOf(body, 'region') || 'EU',
    });
    const region = encodeURIComponent(apiAddress(request));
    state.send({
      to: email,
      subject: 'Your sign-in link',
      content: `${appAddress(request)}sso/${key}/${region}`,
    });
    return { sent: true };
  });

  // Unknown addresses get the same answer, so that strangers can't find out who has an account.
  server.post(route(REQUEST_RESET_PASSWORD), async (request) => {
    const email = textOf(request.body, 'email');
    const { token, code, expires } = signIns.startReset(email);
    if (state.accountOfEmail(email)) {
      state.send({ to: email, subject: 'Your verification code', content: code });
    }
    return {
      requestResetToken: token,
      timestampExpired: Math.round(expires / 1000),
      userServerEndpoint: apiAddress(request),
    };
  });

  server.post(route(VALIDATE_RESET_PASSWORD), async ({ body }, reply) => {
    const password = textOf(body, 'newPassword');
    const isSet =
      password.trim().length >= 6 &&
      signIns.finishReset(textOf(body, 'requestResetToken'), textOf(body, 'verificationCode'), password);
    return isSet ? { changed: true } : refuse(reply, 400, 'Wrong or expired code');
  });
};

const clubRoutes: Routes = (server) => {
  server.get(route(GET_CLUB_BADGES), async (request) =>
    CLUBS.map((name, badgeID) => ({
      badgeID,
      // The club's name puts a space into the address on purpose: the app has to remove it.
      clubIcon: `${apiAddress(request)}${GET_CLUB_BADGES}/${badgeID}?of=${name}`,
    })),
  );
  server.get(`/${GET_CLUB_BADGES}/:badgeId`, async ({ params }, reply) =>
    reply.type('image/svg+xml').send(drawBadge(Number(textOf(params, 'badgeId')))),
  );
};

/** Sign-in by password, external service, mailed link and demo; registration; password resets; the intro's clubs. */
export const accountRoutes: RouteModule = (server, state) => {
  // Each server gets copies, because the app's requests change them.
  for (const account of accounts) {
    state.addAccount({ ...account });
  }
  const signIns = new SignIns(state);
  for (const addRoutes of [signInRoutes, registrationRoutes, mailRoutes, clubRoutes]) {
    addRoutes(server, state, signIns);
  }
};
