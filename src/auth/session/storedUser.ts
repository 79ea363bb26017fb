import * as v from 'valibot';
import type { RootState } from '@/app/rootReducer';
import { getSessionToken } from '@/core/api/authToken';
import { parseData } from '@/core/data/parseData';
import { userIdOf } from '@/core/session/session';
import { answerKey, retrieveData, USER_DATA_KEY } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { ActiveUserRecord } from '@/core/user/ActiveUserRecord';
import type { SignInKind } from './sessionStart';

/** The stored data of the token's owner; null if the phone has only that of another user, or none. */
export const storedUserOf = async (token: string | null) => {
  // In the demo the player's own record lies beside the demo's.
  for (const key of [answerKey(USER_DATA_KEY), USER_DATA_KEY]) {
    const user = parseData(v.nullable(ActiveUserRecord), await retrieveData(key));
    if (user && String(user.userId) === userIdOf(token ?? '')) {
      return user;
    }
  }
  return null;
};

/** Who is signed in or, while the app starts, will be. */
export const sessionUser = async ({ userData }: Pick<RootState, 'userData'>) =>
  userData.userId === null ? storedUserOf(await getSessionToken()) : userData;

/** How the token's session began. The server doesn't tell it again when the session is resumed. */
export const signInKindOf =
  (token: string | null): AppThunk<Promise<SignInKind>> =>
  async (_dispatch, getState) => {
    const { userData } = getState();
    const isCurrent = String(userData.userId) === userIdOf(token ?? '');
    const { isSocialSignIn, isMagicSignIn } = (isCurrent ? userData : await storedUserOf(token)) ?? {};
    return { isSocialSignIn, isMagicSignIn };
  };
