import { DayCardsOfDate } from '@/calendar/DayCards';
import type { Api } from '@/core/api/Api';
import { DAY_CARDS, DAY_CARDS_RANGE } from '@/core/api/endpoints';
import { keepAnswer } from '@/core/api/offlineCache';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { check } from '@/core/data/check';
import { MILLIS_IN_SECOND, MILLIS_IN_WEEK } from '@/core/time/time';

/** A day with its answer as it came. */
type AnswersByDay = ReadonlyMap<number, unknown>;

interface Group {
  days: number[];
  answers: Promise<AnswersByDay>;
}

/** The pages of neighbouring days ask in one moment: one group for each session. */
const groups = new WeakMap<AbortSignal, Group>();

const pathOf = (playerId: number, day: number) =>
  DAY_CARDS({ playerId, dayStartUnixTimestamp: day / MILLIS_IN_SECOND });

const askForRange = async (api: Api, playerId: number, days: readonly number[]): Promise<AnswersByDay> => {
  const [first, last] = [Math.min(...days), Math.max(...days)];
  // The phone's store knows each day by itself, wherever the range began.
  const isOffline = ConnectivityManager.getInstance().isOfflineModeOn();
  if (isOffline || days.length === 1 || last - first >= MILLIS_IN_WEEK) {
    return new Map();
  }
  const startTimestamp = first / MILLIS_IN_SECOND;
  const endTimestamp = last / MILLIS_IN_SECOND;
  const { data } = await api.get(DAY_CARDS_RANGE({ playerId, startTimestamp, endTimestamp }));
  const answers = new Map<number, unknown>();
  for (const answer of Array.isArray(data) ? data : []) {
    const day = check(DayCardsOfDate, answer)?.dayStart;
    if (day !== undefined) {
      answers.set(day, answer);
      keepAnswer(pathOf(playerId, day), answer);
    }
  }
  return answers;
};

const beginGroup = (api: Api, playerId: number): Group => {
  const days: number[] = [];
  const { signal } = api;
  const answers = Promise.resolve().then(() => {
    groups.delete(signal);
    return askForRange(api, playerId, days);
  });
  const group = { days, answers };
  groups.set(signal, group);
  return group;
};

/** Asks for a day's cards, together with the other days that are asked for in the same moment. */
export const askForCards = async (api: Api, playerId: number, day: number): Promise<unknown> => {
  const group = groups.get(api.signal) ?? beginGroup(api, playerId);
  group.days.push(day);
  const answers = await group.answers;
  return answers.get(day) ?? (await api.get(pathOf(playerId, day))).data;
};
