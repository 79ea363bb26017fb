import type { Api } from '@/core/api/Api';
import { userIdOf } from '@/core/session/session';

/**
 * Under which the phone notes something of a user's pod that the server can't tell yet. Such notes lie in the
 * credential store, because a sign-out empties the other one.
 */
export const noteKey = (
  subject: 'emptiedPod' | 'flightMode' | 'missedSessions',
  { token }: Api,
  uuid: string,
) => `${subject}_${userIdOf(token ?? '')}_${uuid}`;
