import { timestampToDayStart, wallClockOf } from '@/core/time/time';
import type { OrbaniSession } from '@/platform/pod/orbaniApi';
import { podTimeToMs } from '@/platform/pod/podTime';

interface Offered {
  /** Offered all the same: the pod has listed it before, but left it out in the latest reading. */
  wasLeftOut?: boolean;
}

/** A session on a classic pod, as the pod lists it. */
export interface PodSnapshot extends Offered {
  sessionNumber: number;
  /** Tells the pod how much to send, and how much of a sync this session is. */
  estimatedNumMessages: number;
  /** Passed on to the server unread. */
  snapshotBuffer?: unknown;
  /** Not every pod tells it. */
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
