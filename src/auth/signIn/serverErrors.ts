import * as v from 'valibot';
import type { RequestFailure } from '@/core/api/RequestFailure';

/* Keys that the server answers in place of a text when it refuses a sign-in. */

export const ERROR_LOGIN_COACH_NOT_ALLOWED = 'server.error.login.coach.not.allowed';
/** The account belongs to the earlier brand. */
export const ERROR_LOGIN_WRONG_VERSION = 'server.error.login.wrong.version';
export const ERROR_LOGIN_TOO_MANY_ATTEMPTS = 'server.error.access.denied';
/** Followed by an at sign and a text of the server's own. */
export const ERROR_LOGIN_WRONG_SIGNIN_TYPE = 'server.error.wrong.signin.type';
export const ERROR_EXPIRED_TOKEN = 'server.error.token.expired';

/** Used in place of the server's words when it could not be reached. */
export const ERROR_NO_CONNECTION = 'no.connection';

/** The server sends its words as plain text or in a record. */
const Refusal = v.union([
  v.string(),
  v.pipe(
    v.object({ message: v.string() }),
    v.transform(({ message }) => message),
  ),
]);

/** What the server said about a failure; undefined when it said nothing. */
export const serverWords = ({ response }: RequestFailure) => {
  const { success, output } = v.safeParse(Refusal, response?.data);
  return success && output !== '' ? output : undefined;
};

/** Why a sign-in or registration failed, for `signInErrorText`. Texts of a broken server are ignored. */
export const reasonOf = (failure: RequestFailure) => {
  if (failure.kind === 'refused') {
    return serverWords(failure);
  }
  return failure.response ? undefined : ERROR_NO_CONNECTION;
};
