import { failureOf } from '@/core/api/answers/RequestFailure';
import { logError } from '@/core/log';
import { TimeoutError } from '@/platform/device/TimeoutError';
import { rawFile } from '@/platform/files/rawFile';
import { ErrorCodes } from '@/pod/link/ErrorCodes';
import { logDiagnostic } from '@/pod/link/logDiagnostic';
import { messageOf } from '@/pod/link/messageOf';
import { withSilenceTimeout } from '@/pod/link/withSilenceTimeout';
import { SYNC_SESSION_COMPLETE, SYNC_SESSION_START } from '@/pod/podActions';
import { PodError } from '@/pod/podFailure';
import { type RecordedSession, sessionNumberOf } from '@/pod/RecordedSession';
import { findArrived } from './lostAnswers';
import { forgetMissedSessions, rememberMissedSession } from './missedSessions';
import { readReceipts, saveReceipt } from './receipts';
import { isLonger } from './recording';
import type { NoDataReason } from './SessionSource';
import { listAgain, MissedSessionError, type Sync } from './Sync';
import { trackSyncComplete, trackSyncFailed, trackSyncStarted } from './syncReport';
import { type SessionUploadRequest, uploadSession } from './upload';

/**
 * Whether the pod is still recording the session. Only its beginning could be sent then, and the server would never
 * ask for the rest.
 */
const isStillRecording = async <Session extends RecordedSession>(sync: Sync<Session>, session: Session) => {
  const { source, latest } = sync;
  if (source.reportsRecording) {
    await source.assertNotRecording();
    return false;
  }
  const isSame = (other: Session) => sessionNumberOf(other) === sessionNumberOf(session);
  // A session that is followed by a later one is complete. If the list lacks the session, this remains unknown.
  if (latest.recorded.slice(0, -1).some(isSame)) {
    return false;
  }
  await latest.timeToGrow;
  const listed = (await listAgain(sync)).recorded.find(isSame);
  if (!listed || isLonger(session, listed)) {
    throw new MissedSessionError(new Error('The pod does not tell whether it still records the session'));
  }
  return isLonger(listed, session);
};

/** A long match takes about ten megabytes. */
const MIN_FREE_BYTES = 20_000_000;

/** Throws when the phone's storage is full, which the pod's module and the file system don't report themselves. */
const assertFreeSpace = async (error: unknown) => {
  const freeSpace = await rawFile.freeSpace().catch(() => Number.POSITIVE_INFINITY);
  if (freeSpace < MIN_FREE_BYTES) {
    throw new PodError('phoneFull', messageOf(error));
  }
};

const readSession = async <Session extends RecordedSession>(
  { source }: Sync<Session>,
  session: Session,
  onProgress: (percent: number) => void,
) => {
  try {
    return await source.read(session, onProgress);
  } catch (error) {
    await assertFreeSpace(error);
    // A pod that stopped answering is not asked whether it is in reach, since that would take just as long again.
    throw error instanceof TimeoutError || (await source.isReachable())
      ? new MissedSessionError(error)
      : error;
  }
};

/** A server that needs longer than this for a short answer could not receive a session either. */
const MAX_WAIT_FOR_SERVER_MS = 15_000;

/**
 * Finds out whether a session has arrived although its upload gave no id. Resolves to the session's id, or to null if
 * that remains unknown. If the server no longer answers, rejects with the upload's own failure, which ends the sync.
 */
const findUploaded = async <Session extends RecordedSession>(
  sync: Sync<Session>,
  session: Session,
  failure: unknown,
) => {
  const hasArrived = await withSilenceTimeout(
    () => sync.source.hasArrived(session),
    MAX_WAIT_FOR_SERVER_MS,
  ).catch(() => Promise.reject(failureOf(failure)));
  // After an error of the server its yes proves nothing, since it may count a session that it could not use.
  if (!failureOf(failure).response) {
    const sessionId = (await findArrived(sync, [session])).get(sessionNumberOf(session));
    if (hasArrived || sessionId !== undefined) {
      return sessionId ?? null;
    }
  }
  throw new MissedSessionError(failure);
};

const sendSession = async <Session extends RecordedSession>(
  sync: Sync<Session>,
  session: Session,
  request: SessionUploadRequest,
) => {
  let failure: unknown = new Error('No response from upload');
  try {
    const sessionId = await uploadSession(sync.api, request);
    if (sessionId !== null) {
      return sessionId;
    }
  } catch (error) {
    failure = error;
  }
  return findUploaded(sync, session, failure);
};

const finishSession = async <Session extends RecordedSession>(
  sync: Sync<Session>,
  session: Session,
  sessionId: number | null,
) => {
  const { api, dispatch, pod } = sync;
  const sessionNumber = sessionNumberOf(session);
  dispatch(SYNC_SESSION_COMPLETE({ snapshot: session, sessionId: sessionId ?? -1, sessionNumber }));
  dispatch(logDiagnostic(`Sync completed. Session ID is ${sessionId}`));
  sync.tried.set(sessionNumber, { session, outcome: 'arrived' });
  if (sessionId !== null) {
    sync.sessionIds.push(sessionId);
  }
  sync.onArrival();
  await saveReceipt(api, pod.uuid, session, 'taken');
  await forgetMissedSessions(api, pod.uuid, sessionNumber);
};

const finishUnsentSession = <Session extends RecordedSession>(
  { dispatch, tried }: Sync<Session>,
  session: Session,
  outcome: NoDataReason | 'recording',
  syncId: string,
) => {
  tried.set(sessionNumberOf(session), { session, outcome });
  dispatch(SYNC_SESSION_COMPLETE({ snapshot: session, sessionId: -1, isEmpty: outcome === 'empty' }));
  trackSyncFailed(
    { message: 'Syncing Error was related to empty session', code: ErrorCodes.EmptySession },
    syncId,
  );
};

/** Notes that a session stays on the pod, so that the sync can continue. Rejects when the note can't be stored. */
export const noteMissed = async <Session extends RecordedSession>(
  { api, pod, source }: Sync<Session>,
  session: Session,
) => {
  await rememberMissedSession(api, pod.uuid, session).catch((error: unknown) => {
    if (!source.isListedByServer) {
      throw new PodError('sessions', messageOf(error));
    }
  });
};

/** The statuses by which the server reports that the file is at fault. Other statuses may have other causes. */
const UNREADABLE_STATUSES = [400, 413, 422];

const noteRefusal = async <Session extends RecordedSession>(
  { api, pod, tried }: Sync<Session>,
  session: Session,
  reason: unknown,
) => {
  if (UNREADABLE_STATUSES.includes(failureOf(reason).response?.status ?? 0)) {
    await saveReceipt(api, pod.uuid, session, 'refused');
    if ((await readReceipts(api, pod.uuid)).isRefused(session)) {
      tried.set(sessionNumberOf(session), { session, outcome: 'refused' });
    }
  }
};

/** Ends the sync if the session failed with a timeout, since thirty timeouts would take an hour. */
const finishMissedSession = async <Session extends RecordedSession>(
  sync: Sync<Session>,
  session: Session,
  { message, reason }: MissedSessionError,
) => {
  await noteRefusal(sync, session, reason);
  sync.dispatch(SYNC_SESSION_COMPLETE({ snapshot: session, sessionId: -1 }));
  sync.dispatch(logDiagnostic(message));
  await noteMissed(sync, session);
  if (reason instanceof TimeoutError) {
    throw new PodError('sessions', message);
  }
};

/** The pod and the number of the session at which the latest sync was interrupted. */
let latestInterruption = '';

/**
 * Notes at which session the sync was interrupted. If that happens twice in a row, the next sync tries this session
 * last. After an error of the server, a receipt makes the app offer the session again, since the server may
 * count it without having kept it.
 */
const noteInterruption = async <Session extends RecordedSession>(
  { api, pod }: Sync<Session>,
  session: Session,
  error: unknown,
) => {
  const interruption = `${pod.uuid} ${sessionNumberOf(session)}`;
  if (failureOf(error).response && !api.signal.aborted) {
    await saveReceipt(api, pod.uuid, session, 'failed');
  }
  if (interruption === latestInterruption && !api.signal.aborted) {
    await rememberMissedSession(api, pod.uuid, session).catch(logError);
  }
  latestInterruption = interruption;
};

/** Resolves to the server's id of the session, to null if the answer had none, or to why nothing was sent. */
const readAndSend = async <Session extends RecordedSession>(
  sync: Sync<Session>,
  session: Session,
  onProgress: (percent: number) => void,
) => {
  const request = await readSession(sync, session, onProgress);
  if (typeof request === 'string') {
    return request;
  }
  try {
    return (await isStillRecording(sync, session)) ? 'recording' : await sendSession(sync, session, request);
  } finally {
    rawFile.remove(request.filePath).catch(logError);
  }
};

/** Uploads one session. Rejects when the sync can't go on with the next one. */
export const syncSession = async <Session extends RecordedSession>(
  sync: Sync<Session>,
  session: Session,
  onProgress: (percent: number) => void,
) => {
  const { dispatch } = sync;
  const syncId = trackSyncStarted(sync.playerId);
  sync.tried.set(sessionNumberOf(session), { session, outcome: 'missed' });
  dispatch(SYNC_SESSION_START(session));
  try {
    const arrivedId = sync.arrivedBefore.get(sessionNumberOf(session));
    const result = arrivedId ?? (await readAndSend(sync, session, onProgress));
    if (typeof result === 'string') {
      finishUnsentSession(sync, session, result, syncId);
      return;
    }
    await finishSession(sync, session, result);
    trackSyncComplete(syncId);
  } catch (error) {
    trackSyncFailed(error, syncId);
    if (!(error instanceof MissedSessionError)) {
      await noteInterruption(sync, session, error);
      throw error;
    }
    await finishMissedSession(sync, session, error);
  }
};
