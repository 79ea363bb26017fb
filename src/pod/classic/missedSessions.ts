import { userIdOf } from '@/core/session/session';
import { credentialStore } from '@/platform/storage/credentialStore';

/*
 * The server remembers only the last session that it got from a pod. One that it turned down while it took
 * a later one would never be offered again, so the phone remembers it. The credential store keeps these
 * numbers because a sign-out empties the other store.
 */

const keyOf = (token: string | null, uuid: string) => `missedSessions_${userIdOf(token ?? '')}_${uuid}`;

const numbersIn = (text: string | null) => (text ?? '').split(',').filter(Boolean).map(Number);

export const missedSessions = async (token: string | null, uuid: string) =>
  numbersIn(await credentialStore.get(keyOf(token, uuid)));

/** Fails when the number cannot be kept: the sync must then not go past that session. */
export const rememberMissedSession = async (token: string | null, uuid: string, sessionNumber: number) => {
  const missed = new Set([...(await missedSessions(token, uuid)), sessionNumber]);
  await credentialStore.set(keyOf(token, uuid), [...missed].join(','));
};

export const forgetMissedSession = async (token: string | null, uuid: string, sessionNumber: number) => {
  const missed = await missedSessions(token, uuid);
  const rest = missed.filter((number) => number !== sessionNumber);
  if (rest.length === 0 && missed.length > 0) {
    await credentialStore.remove(keyOf(token, uuid));
  } else if (rest.length < missed.length) {
    await credentialStore.set(keyOf(token, uuid), rest.join(','));
  }
};
