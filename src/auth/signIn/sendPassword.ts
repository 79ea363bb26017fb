import { isRefused, isUnanswered } from '@/core/api/answers/RequestFailure';
import { AUTH_USER } from '@/core/api/endpoints';
import { cancellable } from '@/core/session/cancellable';
import { perSession } from '@/core/session/perSession';
import { type GrantedSession, requestSessionOf } from './requestSession';

/** Each entry is an e-mail address and a password whose request got no answer. */
const unansweredPasswords = perSession(() => new Set<string>());

/**
 * Sends a request that sets a password, and repeats it if no answer came. If the second one is refused, the first
 * may have worked, so this signs in with the same password, but only once: wrong passwords lock the account.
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
    const signIn = () => cancellable((api) => requestSessionOf(userName, api, request));
    // If the sign-in is refused too, the user gets the first refusal, as they did not try to sign in.
    return attempt(signIn).catch((failure: unknown) => Promise.reject(isRefused(failure) ? error : failure));
  }
};
