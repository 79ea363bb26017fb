import type { RecordedSession } from '@/pod/RecordedSession';
import type { PodSource } from './podList';
import type { SessionUploadRequest } from './upload';

/** A session that the pod calls empty. One that is `unfinished` may hold something once the pod has written it. */
export type Emptiness = 'empty' | 'unfinished';

/** A pod that is ready to hand out its sessions, in its family's way. */
export interface SessionSource<Session extends RecordedSession> extends PodSource<Session> {
  /** Rejects when the pod says that it records: the player may go on to play while a sync runs. */
  assertNotRecording: () => Promise<void>;
  /** Tells the server's log that these sessions are on their way. A classic pod's log has an entry for each of them. */
  logStart: (sessions: readonly Session[]) => void;
  isOfFamily: (session: RecordedSession) => session is Session;
  /** Reads a session into a file and says how to upload that. */
  read: (
    session: Session,
    onProgress: (percent: number) => void,
  ) => Promise<SessionUploadRequest | Emptiness>;
  /** Whether the pod still answers. */
  isReachable: () => Promise<boolean>;
  /** Whether the server has a session without having said so. Rejects when the server does not answer. */
  hasArrived: (session: Session) => Promise<boolean>;
  /** Whether a session that counts as missing on the server may be there all the same. */
  mayHaveArrived: (session: Session) => boolean;
  /** Whether the server lists each session that it has. If not, this phone must remember those that it missed. */
  isListedByServer: boolean;
  /** What the pod does once all that it holds is on the server. */
  release: () => Promise<unknown>;
  /** Ends the work with a pod that still holds sessions. */
  leave: () => Promise<unknown>;
}
