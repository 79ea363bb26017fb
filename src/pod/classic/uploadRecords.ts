import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { sendChange } from '@/core/api/changes/sendChange';
import { CLEAR_UPLOADS, LAST_UPLOADED } from '@/core/api/endpoints';
import { listOf, numeric } from '@/core/data/schemas';
import { logError } from '@/core/log';
import { podTimeToMs } from '@/platform/pod/podTime';
import { podNote } from '@/pod/podNote';
import { hasCredibleStart, type PodSnapshot } from '@/pod/RecordedSession';
import { forgetMissedSessions } from '@/pod/upload/missedSessions';
import { readReceipts, removeReceipts } from '@/pod/upload/receipts';

/*
 * For a classic pod the server only reports the number of the last session that it got. An emptied pod starts again
 * with low numbers, so its new sessions seem old until the server has cleared its records.
 */

const EmptyingNote = v.object({
  /**
   * When the pod was last told to empty itself, in milliseconds; null once it is known whether it did so. A pod may
   * empty itself without answering.
   */
  attemptedAt: v.nullable(v.number()),
  /** False after the pod was emptied, until the server has cleared its records. */
  isServerCleared: v.boolean(),
});
type EmptyingNote = v.InferOutput<typeof EmptyingNote>;

const NOT_EMPTIED: EmptyingNote = { attemptedAt: null, isServerCleared: true };

const emptyingNote = podNote('emptiedPod', EmptyingNote, NOT_EMPTIED);

const changeNote = async (api: Api, uuid: string, changes: Partial<EmptyingNote>) => {
  const note = { ...(await emptyingNote.read(api, uuid)), ...changes };
  const isNeeded = note.attemptedAt !== null || !note.isServerCleared;
  await (isNeeded ? emptyingNote.write(api, uuid, note) : emptyingNote.remove(api, uuid));
};

/** Notes on the phone that the pod is being emptied (`begun`) or is known to be empty (`done`). */
export const rememberEmptying = async (api: Api, uuid: string, progress: 'begun' | 'done') => {
  if (progress === 'begun') {
    await changeNote(api, uuid, { attemptedAt: Date.now() });
    return;
  }
  await changeNote(api, uuid, { attemptedAt: null, isServerCleared: false });
  await forgetMissedSessions(api, uuid, 0, Number.POSITIVE_INFINITY);
  await removeReceipts(api, uuid);
};

const clearUploadRecords = async (api: Api, uuid: string) => {
  const answer = await api.patch(CLEAR_UPLOADS, {});
  if (answer.status !== 200 || !answer.data) {
    throw new Error('The server did not say that it has cleared its records');
  }
  await changeNote(api, uuid, { isServerCleared: true }).catch(logError);
  return answer;
};

/** Tells the server to clear its upload records of the user's pod, which has been emptied. */
export const callClearUploadRecords = (uuid: string) => sendChange((api) => clearUploadRecords(api, uuid));

/** The server's answer about a pod's uploads. */
const UploadState = v.object({
  /** The number of the last session that the server got; none for a new pod. */
  sessionNumber: v.nullish(numeric, 0),
  /** The sessions that the server asks for again. */
  sessionsToForceUpload: v.fallback(v.nullish(listOf(v.object({ folderNumber: numeric })), []), []),
});

export interface UploadRecords {
  /**
   * The number of the last session that the server has. It is 0 after the pod was emptied, until the server has
   * cleared its records.
   */
  lastUploaded: number;
  /** The number that the server itself reports, which may still date from before the pod was emptied. */
  lastReportedByServer: number;
  /** The numbers of the sessions that the server asks for again. */
  forced: ReadonlySet<number>;
}

/** Makes the server clear its records of an emptied pod, unless it has done so already. */
export const clearRecordsIfEmptied = async (api: Api, uuid: string) => {
  if (!(await emptyingNote.read(api, uuid)).isServerCleared) {
    await clearUploadRecords(api, uuid).catch(logError);
  }
};

/** Never uses the cache, since an old number would make the app offer sessions that the server already has. */
export const readUploadRecords = async (api: Api, uuid: string): Promise<UploadRecords> => {
  await clearRecordsIfEmptied(api, uuid);
  const { sessionNumber: lastReportedByServer, sessionsToForceUpload } = readAnswer(
    UploadState,
    await api.direct.get(LAST_UPLOADED({ mpuId: uuid })),
  );
  const { isServerCleared } = await emptyingNote.read(api, uuid);
  return {
    lastUploaded: isServerCleared ? lastReportedByServer : 0,
    lastReportedByServer,
    forced: new Set(isServerCleared ? sessionsToForceUpload.map(({ folderNumber }) => folderNumber) : []),
  };
};

/**
 * Resolves to true if the pod's list shows that the pod was emptied and the server does not know it. One of two
 * further lists must confirm this, since all sessions are then sent again.
 */
export const detectEmptying = async (
  api: Api,
  uuid: string,
  { lastReportedByServer }: UploadRecords,
  snapshots: readonly PodSnapshot[],
  list: () => Promise<{ recorded: readonly PodSnapshot[] }>,
) => {
  const { attemptedAt, isServerCleared } = await emptyingNote.read(api, uuid);
  if (!isServerCleared) {
    return false;
  }
  const { wasSent } = await readReceipts(api, uuid);
  /** Whether a list has a session from before this time. One that this phone has sent counts as such. */
  const hasSessionBefore = (time: number, listed: readonly PodSnapshot[]) =>
    listed.some(
      (snapshot) =>
        (hasCredibleStart(snapshot) && podTimeToMs(snapshot.startTime) < time) || wasSent(snapshot),
    );
  // A pod never drops its newest session. If all its numbers are below the server's, it was emptied.
  const isBehind = (listed: readonly PodSnapshot[]) =>
    !listed.some((snapshot) => snapshot.sessionNumber >= lastReportedByServer || wasSent(snapshot));
  const seemsEmptied = (listed: readonly PodSnapshot[]) =>
    listed.length > 0 &&
    (isBehind(listed) || (attemptedAt !== null && !hasSessionBefore(attemptedAt, listed)));
  const seemsStillEmptied = async () => seemsEmptied((await list()).recorded);
  const isEmptied = seemsEmptied(snapshots) && ((await seemsStillEmptied()) || (await seemsStillEmptied()));
  if (isEmptied) {
    await rememberEmptying(api, uuid, 'done');
  } else if (attemptedAt !== null && hasSessionBefore(attemptedAt, snapshots)) {
    // The pod did not empty itself. If the note stayed, it would count as emptied once it drops its old recordings.
    await changeNote(api, uuid, { attemptedAt: null }).catch(logError);
  }
  return isEmptied;
};
