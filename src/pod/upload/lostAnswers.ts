import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { GET_UNSET_SESSIONS } from '@/core/api/endpoints';
import { parseData } from '@/core/data/parseData';
import { listOf, numeric } from '@/core/data/schemas';
import { logError } from '@/core/log';
import { MILLIS_IN_SECOND, wallClockOf } from '@/core/time/time';
import { podTimeToMs } from '@/platform/pod/podTime';
import { hasCredibleStart, type RecordedSession, sessionNumberOf } from '@/pod/RecordedSession';
import { readReceipts } from './receipts';
import type { Sync } from './Sync';

const UnsetSession = v.object({
  deviceSessionID: numeric,
  /** The user's local time, stored as if it were UTC. */
  startTime: v.fallback(numeric, 0),
});
type UnsetSession = v.InferOutput<typeof UnsetSession>;

/**
 * The sessions that the user has not set up yet. Among them are uploaded ones whose answer, and with it the
 * server's id, got lost. Empty when the server does not answer.
 */
export const readUnsetSessions = async (api: Api, playerId: number | null): Promise<UnsetSession[]> => {
  if (playerId === null) {
    return [];
  }
  try {
    const { data } = await api.direct.get(GET_UNSET_SESSIONS({ playerId }));
    return parseData(listOf(UnsetSession), data) ?? [];
  } catch (error) {
    logError(error);
    return [];
  }
};

/** The server's id of a recording, by its start. */
const findSessionId = (unset: readonly UnsetSession[], { startTime }: RecordedSession) => {
  const start = wallClockOf(podTimeToMs(startTime));
  return unset.find((session) => Math.abs(session.startTime - start) < MILLIS_IN_SECOND)?.deviceSessionID;
};

/**
 * Looks for sessions that seem to be missing on the server, but arrived there although the answers got lost.
 * Returns the server's ids by session number, or undefined where none was found.
 */
export const findArrived = async <Session extends RecordedSession>(
  { api, pod, playerId, source }: Sync<Session>,
  sessions: readonly Session[],
) => {
  const { wasPartlySent } = await readReceipts(api, pod.uuid);
  const uncertain = sessions.filter(
    (session) => hasCredibleStart(session) && source.mayHaveArrived(session) && !wasPartlySent(session),
  );
  const unset = uncertain.length > 0 ? await readUnsetSessions(api, playerId) : [];
  return new Map(uncertain.map((session) => [sessionNumberOf(session), findSessionId(unset, session)]));
};
