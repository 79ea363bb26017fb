import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** Each reason keeps the screen on by itself. The screen may sleep once none is left. */
type Reason = 'runvik-work' | 'workout';

/** Long work keeps the screen on: a sleeping phone would interrupt it. */
export const allowScreenToSleep = (isAllowed: boolean, reason: Reason = 'runvik-work'): Promise<void> =>
  isAllowed ? deactivateKeepAwake(reason) : activateKeepAwakeAsync(reason);
