import type * as v from 'valibot';
import { check } from '@/core/data/check';
import { listOf } from '@/core/data/readers';
import { sleep } from '@/core/time/waiting';
import { KnownTrouble } from '@/pod/podTrouble';
import { type RecordedSession, sessionNumberOf } from '@/pod/RecordedSession';

/*
 * What a pod's list means. A pod that is busy with something else may leave out sessions, list none at all or
 * garble an entry; whoever believed it would release a pod that still holds a match.
 */

/** What a pod lists, and what the server says to that. */
export interface PodAnswer<Session extends RecordedSession> {
  /** The entries that made sense, oldest first. */
  recorded: readonly Session[];
  /** False when some entry made none: it may be a session. */
  isReadable: boolean;
  isMissingOnServer: (session: Session) => boolean;
}

export interface PodListing<Session extends RecordedSession> {
  recorded: readonly Session[];
  /** What the server lacks of it. */
  newSessions: Session[];
  /** The server lacks these as well. The pod has listed them before, but not this time. */
  leftOut: Session[];
  isReadable: boolean;
}

/** A damaged entry blocks no other, and does not pass for nothing. */
export const readEntries = <const Entry extends v.GenericSchema>(
  entry: Entry,
  answer: readonly unknown[],
) => {
  const recorded: v.InferOutput<Entry>[] = check(listOf(entry), answer) ?? [];
  return { recorded, isReadable: recorded.length === answer.length };
};

/** What a pod needs to finish what kept it from answering. */
const PAUSE_BEFORE_SECOND_LOOK_MS = 500;

const absentFrom = <Session extends RecordedSession>(
  { recorded }: PodAnswer<Session>,
  expected: readonly Session[],
) => {
  const listed = new Set(recorded.map(sessionNumberOf));
  const absent = expected.filter((session) => !listed.has(sessionNumberOf(session)));
  return [...new Map(absent.map((session) => [sessionNumberOf(session), session])).values()];
};

/**
 * Asks a pod for its sessions, and once more when the answer lacks what the pod is known to hold. When nothing is
 * known, a pod is asked twice before it counts as empty. A session that is missing in two separate readings is gone
 * from the pod.
 */
export const listPod = async <Session extends RecordedSession>(
  ask: () => Promise<PodAnswer<Session>>,
  known?: readonly Session[],
): Promise<PodListing<Session>> => {
  let answer = await ask();
  let absent = absentFrom(answer, known ?? []);
  const isEmpty = !known && answer.recorded.length === 0;
  if (isEmpty || !answer.isReadable || absent.length > 0) {
    const expected = [...(known ?? []), ...answer.recorded];
    await sleep(PAUSE_BEFORE_SECOND_LOOK_MS);
    answer = await ask();
    absent = absentFrom(answer, expected);
  }
  const { recorded, isReadable, isMissingOnServer } = answer;
  return {
    recorded,
    isReadable,
    newSessions: recorded.filter(isMissingOnServer),
    // What could not be read may be the missing one.
    leftOut: absent.filter((session) => !(isReadable && session.wasLeftOut) && isMissingOnServer(session)),
  };
};

/** What still waits on the pod, as far as anybody can name it. */
export const waitingSessions = <Session extends RecordedSession>({
  newSessions,
  leftOut,
}: PodListing<Session>): Session[] =>
  [...newSessions, ...leftOut.map((session) => ({ ...session, wasLeftOut: true }))].sort(
    (a, b) => sessionNumberOf(a) - sessionNumberOf(b),
  );

/** The sessions to offer. Rejects when there are none, but for an entry that may be one. */
export const sessionsToOffer = <Session extends RecordedSession>(listing: PodListing<Session>) => {
  const waiting = waitingSessions(listing);
  if (waiting.length === 0 && !listing.isReadable) {
    throw new KnownTrouble('sessions', 'The pod lists something that makes no sense');
  }
  return waiting;
};
