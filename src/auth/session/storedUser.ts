import * as v from 'valibot';
import { check } from '@/core/data/check';
import { userIdOf } from '@/core/session/session';
import { retrieveData, USER_DATA_KEY } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { ActiveUserRecord } from '@/core/user/ActiveUserRecord';
import type { SignInKind } from './sessionStart';

/** The last user, as the phone remembers them. */
export const storedUser = async () =>
  check(v.nullable(ActiveUserRecord), await retrieveData(USER_DATA_KEY)) || null;

/** How the token's session began. The server doesn't tell it again when the session is resumed. */
export const signInKindOf =
  (token: string | null): AppThunk<Promise<SignInKind>> =>
  async (_dispatch, getState) => {
    const { userData } = getState();
    const known = userData.userId === null ? await storedUser() : userData;
    return known && String(known.userId) === userIdOf(token ?? '')
      ? { isSocialSignIn: known.isSocialSignIn, isMagicSignIn: known.isMagicSignIn }
      : {};
  };
