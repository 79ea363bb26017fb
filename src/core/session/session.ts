/**
 * The time between one user's sign-in and sign-out (not a player's training or match). It starts without a token,
 * takes the token of the first sign-in, and ends with a sign-out or when another user signs in.
 */
export interface Session {
  token: string | null;
  readonly abortController: AbortController;
}

export const createSession = (token: string | null): Session => ({
  token,
  abortController: new AbortController(),
});

let current = createSession(null);

export const currentSession = () => current;

export const hasEnded = (session: Session) => session.abortController.signal.aborted;

/** A token is the user's id, a colon and the secret. */
export const userIdOf = (token: string) => token.slice(0, Math.max(token.indexOf(':'), 0));

const belongsToSameUser = (token: string | null) =>
  current.token === token ||
  (token !== null && (current.token === null || userIdOf(current.token) === userIdOf(token)));

/**
 * Gives the session this token if it has none yet or the user is the same. Otherwise, ends it and begins a new one.
 */
export const changeCurrentSession = (token: string | null) => {
  if (belongsToSameUser(token)) {
    current.token = token;
    return;
  }
  const ended = current;
  current = createSession(token);
  ended.abortController.abort();
};
