import { sendChange } from '@/core/api/changes/sendChange';
import { SEND_SYNC_REMINDER } from '@/core/api/endpoints';

/** Asks players to sync their pods. */
export const sendSyncReminder = (squadId: number, userIds: readonly number[], requesterName: string) =>
  sendChange((api) => api.post(SEND_SYNC_REMINDER, { squadId, userIds, requesterName }));
