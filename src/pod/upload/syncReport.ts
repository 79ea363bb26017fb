import { getRandomBytes } from 'expo-crypto';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { ErrorCodes } from '@/pod/link/ErrorCodes';
import { codeOf, messageOf } from '@/pod/link/messageOf';

const STARTED = 'Session Sync Started';
const COMPLETE = 'Session Sync Complete';
const FAILED = 'Session Sync Failed';

/** A UUID of version 4. The browser's own function for that exists on secure pages only. */
const randomUuid = () =>
  Array.from(getRandomBytes(16), (byte) => byte.toString(16).padStart(2, '0'))
    .join('')
    .replace(/(.{8})(.{4}).(.{3}).(.{3})(.{12})/, '$1-$2-4$3-a$4-$5');

/** Identifies the analytics events of one session's sync. */
const newSyncId = (playerId: number | null) => `P${playerId}-${randomUuid()}`;

/** Reports that a session's sync begins. The event of its success or failure will include the time since then. */
export const trackSyncStarted = (playerId: number | null) => {
  const syncId = newSyncId(playerId);
  MixpanelInstance.track(STARTED, { 'Session Sync ID': syncId });
  MixpanelInstance.timeEvent(FAILED);
  MixpanelInstance.timeEvent(COMPLETE);
  return syncId;
};

export const trackSyncComplete = (syncId: string) =>
  MixpanelInstance.track(COMPLETE, { 'Session Sync ID': syncId });

/** `error` is a thrown error or a text of our own. */
export const trackSyncFailed = (error: unknown, syncId: string) => {
  const code = error ? codeOf(error) : -1;
  MixpanelInstance.track(FAILED, {
    Error: code === ErrorCodes.ConnectingTimedOut ? 'Connecting to Pod - Timed Out' : messageOf(error),
    ...(code === undefined ? null : { ErrorCode: code }),
    'Session Sync ID': syncId,
  });
};
