import { timestampToDayStart, wallClockOf } from '@/core/time/time';
import type { OrbaniSession } from '@/platform/pod/orbaniApi';
import { podTimeToMs } from '@/platform/pod/podTime';

/*
 * A snapshot is an entry in a classic pod's list of sessions. The store's actions use this word for the sessions of
 * all pods. "K5" stands for the newer pods.
 */

interface Offered {
  /** True when the pod listed this session earlier, but not at the latest reading. The app still offers it then. */
  wasLeftOut?: boolean;
}

/** A session on a classic pod, as the pod lists it. */
export interface PodSnapshot extends Offered {
  sessionNumber: number;
  /** The session's estimated length, which is how much the app requests. The sync's progress is weighted by it. */
  estimatedNumMessages: number;
  /** The app passes this on to the server without reading it. */
  snapshotBuffer?: unknown;
  /** Missing for pods that do not report a distance. */
  distance?: number;
  /** Tenths of a second since the pods' own epoch. */
  startTime: number;
}

/** A session on a newer pod. */
export interface K5DeviceSession extends OrbaniSession, Offered {
  /** In the same unit as in `PodSnapshot`, so that the calendar treats both kinds of session alike. */
  startTime: number;
}

export type RecordedSession = PodSnapshot | K5DeviceSession;

export const isPodSnapshot = (session: RecordedSession): session is PodSnapshot => 'sessionNumber' in session;
export const isK5DeviceSession = (session: RecordedSession): session is K5DeviceSession => 'index' in session;

/** The number that identifies a session on the server among those of its pod. */
export const sessionNumberOf = (session: RecordedSession) =>
  isPodSnapshot(session) ? session.sessionNumber : session.createTime;

const FIRST_CREDIBLE_START_MS = Date.UTC(2022, 0, 1);

/** Whether a start can be trusted. One before 2022 means that the pod's clock was not set, or it was unreadable. */
export const hasCredibleStart = ({ startTime }: Pick<RecordedSession, 'startTime'>) =>
  podTimeToMs(startTime) >= FIRST_CREDIBLE_START_MS;

/** The day of a session in the user's time zone, since pods record in UTC. */
export const dayOfRecording = ({ startTime }: Pick<RecordedSession, 'startTime'>) =>
  timestampToDayStart(wallClockOf(podTimeToMs(startTime)));
