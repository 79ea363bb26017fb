import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** The screen sleeps when nobody needs it any more. */
type Reason = 'runvik-work' | 'workout';

/** Long work keeps the screen on: a sleeping phone would interrupt it. */
export const allowScreenToSleep = (isAllowed: boolean, reason: Reason = 'runvik-work'): Promise<void> =>
  isAllowed ? deactivateKeepAwake(reason) : activateKeepAwakeAsync(reason);
