import * as v from 'valibot';
import type { RequestFailure, ServerAnswer } from './RequestFailure';

/* Keys that the server sends instead of a message when it refuses a request. */

export const ERROR_LOGIN_COACH_NOT_ALLOWED = 'server.error.login.coach.not.allowed';
/** The account belongs to the earlier brand. */
export const ERROR_LOGIN_WRONG_VERSION = 'server.error.login.wrong.version';
export const ERROR_LOGIN_TOO_MANY_ATTEMPTS = 'server.error.access.denied';
/** The server adds "@" and a message of its own after this key. */
export const ERROR_LOGIN_WRONG_SIGNIN_TYPE = 'server.error.wrong.signin.type';
export const ERROR_EXPIRED_TOKEN = 'server.error.token.expired';

/* Reasons that the app itself gives for a failure, where the server has sent no usable message. */

export const ERROR_NO_CONNECTION = 'no.connection';
export const ERROR_EMAIL_IN_USE = 'email.in.use';

/** The server sends its message as plain text or in a record. */
const Message = v.union([
  v.string(),
  v.pipe(
    v.object({ message: v.string() }),
    v.transform(({ message }) => message),
  ),
]);

/** The server's message, or undefined if the answer contains none. */
export const answerMessage = (answer: ServerAnswer | undefined) => {
  const { success, output } = v.safeParse(Message, answer?.data);
  return success && output !== '' ? output : undefined;
};

/** Matches what users can't read: error keys, and the page, record or stack trace that a broken server may send. */
const isForDevelopers = (message: string) =>
  /^\S*$|server\.error\.|[<{\n]|exception|\bat \S*[./(]\S*:\d+/i.test(message);

/** The part of the server's message that users can read, or undefined if there is none. */
export const readableMessage = (message: string) => {
  const text = message.includes(ERROR_LOGIN_WRONG_SIGNIN_TYPE) ? message.split('@')[1] : message;
  return text === undefined || isForDevelopers(text) ? undefined : text;
};

export const serverMessage = ({ response }: RequestFailure) => answerMessage(response);

const REFUSALS = [ERROR_LOGIN_COACH_NOT_ALLOWED, ERROR_LOGIN_WRONG_VERSION, ERROR_LOGIN_TOO_MANY_ATTEMPTS];
/** Keys that may have other text before or after them. */
const REFUSALS_WITHIN = [ERROR_LOGIN_WRONG_SIGNIN_TYPE, ERROR_EXPIRED_TOKEN];

/**
 * Whether the answer is one of the server's known refusals. Any status counts, since it isn't known with
 * which one the server sends them.
 */
export const isKnownRefusal = (answer: ServerAnswer) => {
  const message = answerMessage(answer) ?? '';
  return REFUSALS.includes(message) || REFUSALS_WITHIN.some((key) => message.includes(key));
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

/** Why a sign-in or registration failed, for `signInErrorText`. Messages from a broken server are ignored. */
export const reasonOf = (failure: RequestFailure) => {
  if (failure.kind === 'refused') {
    return serverMessage(failure);
  }
  return failure.response || failure.isServerDown ? undefined : ERROR_NO_CONNECTION;
};
