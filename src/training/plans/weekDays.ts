import { translate } from '@/i18n/translate';

/** The server uses the English names of the days. */
export const WeekDay = {
  Monday: 'Monday',
  Tuesday: 'Tuesday',
  Wednesday: 'Wednesday',
  Thursday: 'Thursday',
  Friday: 'Friday',
  Saturday: 'Saturday',
  Sunday: 'Sunday',
} as const;
export type WeekDay = keyof typeof WeekDay;

const DAYS = Object.values(WeekDay);

const dayKey = <Name extends WeekDay>(name: Name) => `days.${name.toLowerCase() as Lowercase<Name>}` as const;

/** 1 for Monday to 7 for Sunday; null for any other text. */
export const getIsoWeekDayNumber = (name: string) => {
  const index = Object.values<string>(WeekDay).indexOf(name);
  return index < 0 ? null : index + 1;
};

/** Sorts days from Monday on. The running plan has them in another order, which pairs them with workouts. */
export const inWeekOrder = (names: readonly string[]) =>
  [...names].sort((a, b) => (getIsoWeekDayNumber(a) ?? 0) - (getIsoWeekDayNumber(b) ?? 0));

/** The days of the week, starting with Monday. */
export const getDaysOfWeek = () =>
  DAYS.map((name) => ({ name, getDisplayName: () => translate(dayKey(name)) }));

/** A day's name in the app's language. */
export const shownWeekDay = (name: string) =>
  getDaysOfWeek()
    .find((day) => day.name === name)
    ?.getDisplayName() ?? name;

export const getIsoDaysFromWeekDays = (names: readonly string[]) =>
  [...new Set(names)].flatMap((name) => getIsoWeekDayNumber(name) ?? []);
