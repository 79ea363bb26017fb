import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

const REASON = 'runvik-work';

/** Long work keeps the screen on: a sleeping phone would interrupt it. */
export const allowScreenToSleep = (isAllowed: boolean): Promise<void> =>
  isAllowed ? deactivateKeepAwake(REASON) : activateKeepAwakeAsync(REASON);
