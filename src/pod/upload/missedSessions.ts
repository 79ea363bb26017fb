import type { Api } from '@/core/api/Api';
import { logError } from '@/core/log';
import { credentialStore } from '@/platform/storage/credentialStore';
import { noteKey } from '@/pod/podNote';

/*
 * Of a classic pod the server remembers only the last session that it got. One that did not go through while
 * a later one did would never be offered again, so the phone remembers it; other phones can't know of it.
 */

/** All numbers from the first to the last one: a pod that is new to the server may have skipped thousands. */
type Span = readonly [first: number, last: number];

const spansIn = (text: string): Span[] =>
  text
    .split(',')
    .filter(Boolean)
    .map((part) => {
      const [first = 0, last = first] = part.split('-').map(Number);
      return [first, last];
    });

const textOf = (spans: readonly Span[]) =>
  spans.map(([first, last]) => (first === last ? first : `${first}-${last}`)).join(',');

const without = (spans: readonly Span[], [first, last]: Span) =>
  spans
    .flatMap(([from, to]): Span[] => [
      [from, Math.min(to, first - 1)],
      [Math.max(from, last + 1), to],
    ])
    .filter(([from, to]) => from <= to);

const keyOf = (api: Api, uuid: string) => noteKey('missedSessions', api, uuid);

/** What the store held last: a phone may lock it in the middle of a sync. */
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

/** As last known when the store can't be read: sessions that are forgotten must not block the others. */
export const missedSessions = async (api: Api, uuid: string) => {
  const spans = await read(api, uuid).catch((error: unknown) => {
    logError(error);
    return lastKnown.get(keyOf(api, uuid)) ?? [];
  });
  return { has: (number: number) => spans.some(([first, last]) => first <= number && number <= last) };
};

/** Rejects when the numbers can't be kept: the sync must then not go past those sessions. */
export const rememberMissedSessions = async (api: Api, uuid: string, first: number, last = first) => {
  const missed = await read(api, uuid);
  if (!missed.some(([from, to]) => from <= first && last <= to)) {
    await write(api, uuid, [...without(missed, [first, last]), [first, last]]);
  }
};

/** At worst, the server is sent a session once more. */
export const forgetMissedSessions = async (api: Api, uuid: string, first: number, last = first) => {
  try {
    const missed = await read(api, uuid);
    if (missed.some(([from, to]) => from <= last && first <= to)) {
      await write(api, uuid, without(missed, [first, last]));
    }
  } catch (error) {
    logError(error);
  }
};
