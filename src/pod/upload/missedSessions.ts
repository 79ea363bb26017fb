import type { Api } from '@/core/api/Api';
import { logError } from '@/core/log';
import { podTimeToMs } from '@/platform/pod/podTime';
import { credentialStore } from '@/platform/storage/credentialStore';
import { noteKey } from '@/pod/podNote';
import { type RecordedSession, sessionNumberOf } from '@/pod/RecordedSession';

/*
 * For a classic pod the server remembers only the last session that it got. If a session fails and a later one
 * succeeds, the server never asks for the first, so this phone remembers it. Other phones don't know of it.
 */

/**
 * A range of session numbers, stored as "first-last-notedAt". It may be long: the first session of a pod that is
 * new to the server may have a number in the thousands.
 */
type Span = readonly [first: number, last: number, notedAt: number];

const spansIn = (text: string): Span[] =>
  text
    .split(',')
    .filter(Boolean)
    .map((part) => {
      // Earlier versions of the app noted no time.
      const [first = 0, last = first, notedAt = Number.POSITIVE_INFINITY] = part.split('-').map(Number);
      return [first, last, notedAt];
    });

const textOf = (spans: readonly Span[]) => spans.map((span) => span.join('-')).join(',');

const without = (spans: readonly Span[], first: number, last: number) =>
  spans
    .flatMap(([from, to, notedAt]): Span[] => [
      [from, Math.min(to, first - 1), notedAt],
      [Math.max(from, last + 1), to, notedAt],
    ])
    .filter(([from, to]) => from <= to);

const keyOf = (api: Api, uuid: string) => noteKey('missedSessions', api, uuid);

/** The latest content of the store, since a phone may lock the store in the middle of a sync. */
const lastKnown = new Map<string, readonly Span[]>();

const read = async (api: Api, uuid: string) => {
  const key = keyOf(api, uuid);
  const spans = spansIn((await credentialStore.get(key)) ?? '');
  lastKnown.set(key, spans);
  return spans;
};

const write = async (api: Api, uuid: string, spans: readonly Span[]) => {
  const key = keyOf(api, uuid);
  await (spans.length > 0 ? credentialStore.set(key, textOf(spans)) : credentialStore.remove(key));
  lastKnown.set(key, spans);
};

/** Returns the sessions that this phone has missed, or the last known ones if the store can't be read. */
export const missedSessions = async (api: Api, uuid: string) => {
  const spans = await read(api, uuid).catch((error: unknown) => {
    logError(error);
    return lastKnown.get(keyOf(api, uuid)) ?? [];
  });
  return {
    has: (session: RecordedSession) => {
      const number = sessionNumberOf(session);
      const startedAt = podTimeToMs(session.startTime);
      // An emptied pod uses the same numbers again, so a note does not count for sessions that began after it.
      return spans.some(
        ([first, last, notedAt]) => first <= number && number <= last && startedAt <= notedAt,
      );
    },
  };
};

const remember = async (api: Api, uuid: string, [first, last, notedAt]: Span) => {
  const others = without(await read(api, uuid), first, last);
  await write(api, uuid, [...others, [first, last, notedAt]]);
};

/** Rejects when the number can't be stored, since the sync must then not continue with later sessions. */
export const rememberMissedSession = (api: Api, uuid: string, session: RecordedSession) => {
  const number = sessionNumberOf(session);
  // The phone's clock may be behind the pod's.
  return remember(api, uuid, [number, number, Math.max(Date.now(), podTimeToMs(session.startTime))]);
};

/**
 * Notes the numbers of sessions that the pod has not listed. Since their start is unknown, the note counts for any
 * start. Rejects when it can't be stored.
 */
export const rememberSkippedSessions = (api: Api, uuid: string, first: number, last: number) =>
  remember(api, uuid, [first, last, Number.POSITIVE_INFINITY]);

/** Never rejects. If it fails, the session is at worst sent to the server again. */
export const forgetMissedSessions = async (api: Api, uuid: string, first: number, last = first) => {
  try {
    const missed = await read(api, uuid);
    if (missed.some(([from, to]) => from <= last && first <= to)) {
      await write(api, uuid, without(missed, first, last));
    }
  } catch (error) {
    logError(error);
  }
};
