import { timestampToDayStart, wallClockOf } from '@/core/time/time';
import type { OrbaniSession } from '@/platform/pod/orbaniApi';
import { podTimeToMs } from '@/platform/pod/podTime';

interface Offered {
  /** True when the pod listed this session earlier, but not at the latest reading. The app still offers it then. */
  wasLeftOut?: boolean;
}

/** A session on a classic pod, as the pod lists it. */
export interface PodSnapshot extends Offered {
  sessionNumber: number;
  /** The session's estimated length. The pod is asked for this much, and a sync's progress is weighted by it. */
  estimatedNumMessages: number;
  /** Passed on to the server unread. */
  snapshotBuffer?: unknown;
  /** Not every pod reports it. */
  distance?: number;
  /** Tenths of a second since the pods' own epoch. */
  startTime: number;
}

/** A session on a newer pod. */
export interface K5DeviceSession extends OrbaniSession, Offered {
  /** In the unit of `PodSnapshot`, so that the calendar marks its day alike. */
  startTime: number;
}

export type RecordedSession = PodSnapshot | K5DeviceSession;

export const isPodSnapshot = (session: RecordedSession): session is PodSnapshot => 'sessionNumber' in session;
export const isK5DeviceSession = (session: RecordedSession): session is K5DeviceSession => 'index' in session;

/** The number by which the server tells the sessions of one pod apart. */
export const sessionNumberOf = (session: RecordedSession) =>
  isPodSnapshot(session) ? session.sessionNumber : session.createTime;

const FIRST_CREDIBLE_START_MS = Date.UTC(2022, 0, 1);

/** An earlier start comes from a clock that was never set, or could not be read: it proves nothing. */
export const hasCredibleStart = ({ startTime }: Pick<RecordedSession, 'startTime'>) =>
  podTimeToMs(startTime) >= FIRST_CREDIBLE_START_MS;

/** A pod counts in UTC, the calendar in the user's own days. */
export const dayOfRecording = ({ startTime }: Pick<RecordedSession, 'startTime'>) =>
  timestampToDayStart(wallClockOf(podTimeToMs(startTime)));
