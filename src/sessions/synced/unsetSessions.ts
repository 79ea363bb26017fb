import { load } from '@/core/api/answers/load';
import { GET_UNSET_SESSIONS } from '@/core/api/endpoints';
import { listOf } from '@/core/data/schemas';
import { ServerUnsetSession } from './ServerUnsetSession';
import { UNSET_SESSIONS_RECEIVED } from './syncSessionsSlice';

/** Loads the sessions that still lack their type, sport and times. */
export const getUnsetSessions = (playerId: number) =>
  load(GET_UNSET_SESSIONS({ playerId }), listOf(ServerUnsetSession), UNSET_SESSIONS_RECEIVED);
