import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { GET_UNSET_SESSIONS } from '@/core/api/endpoints';
import { check } from '@/core/data/check';
import { listOf, numeric } from '@/core/data/readers';
import { logError } from '@/core/log';

const UnsetSessions = listOf(v.object({ deviceSessionID: numeric }));

/**
 * An answer that got lost on its way took the session's id with it; the server lists that session among those
 * to set up.
 */
export const findLostIds = async (api: Api, playerId: number) => {
  try {
    const { data } = await api.plain.get(GET_UNSET_SESSIONS({ playerId }));
    return (check(UnsetSessions, data) ?? []).map(({ deviceSessionID }) => deviceSessionID);
  } catch (error) {
    logError(error);
    return [];
  }
};
