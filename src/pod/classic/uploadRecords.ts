import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { sendChange } from '@/core/api/changes/sendChange';
import { CLEAR_UPLOADS, LAST_UPLOADED } from '@/core/api/endpoints';
import { listOf, numeric } from '@/core/data/readers';
import { logError } from '@/core/log';
import { podTimeToMs } from '@/platform/pod/podTime';
import { podNote } from '@/pod/podNote';
import { hasCredibleStart, type PodSnapshot } from '@/pod/RecordedSession';
import { forgetMissedSessions } from '@/pod/upload/missedSessions';
import { dropReceipts, readReceipts } from '@/pod/upload/receipts';

/*
 * Of a classic pod the server tells the last number that it got. An emptied pod counts its sessions from the
 * beginning, so that the server would take them for old ones until it has cleared its records.
 */

const ResetNote = v.object({
  /** When a reset began that the pod has not confirmed: it may go off to empty itself without a word. */
  attemptedAt: v.nullable(v.number()),
  isServerCleared: v.boolean(),
});
type ResetNote = v.InferOutput<typeof ResetNote>;

const NO_RESET: ResetNote = { attemptedAt: null, isServerCleared: true };

const resetNote = podNote('emptiedPod', ResetNote, NO_RESET);

const changeNote = async (api: Api, uuid: string, changes: Partial<ResetNote>) => {
  const note = { ...(await resetNote.read(api, uuid)), ...changes };
  const isNeeded = note.attemptedAt !== null || !note.isServerCleared;
  await (isNeeded ? resetNote.write(api, uuid, note) : resetNote.remove(api, uuid));
};

/** `done` once the pod is known to be empty. */
export const rememberReset = async (api: Api, uuid: string, reset: 'begun' | 'done') => {
  if (reset === 'begun') {
    await changeNote(api, uuid, { attemptedAt: Date.now() });
    return;
  }
  await changeNote(api, uuid, { attemptedAt: null, isServerCleared: false });
  await forgetMissedSessions(api, uuid, 0, Number.POSITIVE_INFINITY);
  await dropReceipts(api, uuid);
};

const clearUploadRecords = async (api: Api, uuid: string) => {
  const answer = await api.patch(CLEAR_UPLOADS, {});
  if (answer.status !== 200 || !answer.data) {
    throw new Error('The server did not say that it has cleared its records');
  }
  await changeNote(api, uuid, { isServerCleared: true }).catch(logError);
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
  /** The last session that the server has, as far as it counts for what the pod holds now. */
  lastUploaded: number;
  /** The same by the server's own count, which may still be that of the time before the pod was emptied. */
  lastByServer: number;
  /** The numbers of sessions that it wants again. */
  forced: ReadonlySet<number>;
}

/** Lets the server know of a pod that was emptied while it could not be told. */
export const reportReset = async (api: Api, uuid: string) => {
  if (!(await resetNote.read(api, uuid)).isServerCleared) {
    await clearUploadRecords(api, uuid).catch(logError);
  }
};

/** Must not use stored answers: an old number would offer sessions that the server already has. */
export const readUploadRecords = async (api: Api, uuid: string): Promise<UploadRecords> => {
  await reportReset(api, uuid);
  const { sessionNumber: lastByServer, sessionsToForceUpload } = readAnswer(
    UploadState,
    await api.plain.get(LAST_UPLOADED({ mpuId: uuid })),
  );
  const { isServerCleared } = await resetNote.read(api, uuid);
  return {
    lastUploaded: isServerCleared ? lastByServer : 0,
    lastByServer,
    forced: new Set(isServerCleared ? sessionsToForceUpload.map(({ folderNumber }) => folderNumber) : []),
  };
};

/**
 * Finds out by a pod's list whether the pod was emptied without the server's knowledge: its answer got lost, or another
 * phone never told the server. Two of three lists must agree before that is believed, since everything is sent again
 * then. Resolves to true when the pod now is known to be emptied.
 */
export const settleReset = async (
  api: Api,
  uuid: string,
  { lastByServer }: UploadRecords,
  snapshots: readonly PodSnapshot[],
  list: () => Promise<{ recorded: readonly PodSnapshot[] }>,
) => {
  const { attemptedAt, isServerCleared } = await resetNote.read(api, uuid);
  if (!isServerCleared) {
    return false;
  }
  const { wasSent } = await readReceipts(api, uuid);
  const isOlder = (snapshot: PodSnapshot) =>
    attemptedAt === null ||
    (hasCredibleStart(snapshot) && podTimeToMs(snapshot.startTime) < attemptedAt) ||
    wasSent(snapshot);
  // A pod keeps its newest session, so that only an emptied one is behind the server.
  const isBehind = (listed: readonly PodSnapshot[]) =>
    !listed.some((snapshot) => snapshot.sessionNumber >= lastByServer || wasSent(snapshot));
  const seemsEmptied = (listed: readonly PodSnapshot[]) =>
    listed.length > 0 && (isBehind(listed) || !listed.some(isOlder));
  const seemsStillEmptied = async () => seemsEmptied((await list()).recorded);
  const isEmptied = seemsEmptied(snapshots) && ((await seemsStillEmptied()) || (await seemsStillEmptied()));
  if (isEmptied) {
    await rememberReset(api, uuid, 'done');
  } else if (attemptedAt !== null && snapshots.some(isOlder)) {
    // Else the pod would count as emptied once it has dropped its oldest recordings.
    await changeNote(api, uuid, { attemptedAt: null }).catch(logError);
  }
  return isEmptied;
};
