import * as v from 'valibot';
import type { RootState } from '@/app/rootReducer';
import { getSessionToken } from '@/core/api/authToken';
import { parseData } from '@/core/data/parseData';
import { userIdOf } from '@/core/session/session';
import { answerKey, retrieveData, USER_DATA_KEY } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { ActiveUserRecord } from '@/core/user/ActiveUserRecord';
import type { SignInKind } from './sessionStart';

/** Resolves to the stored data of the token's owner, or to null if the phone has none of that user. */
export const storedUserOf = async (token: string | null) => {
  // During the demo, the first key holds the demo user's data, and the second one the player's own data.
  for (const key of [answerKey(USER_DATA_KEY), USER_DATA_KEY]) {
    const user = parseData(v.nullable(ActiveUserRecord), await retrieveData(key));
    if (user && String(user.userId) === userIdOf(token ?? '')) {
      return user;
    }
  }
  return null;
};

/** The signed-in user or, while the app starts, the user whose session it will resume. */
export const sessionUser = async ({ userData }: Pick<RootState, 'userData'>) =>
  userData.userId === null ? storedUserOf(await getSessionToken()) : userData;

/** How the user of this token signed in. The server doesn't repeat this when the session is resumed. */
export const signInKindOf =
  (token: string | null): AppThunk<Promise<SignInKind>> =>
  async (_dispatch, getState) => {
    const { userData } = getState();
    const isCurrent = String(userData.userId) === userIdOf(token ?? '');
    const { isSocialSignIn, isMagicSignIn } = (isCurrent ? userData : await storedUserOf(token)) ?? {};
    return { isSocialSignIn, isMagicSignIn };
  };
