import type { RequestFailure } from '@/core/api/RequestFailure';
import { isRecord } from '@/core/isRecord';

/* Keys that the server answers in place of a text when it refuses a sign-in. */

export const ERROR_LOGIN_COACH_NOT_ALLOWED = 'server.error.login.coach.not.allowed';
/** The account belongs to the earlier brand. */
export const ERROR_LOGIN_WRONG_VERSION = 'server.error.login.wrong.version';
export const ERROR_LOGIN_TOO_MANY_ATTEMPTS = 'server.error.access.denied';
/** Followed by an at sign and a text of the server's own. */
export const ERROR_LOGIN_WRONG_SIGNIN_TYPE = 'server.error.wrong.signin.type';
export const ERROR_EXPIRED_TOKEN = 'server.error.token.expired';

/** The server's own words on a failure; undefined when it gave none. */
export const serverWords = ({ response }: RequestFailure) => {
  const body = response?.data;
  const words = isRecord(body) ? body.message : body;
  return typeof words === 'string' && words !== '' ? words : undefined;
};
