import { DayCardsOfDate } from '@/calendar/DayCards';
import type { Api } from '@/core/api/Api';
import type { ServerAnswer } from '@/core/api/answers/RequestFailure';
import { DAY_CARDS, DAY_CARDS_RANGE } from '@/core/api/endpoints';
import { cacheAnswer } from '@/core/api/offlineCache';
import { isOffline } from '@/core/connectivity/ConnectivityManager';
import { parseData } from '@/core/data/parseData';
import { MILLIS_IN_SECOND, MILLIS_IN_WEEK } from '@/core/time/time';

type AnswersByDay = ReadonlyMap<number, ServerAnswer>;

interface Group {
  days: number[];
  answers: Promise<AnswersByDay>;
}

/** Pages that load at the same time are collected in one group for each sign-in (its `AbortSignal`). */
const groups = new WeakMap<AbortSignal, Group>();

export const cardsPathOf = (playerId: number, day: number) =>
  DAY_CARDS({ playerId, dayStartUnixTimestamp: day / MILLIS_IN_SECOND });

/** Caches each day of an answer separately, so that a later request for a single day finds it. */
export const cacheByDay = (playerId: number, { status, data }: ServerAnswer): AnswersByDay => {
  const answers = new Map<number, ServerAnswer>();
  for (const answer of Array.isArray(data) ? data : []) {
    const day = parseData(DayCardsOfDate, answer)?.dayStart;
    if (day !== undefined) {
      answers.set(day, { status, data: answer });
      cacheAnswer(cardsPathOf(playerId, day), { status, data: answer });
    }
  }
  return answers;
};

/**
 * Loads several days in one request, whose answer also contains all days between them. Returns no answers if
 * the days lie too far apart for that, or offline, since the cache holds each day separately. Each day is
 * then requested on its own.
 */
const fetchRange = async (api: Api, playerId: number, days: readonly number[]): Promise<AnswersByDay> => {
  const [first, last] = [Math.min(...days), Math.max(...days)];
  if (isOffline() || days.length === 1 || last - first >= MILLIS_IN_WEEK) {
    return new Map();
  }
  const startTimestamp = first / MILLIS_IN_SECOND;
  const endTimestamp = last / MILLIS_IN_SECOND;
  try {
    return cacheByDay(playerId, await api.get(DAY_CARDS_RANGE({ playerId, startTimestamp, endTimestamp })));
  } catch (error) {
    if (isOffline()) {
      return new Map();
    }
    throw error;
  }
};

const createGroup = (api: Api, playerId: number): Group => {
  const days: number[] = [];
  const { signal } = api;
  // The request begins a moment later, when all neighbouring pages have added their days.
  const answers = Promise.resolve().then(() => {
    groups.delete(signal);
    return fetchRange(api, playerId, days);
  });
  const group = { days, answers };
  groups.set(signal, group);
  return group;
};

/** Loads a day's cards. Days that are needed at the same time share one request. */
export const fetchDayCards = async (api: Api, playerId: number, day: number): Promise<ServerAnswer> => {
  const group = groups.get(api.signal) ?? createGroup(api, playerId);
  group.days.push(day);
  const answers = await group.answers;
  return answers.get(day) ?? api.get(cardsPathOf(playerId, day));
};
