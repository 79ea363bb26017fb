import dayjs from 'dayjs';
import 'dayjs/locale/de';
import 'dayjs/locale/es';
import 'dayjs/locale/fr';
import 'dayjs/locale/it';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import utc from 'dayjs/plugin/utc';
import { getDeviceLocale } from '@/platform/device/deviceLocale';
import type { LanguageCode } from './availableLocale';
import { getCurrentLanguage, translateUnit } from './translate';

dayjs.extend(advancedFormat);
dayjs.extend(utc);

/*
 * Formats dates and numbers in the app's language. Screens pass the English pattern, and the other languages show
 * the same parts in their own order.
 */

interface DateOrder {
  afterWeekday: string;
  /** The day of the month, where the month's name follows. */
  day: string;
  /** Between day and month, and month and year, where the month is written out. */
  separator: string;
  dayAndMonth: string;
}

const ORDERS: Readonly<Record<string, DateOrder>> = {
  de: { afterWeekday: ', ', day: 'D.', separator: ' ', dayAndMonth: 'DD.MM.' },
  es: { afterWeekday: ', ', day: 'D', separator: ' [de] ', dayAndMonth: 'DD/MM' },
  // "1er janvier", but "2 janvier".
  fr: { afterWeekday: ' ', day: 'Do', separator: ' ', dayAndMonth: 'DD/MM' },
  it: { afterWeekday: ' ', day: 'D', separator: ' ', dayAndMonth: 'DD/MM' },
} satisfies Record<Exclude<LanguageCode, 'en'>, DateOrder>;

/** The language without its region. With "fr-FR", Day.js would change the language of all later dates too. */
const currentLanguage = () => getCurrentLanguage().split('-', 1)[0] ?? 'en';

const reorderPattern = (pattern: string, { afterWeekday, day, separator, dayAndMonth }: DateOrder) => {
  if (pattern === 'DD/MM') {
    return dayAndMonth;
  }
  const find = (token: RegExp) => token.exec(pattern)?.[0];
  const weekday = find(/d{3,4}/);
  const month = find(/MMMM?/);
  const date = [find(/Do|DD?/) && day, month, find(/YY(YY)?/)].filter((part) => part !== undefined);
  // A single part of a date, and a time of day, look the same in every language.
  if (!month || date.length + (weekday ? 1 : 0) < 2) {
    return pattern;
  }
  return (weekday ? weekday + afterWeekday : '') + date.join(month === 'MMMM' ? separator : ' ');
};

/** Formats a timestamp in UTC. */
export const formatDateFromUnix = (ms: number, pattern: string) => {
  const language = currentLanguage();
  const order = ORDERS[language];
  const shown = order
    ? pattern
        .split('\n')
        .map((line) => reorderPattern(line, order))
        .join('\n')
    : pattern;
  return dayjs.utc(ms).locale(language).format(shown);
};

export const timeOfDay = (ms: number) => formatDateFromUnix(ms, 'HH:mm');

export const formatDateFromUnixSeconds = (seconds: number, pattern: string) =>
  formatDateFromUnix(seconds * 1000, pattern);

/** English-speaking countries write numeric dates differently, so the phone's region decides. */
const ENGLISH_DATES: Readonly<Record<string, string>> = {
  CA: 'YYYY-MM-DD',
  GU: 'MM/DD/YYYY',
  PA: 'MM/DD/YYYY',
  PH: 'MM/DD/YYYY',
  PR: 'MM/DD/YYYY',
  US: 'MM/DD/YYYY',
  VI: 'MM/DD/YYYY',
};

/** A date in numbers, such as "16/12/2026". */
export const getLocaleDateFromUnixSeconds = (seconds: number) => {
  const region = /-([A-Z]{2})\b/.exec(getDeviceLocale())?.[1] ?? '';
  const dayAndMonth = ORDERS[currentLanguage()]?.dayAndMonth;
  const pattern = dayAndMonth ? `${dayAndMonth}/YYYY`.replace('./', '.') : ENGLISH_DATES[region];
  return formatDateFromUnixSeconds(seconds, pattern ?? 'DD/MM/YYYY');
};

const DECIMAL = /^([-+]?\d+)\.(\d+)$/;

/**
 * A number with the language's decimal separator. A missing value becomes a dash, and any other text stays as it
 * is.
 */
export const formatNumber = (value: number | string = '–') =>
  ORDERS[currentLanguage()] ? String(value).replace(DECIMAL, '$1,$2') : String(value);

/** A value with its unit, or only a dash if the value is missing. */
export const formatWithUnit = (value: number | string | undefined, unit?: string) =>
  value === undefined ? formatNumber() : `${formatNumber(value)} ${translateUnit(unit)}`.trim();
