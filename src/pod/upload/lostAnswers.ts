import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { GET_UNSET_SESSIONS } from '@/core/api/endpoints';
import { check } from '@/core/data/check';
import { listOf, numeric } from '@/core/data/readers';
import { logError } from '@/core/log';
import { MILLIS_IN_SECOND, wallClockOf } from '@/core/time/time';
import { podTimeToMs, type RecordedSession } from '@/pod/RecordedSession';

const UnsetSession = v.object({
  deviceSessionID: numeric,
  /** As the user's clock showed it, carried as UTC. */
  startTime: v.fallback(numeric, 0),
});
type UnsetSession = v.InferOutput<typeof UnsetSession>;

/**
 * An answer that got lost on its way took the session's id with it; the server lists that session among those
 * to set up. Empty when the server does not tell.
 */
export const readUnsetSessions = async (api: Api, playerId: number | null): Promise<UnsetSession[]> => {
  if (playerId === null) {
    return [];
  }
  try {
    const { data } = await api.plain.get(GET_UNSET_SESSIONS({ playerId }));
    return check(listOf(UnsetSession), data) ?? [];
  } catch (error) {
    logError(error);
    return [];
  }
};

/** The server's id of a recording, by its start. */
export const idAmong = (unset: readonly UnsetSession[], { startTime }: RecordedSession) => {
  const start = wallClockOf(podTimeToMs(startTime));
  return unset.find((session) => Math.abs(session.startTime - start) < MILLIS_IN_SECOND)?.deviceSessionID;
};
