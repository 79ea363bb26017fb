import type { Api } from '@/core/api/Api';
import { logError } from '@/core/log';
import type { AppDispatch } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { rawFile } from '@/platform/files/rawFile';
import type { SessionRequest } from '@/pod/link/BleManager';
import { ErrorCodes } from '@/pod/link/ErrorCodes';
import { logDiagnostic } from '@/pod/link/logDiagnostic';
import { codeOf } from '@/pod/link/messageOf';
import type { PodLink } from '@/pod/link/podLink';
import type { PodRecord } from '@/pod/PodRecord';
import type { PodSnapshot } from '@/pod/RecordedSession';
import {
  forgetMissedSessions,
  rememberMissedSession,
  rememberSkippedSessions,
} from '@/pod/upload/missedSessions';
import type { PodList, PodSource } from '@/pod/upload/podList';
import { isLonger } from '@/pod/upload/recording';
import type { NoDataReason } from '@/pod/upload/SessionSource';
import { type SessionUploadRequest, sendEmptySessionNotice } from '@/pod/upload/upload';
import type { UploadRecords } from './uploadRecords';

/** A running sync of a classic pod, and what it knows about the pod's sessions. The numbers are session numbers. */
export interface ClassicSync {
  api: Api;
  dispatch: AppDispatch;
  pod: PodRecord;
  link: PodLink;
  source: PodSource<PodSnapshot>;
  /** The pod's latest list of sessions. */
  listed: PodList<PodSnapshot>;
  newestOnPod: number;
  /** The server's latest answer about the pod's uploads. */
  records: UploadRecords | null;
  /** The highest number of a session that this phone has read, in this sync or an earlier one. */
  highestRead: number;
}

/**
 * Once the server has a session, it considers all lower numbers received too. So this phone first notes the numbers
 * that a sync skips, and offers them again later.
 */
const noteSkippedSessions = async (
  { api, source, listed, records, highestRead }: ClassicSync,
  { sessionNumber }: PodSnapshot,
) => {
  const highestDone = Math.max(records?.lastUploaded ?? 0, highestRead);
  const firstSkipped = highestDone + 1;
  if (firstSkipped >= sessionNumber) {
    return;
  }
  try {
    await rememberSkippedSessions(api, source.uuid, firstSkipped, sessionNumber - 1);
  } catch (error) {
    // Without this note the session must wait, unless the skipped numbers belong to no session: a pod that is new
    // to the server has often deleted its first recordings.
    const secondList = await source.list();
    const hasSkipped = [...listed.recorded, ...secondList.recorded].some(
      (other) => firstSkipped <= other.sessionNumber && other.sessionNumber < sessionNumber,
    );
    if (highestDone > 0 || !secondList.isReadable || hasSkipped) {
      throw error;
    }
    logError(error);
  }
};

const MAX_READS = 5;

/** Gives the pod time to finish writing a session. */
const PAUSE_BEFORE_REREAD_MS = 2000;

/** Resolves to null when the pod reports the session as empty, which it also does while it is still writing it. */
const readFile = async (link: PodLink, request: SessionRequest) => {
  for (let attempt = 1; attempt <= MAX_READS; attempt++) {
    try {
      return await link.getSession(request);
    } catch (error) {
      if (codeOf(error) !== ErrorCodes.EmptySession) {
        throw error;
      }
    }
    if (request.estimatedNumMessages > 0 && attempt < MAX_READS) {
      await sleep(PAUSE_BEFORE_REREAD_MS);
    }
  }
  return null;
};

/** Finds out whether a session is really empty, and tells the server if it is. */
const handleEmptySession = async (
  { api, source, newestOnPod }: ClassicSync,
  snapshot: PodSnapshot,
): Promise<NoDataReason> => {
  const { sessionNumber, estimatedNumMessages } = snapshot;
  if (sessionNumber !== newestOnPod) {
    // The pod may have listed too short a length, and it sends no more than the app requests.
    const { recorded } = await source.list();
    if (recorded.some((other) => other.sessionNumber === sessionNumber && isLonger(other, snapshot))) {
      throw new Error('The session is longer than the pod was asked for');
    }
    await sendEmptySessionNotice(api, source.uuid, sessionNumber).catch(logError);
    await forgetMissedSessions(api, source.uuid, sessionNumber);
    return 'empty';
  }
  if (estimatedNumMessages === 0) {
    // The pod may just have begun this session. The server is not told that it is empty, so that every phone offers
    // it once it contains data.
    await rememberMissedSession(api, source.uuid, snapshot).catch(logError);
    return 'empty';
  }
  return 'unfinished';
};

/** Reads a session into a file. */
export const readClassicSession = async (
  sync: ClassicSync,
  snapshot: PodSnapshot,
  onProgress: (percent: number) => void,
): Promise<SessionUploadRequest | NoDataReason> => {
  const { dispatch, pod, link, source, newestOnPod } = sync;
  const { sessionNumber, estimatedNumMessages } = snapshot;
  await noteSkippedSessions(sync, snapshot);
  // The newest session does not count as read, since the pod may still be recording it.
  sync.highestRead = Math.max(sync.highestRead, Math.min(sessionNumber, newestOnPod - 1));
  const filePath = await readFile(link, {
    sessionNumber,
    estimatedNumMessages,
    reportsBattery: source.reportsRecording,
    onProgress: (percent) => {
      dispatch(logDiagnostic(`progress: ${percent}`));
      onProgress(percent);
    },
  });
  if (filePath === null) {
    return handleEmptySession(sync, snapshot);
  }
  if ((await rawFile.stat(filePath))?.size === 0) {
    throw new Error('The pod sent an empty file');
  }
  return {
    uuid: pod.uuid,
    sessionNumber,
    firmwareVersion: pod.installedFirmwareVersion ?? '',
    snapshot: String(snapshot.snapshotBuffer),
    filePath,
  };
};
