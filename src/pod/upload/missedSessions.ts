import type { Api } from '@/core/api/Api';
import { logError } from '@/core/log';
import { userIdOf } from '@/core/session/session';
import { credentialStore } from '@/platform/storage/credentialStore';

/*
 * Of a classic pod the server remembers only the last session that it got. One that did not go through while
 * a later one did would never be offered again, so the phone remembers it; other phones can't know of it. The
 * credential store keeps these numbers because a sign-out empties the other store.
 */

const keyOf = ({ token }: Api, uuid: string) => `missedSessions_${userIdOf(token ?? '')}_${uuid}`;

const read = async (api: Api, uuid: string) =>
  ((await credentialStore.get(keyOf(api, uuid))) ?? '').split(',').filter(Boolean).map(Number);

const write = (api: Api, uuid: string, sessionNumbers: readonly number[]) =>
  sessionNumbers.length > 0
    ? credentialStore.set(keyOf(api, uuid), sessionNumbers.join(','))
    : credentialStore.remove(keyOf(api, uuid));

/** Empty when the store can't be read: the forgotten sessions must not block the others. */
export const missedSessions = async (api: Api, uuid: string) => {
  try {
    return new Set(await read(api, uuid));
  } catch (error) {
    logError(error);
    return new Set<number>();
  }
};

/** Rejects when the number can't be kept: the sync must then not go past that session. */
export const rememberMissedSession = async (api: Api, uuid: string, sessionNumber: number) => {
  const missed = await read(api, uuid);
  if (!missed.includes(sessionNumber)) {
    await write(api, uuid, [...missed, sessionNumber]);
  }
};

/** At worst, the server is sent the session once more. */
export const forgetMissedSession = async (api: Api, uuid: string, sessionNumber: number) => {
  try {
    const missed = await read(api, uuid);
    if (missed.includes(sessionNumber)) {
      await write(
        api,
        uuid,
        missed.filter((number) => number !== sessionNumber),
      );
    }
  } catch (error) {
    logError(error);
  }
};
