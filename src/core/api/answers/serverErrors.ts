import * as v from 'valibot';
import type { RequestFailure, ServerAnswer } from './RequestFailure';

/* Keys that the server answers in place of a text when it refuses something. */

export const ERROR_LOGIN_COACH_NOT_ALLOWED = 'server.error.login.coach.not.allowed';
/** The account belongs to the earlier brand. */
export const ERROR_LOGIN_WRONG_VERSION = 'server.error.login.wrong.version';
export const ERROR_LOGIN_TOO_MANY_ATTEMPTS = 'server.error.access.denied';
/** Followed by an at sign and a text of the server's own. */
export const ERROR_LOGIN_WRONG_SIGNIN_TYPE = 'server.error.wrong.signin.type';
export const ERROR_EXPIRED_TOKEN = 'server.error.token.expired';

/* Reasons of the app's own, used in place of the server's words. */

export const ERROR_NO_CONNECTION = 'no.connection';
export const ERROR_EMAIL_IN_USE = 'email.in.use';

/** The server sends its words as plain text or in a record. */
const Refusal = v.union([
  v.string(),
  v.pipe(
    v.object({ message: v.string() }),
    v.transform(({ message }) => message),
  ),
]);

/** What the server said; undefined when it said nothing. */
export const answerMessage = (answer: ServerAnswer | undefined) => {
  const { success, output } = v.safeParse(Refusal, answer?.data);
  return success && output !== '' ? output : undefined;
};

/** Matches keys and what a broken server may send: a page, a record, a stack trace. */
const isForDevelopers = (words: string) =>
  /^\S*$|server\.error\.|[<{\n]|exception|\bat \S*[./(]\S*:\d+/i.test(words);

/** What of the server's words a user can read; undefined when there is nothing. */
export const readableMessage = (words: string) => {
  const text = words.includes(ERROR_LOGIN_WRONG_SIGNIN_TYPE) ? words.split('@')[1] : words;
  return text === undefined || isForDevelopers(text) ? undefined : text;
};

export const serverMessage = ({ response }: RequestFailure) => answerMessage(response);

const REFUSALS = [ERROR_LOGIN_COACH_NOT_ALLOWED, ERROR_LOGIN_WRONG_VERSION, ERROR_LOGIN_TOO_MANY_ATTEMPTS];
/** Other words may stand around these. */
const REFUSALS_WITHIN = [ERROR_LOGIN_WRONG_SIGNIN_TYPE, ERROR_EXPIRED_TOKEN];

/** It is not known which statuses the server refuses with, so its known words count under any status. */
export const isKnownRefusal = (answer: ServerAnswer) => {
  const words = answerMessage(answer) ?? '';
  return REFUSALS.includes(words) || REFUSALS_WITHIN.some((key) => words.includes(key));
};

/** Keys with which the server ends a session: the token has expired, or the account may not use this app. */
const SESSION_ENDING_KEYS = [ERROR_EXPIRED_TOKEN, ERROR_LOGIN_COACH_NOT_ALLOWED, ERROR_LOGIN_WRONG_VERSION];

/** Load balancers answer 403 and 404 too, so only 401 or the server's own key says that a token is invalid. */
export const isTokenRefused = (failure: RequestFailure) =>
  failure.kind === 'refused' &&
  (failure.response?.status === 401 ||
    SESSION_ENDING_KEYS.some((key) => serverMessage(failure)?.includes(key)));

/**
 * Whether the e-mail address belongs to another account. Only use this where a new address was sent: in other
 * answers, "Unique" may be part of any text.
 */
export const isEmailInUse = (failure: RequestFailure) => serverMessage(failure)?.includes('Unique') === true;

/** Why a sign-in or registration failed, for `signInErrorText`. Texts of a broken server are ignored. */
export const reasonOf = (failure: RequestFailure) => {
  if (failure.kind === 'refused') {
    return serverMessage(failure);
  }
  return failure.response || failure.isServerSilent ? undefined : ERROR_NO_CONNECTION;
};
