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

  /** Remembers the password if the request fails without a refusal. Even a cancelled request may have set it. */
  const remembering = async <Outcome>(request: () => Promise<Outcome>) => {
    try {
      return await request();
    } catch (error) {
      if (!isRefused(error)) {
        unanswered.add(key);
      }
      throw error;
    }
  };

  const sendUpToTwice = async () => {
    try {
      return await remembering(send);
    } catch (error) {
      if (!isUnanswered(error)) {
        throw error;
      }
      return remembering(send);
    }
  };

  const signIn = () => {
    const request = { path: AUTH_USER, body: { userName, password } };
    return cancellable((api) => requestSessionOf(userName, api, request));
  };

  try {
    return await sendUpToTwice();
  } catch (error) {
    // The password is forgotten here, so that the next refusal does not lead to another sign-in.
    const mayBeSet = isRefused(error) && unanswered.delete(key);
    if (!mayBeSet) {
      throw error;
    }
    try {
      return await remembering(signIn);
    } catch (signInError) {
      // If the sign-in is refused too, the user gets the first refusal, as they did not try to sign in.
      throw isRefused(signInError) ? error : signInError;
    }
  }
};
