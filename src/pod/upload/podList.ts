import type * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { check } from '@/core/data/check';
import { listOf } from '@/core/data/readers';
import { sleep } from '@/core/time/waiting';
import { KnownTrouble } from '@/pod/podTrouble';
import { isPodSnapshot, type RecordedSession, sessionNumberOf } from '@/pod/RecordedSession';
import { readReceipts } from './receipts';
import { lengthOf, mayJustHaveBegun } from './recording';

/*
 * What a pod holds. One that is busy with something else may leave out sessions, list none at all or garble an entry;
 * whoever believed it would empty a pod that still holds a match.
 */

export interface PodList<Session extends RecordedSession> {
  /** The entries that made sense, the newest last. */
  recorded: readonly Session[];
  /** False when some entry made none: it may be a session. */
  isReadable: boolean;
}

/** What the server says of a pod's sessions. */
export interface ServerRecords<Session extends RecordedSession> {
  /** Whether it would take a session that its own list or count does not cover. */
  lacks: (session: Session) => boolean;
  /** Whether it has a session that is of no use. */
  wantsAgain: (session: Session) => boolean;
}

/** A pod that can be asked, and the server. Both questions reject without an answer. */
export interface PodSource<Session extends RecordedSession> {
  uuid: string;
  list: () => Promise<PodList<Session>>;
  askServer: (recorded: readonly Session[]) => Promise<ServerRecords<Session>>;
  /** Whether the pod says by itself that it records. */
  tellsRecording: boolean;
}

export interface PodListing<Session extends RecordedSession = RecordedSession> {
  /** All that was listed, the newest last. */
  recorded: readonly Session[];
  /** What the server lacks of it and can read. */
  newSessions: Session[];
  /** The server lacks these as well. The pod has listed them before, but not this time. */
  leftOut: Session[];
  /** What the server could not read. */
  refused: Session[];
  isReadable: boolean;
  /** Whether the pod may hold something that the server lacks. In doubt it may. */
  mayHoldMore: boolean;
}

interface Looking<Session extends RecordedSession> {
  /** What was offered before, and all that the pod has listed since. */
  known?: readonly Session[] | undefined;
  /** Whether nothing is left to do for a session, as far as a running sync can tell. */
  isSettled?: (session: Session) => boolean | undefined;
  /** One list is enough to begin with, but proves nothing. */
  isFirstLook?: boolean;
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
const PAUSE_BEFORE_SECOND_LIST_MS = 500;

const listRepeatedly = async <Session extends RecordedSession>(
  { list }: PodSource<Session>,
  isFirstLook: boolean,
) => {
  const first = await list();
  if (isFirstLook) {
    return [first];
  }
  await sleep(PAUSE_BEFORE_SECOND_LIST_MS);
  return [first, await list()];
};

/** The longest entry of each session. */
export const withoutRepeats = <Session extends RecordedSession>(sessions: readonly Session[]) => [
  ...new Map(
    [...sessions]
      .sort((a, b) => lengthOf(a) - lengthOf(b))
      .map((session) => [sessionNumberOf(session), session]),
  ).values(),
];

/** Newer pods count their sessions apart from the numbers by which the server knows them. */
const positionOf = (session: RecordedSession) =>
  isPodSnapshot(session) ? session.sessionNumber : session.index;

/**
 * Lists a pod and holds that against what is known of it. Both lists count. A session that is missing in two separate
 * scans or syncs is gone from the pod.
 */
export const listPod = async <Session extends RecordedSession>(
  api: Api,
  source: PodSource<Session>,
  { known = [], isSettled = () => undefined, isFirstLook = false }: Looking<Session> = {},
): Promise<PodListing<Session>> => {
  const lists = await listRepeatedly(source, isFirstLook);
  const recorded = withoutRepeats(lists.flatMap((list) => list.recorded)).sort(
    (a, b) => positionOf(a) - positionOf(b),
  );
  const { lacks, wantsAgain } = await source.askServer(recorded);
  const { isTaken, isRefused, hasBeginning } = await readReceipts(api, source.uuid);
  const isOpen = (session: Session) => {
    const settled = isSettled(session);
    if (settled !== undefined) {
      return !settled;
    }
    return wantsAgain(session) || hasBeginning(session) || (lacks(session) && !isTaken(session));
  };
  const isReadable = lists.some((list) => list.isReadable);
  const listed = new Set(recorded.map(sessionNumberOf));
  const open = recorded.filter(isOpen);
  const leftOut = known.filter(
    (session) =>
      !listed.has(sessionNumberOf(session)) &&
      // What could not be read may be the missing one.
      !(isReadable && session.wasLeftOut) &&
      isOpen(session),
  );
  const newest = recorded.at(-1);
  return {
    recorded,
    newSessions: open.filter((session) => !isRefused(session)),
    leftOut: isFirstLook ? leftOut : leftOut.map((session) => ({ ...session, wasLeftOut: true })),
    refused: open.filter(isRefused),
    isReadable,
    mayHoldMore:
      isFirstLook ||
      !lists.every((list) => list.isReadable) ||
      open.length + leftOut.length > 0 ||
      (!source.tellsRecording && newest !== undefined && mayJustHaveBegun(newest)),
  };
};

/** What still waits on the pod, as far as anybody can name it. */
export const waitingSessions = <Session extends RecordedSession>({
  newSessions,
  leftOut,
}: PodListing<Session>): Session[] =>
  [...newSessions, ...leftOut].sort((a, b) => sessionNumberOf(a) - sessionNumberOf(b));

/** The sessions to offer. Rejects when there are none, but for an entry that may be one. */
export const sessionsToOffer = <Session extends RecordedSession>(listing: PodListing<Session>) => {
  const waiting = waitingSessions(listing);
  if (waiting.length === 0 && !listing.isReadable) {
    throw new KnownTrouble('sessions', 'The pod lists something that makes no sense');
  }
  return waiting;
};
