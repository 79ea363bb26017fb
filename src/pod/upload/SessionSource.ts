import type { RecordedSession } from '@/pod/RecordedSession';
import type { PodSource } from './podList';
import type { SessionUploadRequest } from './upload';

/** Why a session has no data: it is `empty`, or it is `unfinished` because the pod is still writing it. */
export type NoDataReason = 'empty' | 'unfinished';

/** A pod that is ready to send its sessions. Classic and newer pods have their own implementations. */
export interface SessionSource<Session extends RecordedSession> extends PodSource<Session> {
  /** Rejects when the pod reports that it is recording, since the player may start to play during a sync. */
  assertNotRecording: () => Promise<void>;
  /** Logs on the server that the transfer of these sessions begins. Classic pods get one entry for each session. */
  logStart: (sessions: readonly Session[]) => void;
  isOfFamily: (session: RecordedSession) => session is Session;
  /** Reads a session into a file and returns what the upload needs. */
  read: (
    session: Session,
    onProgress: (percent: number) => void,
  ) => Promise<SessionUploadRequest | NoDataReason>;
  /** Whether the pod still answers. */
  isReachable: () => Promise<boolean>;
  /** Asks the server whether it has a session whose upload it did not confirm. Rejects when it does not answer. */
  hasArrived: (session: Session) => Promise<boolean>;
  /** Whether the server may have a session although it seems to be missing there. */
  mayHaveArrived: (session: Session) => boolean;
  /** Whether the server lists each session that it has. If not, this phone must remember those that it missed. */
  isListedByServer: boolean;
  /** Restarts the pod or switches it off once all its sessions are on the server. */
  release: () => Promise<unknown>;
  /** Ends the transfer. The pod stays on and keeps its sessions. */
  leave: () => Promise<unknown>;
}
