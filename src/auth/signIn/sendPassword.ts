import { isRefused, isUnanswered } from '@/core/api/answers/RequestFailure';
import { AUTH_USER } from '@/core/api/endpoints';
import { cancellable } from '@/core/session/cancellable';
import { perSession } from '@/core/session/perSession';
import { type GrantedSession, requestSessionOf } from './requestSession';

/** Each entry is an e-mail address and a password that the server may have set without answering. */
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
  /** Remembers the password unless the server refused it. Even a cancelled request may have set it. */
  const rememberUnlessRefused = (error: unknown): never => {
    if (!isRefused(error)) {
      unanswered.add(key);
    }
    throw error;
  };
  const sendOnce = () => send().catch(rememberUnlessRefused);
  try {
    return await sendOnce().catch((error: unknown) => {
      if (isUnanswered(error)) {
        return sendOnce();
      }
      throw error;
    });
  } catch (error) {
    if (!isRefused(error) || !unanswered.delete(key)) {
      throw error;
    }
    const request = { path: AUTH_USER, body: { userName, password } };
    return cancellable((api) => requestSessionOf(userName, api, request))
      .catch(rememberUnlessRefused)
      .catch((failure: unknown) => {
        // If the sign-in is refused too, the user gets the first refusal, as they did not try to sign in.
        throw isRefused(failure) ? error : failure;
      });
  }
};
