import type * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { parseData } from '@/core/data/parseData';
import { listOf } from '@/core/data/schemas';
import { sleep } from '@/core/time/waiting';
import { PodError } from '@/pod/podFailure';
import { isPodSnapshot, type RecordedSession, sessionNumberOf } from '@/pod/RecordedSession';
import { readReceipts } from './receipts';
import { lengthOf, mayStillBeRecording } from './recording';

/*
 * Finds out what a pod holds. A busy pod may leave out sessions, list none at all or garble an entry. A single list
 * must not be trusted, or a match that is still on the pod could get lost.
 */

/** One answer of a pod to the request for its sessions. */
export interface PodList<Session extends RecordedSession> {
  /** The readable entries, the newest last. */
  recorded: readonly Session[];
  /** False when an entry could not be read, since it may be a session. */
  isReadable: boolean;
}

/** What the server knows about a pod's sessions. */
export interface ServerRecords<Session extends RecordedSession> {
  /** Whether a session is missing on the server, according to the server's records and this phone's notes. */
  lacks: (session: Session) => boolean;
  /** Whether the server asks for a session again because it can't use what it has. */
  wantsAgain: (session: Session) => boolean;
}

/** Asks a pod for its sessions, and the server which of them it has. Both functions reject without an answer. */
export interface PodSource<Session extends RecordedSession> {
  uuid: string;
  list: () => Promise<PodList<Session>>;
  askServer: (recorded: readonly Session[]) => Promise<ServerRecords<Session>>;
  /** Whether this kind of pod can report that it is recording. */
  reportsRecording: boolean;
}

/** The sessions on a pod, compared with those that the server has. */
export interface ComparedPodList<Session extends RecordedSession = RecordedSession> {
  /** All listed sessions, the newest last. */
  recorded: readonly Session[];
  /** The listed sessions that the server lacks and can read. */
  newSessions: Session[];
  /** Sessions that the pod listed earlier but not this time, and that the server lacks too. */
  leftOut: Session[];
  /** The sessions that the server could not read. */
  refused: Session[];
  /** Whether at least one of the pod's lists had no damaged entry. */
  hasReadableList: boolean;
  /** Whether the pod may have sessions that the server lacks. True in case of doubt. */
  mayHaveUnsyncedSessions: boolean;
}

interface ListPodOptions<Session extends RecordedSession> {
  /** The sessions that the app offered to sync before, and all that the pod has listed since. */
  known?: readonly Session[] | undefined;
  /** Whether a running sync has finished with a session; undefined if it does not know. */
  isSettled?: (session: Session) => boolean | undefined;
  /** True when a sync begins: one list is enough then, but does not prove that the pod holds nothing more. */
  isFirstListing?: boolean;
}

/** Reads the entries of a list. A damaged one does not block the others, but then `isReadable` is false. */
export const readEntries = <const Entry extends v.GenericSchema>(
  entry: Entry,
  answer: readonly unknown[],
) => {
  const recorded: v.InferOutput<Entry>[] = parseData(listOf(entry), answer) ?? [];
  return { recorded, isReadable: recorded.length === answer.length };
};

/** Gives a busy pod time to finish its work, so that it can answer in full. */
const PAUSE_BEFORE_SECOND_LIST_MS = 500;

const listRepeatedly = async <Session extends RecordedSession>(
  { list }: PodSource<Session>,
  isFirstListing: boolean,
) => {
  const first = await list();
  if (isFirstListing) {
    return [first];
  }
  await sleep(PAUSE_BEFORE_SECOND_LIST_MS);
  return [first, await list()];
};

/** Keeps only the longest entry of each session. */
export const withoutRepeats = <Session extends RecordedSession>(sessions: readonly Session[]) => [
  ...new Map(
    [...sessions]
      .sort((a, b) => lengthOf(a) - lengthOf(b))
      .map((session) => [sessionNumberOf(session), session]),
  ).values(),
];

/** A session's place on the pod. Newer pods count their sessions by an index, which the server does not use. */
const positionOf = (session: RecordedSession) =>
  isPodSnapshot(session) ? session.sessionNumber : session.index;

/**
 * Lists a pod's sessions (once at the beginning of a sync, otherwise twice) and compares the result with what
 * is known. A session counts as gone from the pod only when it is missing in two separate readings or syncs.
 */
export const listPod = async <Session extends RecordedSession>(
  api: Api,
  source: PodSource<Session>,
  { known = [], isSettled = () => undefined, isFirstListing = false }: ListPodOptions<Session> = {},
): Promise<ComparedPodList<Session>> => {
  const lists = await listRepeatedly(source, isFirstListing);
  const recorded = withoutRepeats(lists.flatMap((list) => list.recorded)).sort(
    (a, b) => positionOf(a) - positionOf(b),
  );
  const { lacks, wantsAgain } = await source.askServer(recorded);
  const { isAccepted, isRefused, wasPartlySent } = await readReceipts(api, source.uuid);
  const needsUpload = (session: Session) => {
    const settled = isSettled(session);
    if (settled !== undefined) {
      return !settled;
    }
    return wantsAgain(session) || wasPartlySent(session) || (lacks(session) && !isAccepted(session));
  };
  const hasReadableList = lists.some((list) => list.isReadable);
  const listed = new Set(recorded.map(sessionNumberOf));
  const pending = recorded.filter(needsUpload);
  // A session that is missing for the second time is gone, unless it may be an entry that could not be read.
  const isGone = (session: Session) => hasReadableList && session.wasLeftOut;
  const leftOut = known.filter(
    (session) => !listed.has(sessionNumberOf(session)) && !isGone(session) && needsUpload(session),
  );
  const isEveryListReadable = lists.every((list) => list.isReadable);
  const newest = recorded.at(-1);
  const mayStillRecord = !source.reportsRecording && newest !== undefined && mayStillBeRecording(newest);
  return {
    recorded,
    newSessions: pending.filter((session) => !isRefused(session)),
    leftOut: isFirstListing ? leftOut : leftOut.map((session) => ({ ...session, wasLeftOut: true })),
    refused: pending.filter(isRefused),
    hasReadableList,
    mayHaveUnsyncedSessions:
      isFirstListing || !isEveryListReadable || pending.length + leftOut.length > 0 || mayStillRecord,
  };
};

/** The known sessions that are still waiting on the pod. */
export const waitingSessions = <Session extends RecordedSession>({
  newSessions,
  leftOut,
}: ComparedPodList<Session>): Session[] =>
  [...newSessions, ...leftOut].sort((a, b) => sessionNumberOf(a) - sessionNumberOf(b));

/** The sessions to offer. Throws when there are none, but an entry that could not be read may be one. */
export const sessionsToOffer = <Session extends RecordedSession>(listing: ComparedPodList<Session>) => {
  const waiting = waitingSessions(listing);
  if (waiting.length === 0 && !listing.hasReadableList) {
    throw new PodError('sessions', 'The pod lists something that makes no sense');
  }
  return waiting;
};
