import { perServer } from './ServerState';

/** A session that was synced from a pod. */
export interface SyncedSession {
  sessionId: number;
  userId: number;
  podUuid: string;
  /** The pod's number for the session. Newer pods use the session's start, in Unix seconds. */
  sessionNumber: number;
  /** Milliseconds since 1970. */
  startedAt: number;
  /** Bytes. */
  size: number;
  arrivedAt: number;
  /** How often the session was uploaded. */
  uploadCount: number;
  /** True once the user has deleted the session. The entry stays, so that the pod does not upload it again. */
  isDeleted: boolean;
}

/** How an upload fails, for tests. */
export interface UploadFault {
  /** Whether the server keeps the session nevertheless. */
  isStored: boolean;
  /** Without an answer the connection breaks. */
  answer?: { status: number; type: string; body: string };
}

/** The sessions that were synced from pods. */
export class SyncedSessions {
  readonly all: SyncedSession[] = [];
  /** One entry for each of the next uploads; null lets the upload succeed. */
  readonly faults: (UploadFault | null)[] = [];
  /** Called when a session begins to arrive, for tests that interrupt the upload there. */
  onArrival: () => void = () => {};
  /** How long it takes until the server tells phones about an upload, for tests. */
  lagMs = 0;
  private readonly numbers = new Map<string, { sessionNumber: number; addedAt: number }[]>();

  ofUser(userId: number) {
    return this.all.filter((session) => session.userId === userId && !session.isDeleted);
  }

  /** The highest session number that the server got from a pod until `delayMs` ago. */
  lastNumberOf(podUuid: string, delayMs = 0) {
    const entries = this.numbers.get(podUuid) ?? [];
    const visible = entries.filter(({ addedAt }) => addedAt + delayMs <= Date.now());
    return Math.max(0, ...visible.map(({ sessionNumber }) => sessionNumber));
  }

  /** What the server tells phones about the sessions that it has from a pod. */
  uploadRecordsOf(podUuid: string) {
    return {
      lastNumber: this.lastNumberOf(podUuid, this.lagMs),
      starts: this.all
        .filter((session) => session.podUuid === podUuid && session.arrivedAt + this.lagMs <= Date.now())
        .map(({ startedAt }) => startedAt),
    };
  }

  addNumber(podUuid: string, sessionNumber: number) {
    const entries = this.numbers.get(podUuid) ?? [];
    this.numbers.set(podUuid, [...entries, { sessionNumber, addedAt: Date.now() }]);
  }

  /** Adds an uploaded session. One that was uploaded before keeps its id. */
  add(session: Omit<SyncedSession, 'sessionId' | 'arrivedAt' | 'uploadCount' | 'isDeleted'>) {
    this.addNumber(session.podUuid, session.sessionNumber);
    const known = this.all.find(
      ({ podUuid, startedAt }) => podUuid === session.podUuid && startedAt === session.startedAt,
    );
    if (known) {
      known.uploadCount += 1;
      known.isDeleted = false;
      return known;
    }
    const sessionId = 1001 + this.all.length;
    const added = { ...session, sessionId, arrivedAt: Date.now(), uploadCount: 1, isDeleted: false };
    this.all.push(added);
    return added;
  }

  /** Call this before a pod is emptied: it then numbers its sessions from the beginning again. */
  resetNumbers(podUuid: string) {
    this.numbers.delete(podUuid);
  }
}

export const syncedSessionsOf = perServer(() => new SyncedSessions());
