import { isRefused, isUnanswered } from '@/core/api/answers/RequestFailure';
import { AUTH_USER } from '@/core/api/endpoints';
import { bySession } from '@/core/session/bySession';
import { cancellable } from '@/core/session/cancellable';
import { askForSessionOf, type GrantedSession } from './askForSession';

/** With their addresses. */
const unansweredPasswords = bySession(() => new Set<string>());

/**
 * Sends what gives an account a password, and once more when no answer came. A refusal may then mean that the first try
 * was heard, which only a sign-in with that password can tell. No other is tried, and none twice, since wrong guesses
 * lock the account.
 */
export const sendPassword = async <Answer>(
  userName: string,
  password: string,
  send: () => Promise<Answer>,
): Promise<Answer | GrantedSession> => {
  const unanswered = unansweredPasswords();
  const key = `${userName.toLowerCase()} ${password}`;
  const attempt = (step: () => Promise<Answer | GrantedSession>) =>
    step().catch((error: unknown) => {
      if (!isRefused(error)) {
        unanswered.add(key);
      }
      throw error;
    });
  try {
    return await attempt(send).catch((error: unknown) =>
      isUnanswered(error) ? attempt(send) : Promise.reject(error),
    );
  } catch (error) {
    if (!isRefused(error) || !unanswered.delete(key)) {
      throw error;
    }
    const request = { path: AUTH_USER, body: { userName, password } };
    const signIn = () => cancellable((api) => askForSessionOf(userName, api, request));
    // The guess's refusal says nothing to who did not sign in.
    return attempt(signIn).catch((failure: unknown) => Promise.reject(isRefused(failure) ? error : failure));
  }
};
