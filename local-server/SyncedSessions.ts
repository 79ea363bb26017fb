import type { ServerState } from './ServerState';

/** A session that was synced from a pod. */
export interface SyncedSession {
  sessionId: number;
  userId: number;
  podUuid: string;
  /** The pod's number for it; newer pods number their sessions by their start, in Unix seconds. */
  sessionNumber: number;
  /** Milliseconds since 1970. */
  startedAt: number;
  /** Bytes. */
  size: number;
  /** How often it was sent. */
  received: number;
  /** Its user has deleted it. It stays known: the pod may still hold it and must not send it again. */
  isDeleted: boolean;
}

/** How an upload fails, for tests. */
export interface UploadFault {
  isStored: boolean;
  /** None: the connection breaks. */
  answer?: { status: number; type: string; body: string };
}

/** The sessions that were synced from pods. */
export class SyncedSessions {
  readonly all: SyncedSession[] = [];
  /** One for each of the next uploads; null lets one pass. */
  readonly faults: (UploadFault | null)[] = [];
  /** Called when a session begins to arrive, for tests that cut it there. */
  onArrival: () => void = () => {};
  private readonly lastNumbers = new Map<string, number>();

  ofUser(userId: number) {
    return this.all.filter((session) => session.userId === userId && !session.isDeleted);
  }

  lastNumberOf(podUuid: string) {
    return this.lastNumbers.get(podUuid) ?? 0;
  }

  noteNumber(podUuid: string, sessionNumber: number) {
    this.lastNumbers.set(podUuid, Math.max(sessionNumber, this.lastNumberOf(podUuid)));
  }

  /** A session that was sent before is the same session. */
  add(session: Omit<SyncedSession, 'sessionId' | 'received' | 'isDeleted'>) {
    this.noteNumber(session.podUuid, session.sessionNumber);
    const known = this.all.find(
      ({ podUuid, startedAt }) => podUuid === session.podUuid && startedAt === session.startedAt,
    );
    if (known) {
      known.received += 1;
      known.isDeleted = false;
      return known;
    }
    const added = { ...session, sessionId: 1001 + this.all.length, received: 1, isDeleted: false };
    this.all.push(added);
    return added;
  }

  /** Call this before a pod is emptied, since it then counts from the beginning. */
  forgetNumbers(podUuid: string) {
    this.lastNumbers.delete(podUuid);
  }
}

const sessionsByServer = new WeakMap<ServerState, SyncedSessions>();

export const syncedSessionsOf = (state: ServerState) => {
  const sessions = sessionsByServer.get(state) ?? new SyncedSessions();
  sessionsByServer.set(state, sessions);
  return sessions;
};
