import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { sendChange } from '@/core/api/changes/sendChange';
import { CLEAR_UPLOADS, LAST_UPLOADED } from '@/core/api/endpoints';
import { listOf, numeric } from '@/core/data/readers';
import { logError } from '@/core/log';
import { podNote } from '@/pod/podNote';
import { hasCredibleStart, type PodSnapshot, podTimeToMs } from '@/pod/RecordedSession';
import { forgetMissedSessions } from '@/pod/upload/missedSessions';
import { dropReceipts, readReceipts } from '@/pod/upload/receipts';

/*
 * Of a classic pod the server tells the last number that it got. An emptied pod counts its sessions from the
 * beginning, so that the server would take them for old ones until it has cleared its records. Until then the
 * phone counts by itself.
 */

const ResetNote = v.object({
  /** When a reset began that the pod has not confirmed: it may go off to empty itself without a word. */
  attemptedAt: v.nullable(v.number()),
  /** The highest number that was sent since the pod was emptied; null when it was not, as far as is known. */
  sent: v.nullable(v.number()),
  isServerCleared: v.boolean(),
});
type ResetNote = v.InferOutput<typeof ResetNote>;

const NO_RESET: ResetNote = { attemptedAt: null, sent: null, isServerCleared: true };

const resetNote = podNote('emptiedPod', ResetNote, NO_RESET);

const writeNote = (api: Api, uuid: string, value: ResetNote) =>
  value.attemptedAt !== null || value.sent !== null
    ? resetNote.write(api, uuid, value)
    : resetNote.remove(api, uuid);

/** `done` once the pod is known to be empty. */
export const rememberReset = async (api: Api, uuid: string, reset: 'begun' | 'done') => {
  if (reset === 'begun') {
    await writeNote(api, uuid, { ...(await resetNote.read(api, uuid)), attemptedAt: Date.now() });
    return;
  }
  await writeNote(api, uuid, { attemptedAt: null, sent: 0, isServerCleared: false });
  await forgetMissedSessions(api, uuid, 0, Number.POSITIVE_INFINITY);
  await dropReceipts(api, uuid);
};

const clearUploadRecords = async (api: Api, uuid: string) => {
  const answer = await api.patch(CLEAR_UPLOADS, {});
  if (answer.status !== 200 || !answer.data) {
    throw new Error('The server did not say that it has cleared its records');
  }
  const note = await resetNote.read(api, uuid);
  await writeNote(api, uuid, { ...note, sent: note.sent || null, isServerCleared: true }).catch(logError);
  return answer;
};

/** Lets the server forget what it had from the user's pod, which has been emptied. */
export const callClearUploadRecords = (uuid: string) => sendChange((api) => clearUploadRecords(api, uuid));

/** What the server says of a pod's uploads. */
const UploadState = v.object({
  /** The last session that it got; a new pod has none. */
  sessionNumber: v.nullish(numeric, 0),
  /** Sessions that it wants again. */
  sessionsToForceUpload: v.fallback(v.nullish(listOf(v.object({ folderNumber: numeric })), []), []),
});

export interface UploadRecords {
  /** The last session that the server has. */
  lastUploaded: number;
  /** The same by the server's own count, which may still be that of the time before the pod was emptied. */
  lastByServer: number;
  /** The numbers of sessions that it wants again. */
  forced: ReadonlySet<number>;
}

/** Must not use stored answers: an old number would offer sessions that the server already has. */
export const readUploadRecords = async (api: Api, uuid: string): Promise<UploadRecords> => {
  if (!(await resetNote.read(api, uuid)).isServerCleared) {
    await clearUploadRecords(api, uuid).catch(logError);
  }
  const { sessionNumber: lastByServer, sessionsToForceUpload } = readAnswer(
    UploadState,
    await api.plain.get(LAST_UPLOADED({ mpuId: uuid })),
  );
  const note = await resetNote.read(api, uuid);
  const { sent, isServerCleared } = note;
  if (isServerCleared && sent !== null && lastByServer >= sent) {
    await writeNote(api, uuid, { ...note, sent: null }).catch(logError);
  }
  return isServerCleared
    ? {
        lastUploaded: Math.max(lastByServer, sent ?? 0),
        lastByServer,
        forced: new Set(sessionsToForceUpload.map(({ folderNumber }) => folderNumber)),
      }
    : { lastUploaded: sent ?? 0, lastByServer, forced: new Set() };
};

/** Counts a session of an emptied pod while the server can't. */
export const noteSentSession = async (api: Api, uuid: string, sessionNumber: number) => {
  const note = await resetNote.read(api, uuid);
  if (!note.isServerCleared && sessionNumber > (note.sent ?? 0)) {
    await writeNote(api, uuid, { ...note, sent: sessionNumber }).catch(logError);
  }
};

/**
 * Finds out by a pod's list whether a reset took place that it did not confirm: an emptied pod holds nothing from before.
 * Two of three lists must agree before that is believed, since everything is sent again then. Resolves to true when the
 * pod now is known to be emptied.
 */
export const settleReset = async (
  api: Api,
  uuid: string,
  snapshots: readonly PodSnapshot[],
  list: () => Promise<{ recorded: readonly PodSnapshot[] }>,
) => {
  const { attemptedAt, ...reset } = await resetNote.read(api, uuid);
  if (attemptedAt === null) {
    return false;
  }
  const { wasSent } = await readReceipts(api, uuid);
  const isOlder = (snapshot: PodSnapshot) =>
    hasCredibleStart(snapshot) ? podTimeToMs(snapshot.startTime) < attemptedAt : wasSent(snapshot);
  if (snapshots.some(isOlder)) {
    // Else the pod would count as emptied once it has dropped its oldest recordings.
    await writeNote(api, uuid, { ...reset, attemptedAt: null }).catch(logError);
    return false;
  }
  const seemsEmptied = (listed: readonly PodSnapshot[]) => listed.length > 0 && !listed.some(isOlder);
  const seemsStillEmptied = async () => seemsEmptied((await list()).recorded);
  const isEmptied = seemsEmptied(snapshots) && ((await seemsStillEmptied()) || (await seemsStillEmptied()));
  if (isEmptied) {
    await rememberReset(api, uuid, 'done');
  }
  return isEmptied;
};
