import { DAYS_IN_WEEK, MILLIS_IN_DAY, MILLIS_IN_WEEK, timestampToWeekStart } from '@/core/time/time';

interface CalendarFormat {
  daysPerPage: number;
  /** The number of the page that contains a time. Neighbouring pages have consecutive numbers. */
  pageOf: (timestamp: number) => number;
  /** The first day of a page. */
  startOf: (page: number) => number;
}

const MONTHS_IN_YEAR = 12;
const WEEKS_PER_MONTH_PAGE = 6;

/** The first Monday of 1970. */
const FIRST_MONDAY = timestampToWeekStart(MILLIS_IN_WEEK);

const firstOfMonth = (page: number) => Date.UTC(Math.floor(page / MONTHS_IN_YEAR), page % MONTHS_IN_YEAR);

export const calendarFormats = {
  day: {
    daysPerPage: 1,
    pageOf: (timestamp) => Math.floor(timestamp / MILLIS_IN_DAY),
    startOf: (page) => page * MILLIS_IN_DAY,
  },
  week: {
    daysPerPage: DAYS_IN_WEEK,
    pageOf: (timestamp) => Math.floor((timestamp - FIRST_MONDAY) / MILLIS_IN_WEEK),
    startOf: (page) => FIRST_MONDAY + page * MILLIS_IN_WEEK,
  },
  /** A month's page has whole weeks, beginning with the week that contains the first of the month. */
  month: {
    daysPerPage: WEEKS_PER_MONTH_PAGE * DAYS_IN_WEEK,
    pageOf: (timestamp) => {
      const date = new Date(timestamp);
      return date.getUTCFullYear() * MONTHS_IN_YEAR + date.getUTCMonth();
    },
    startOf: (page) => timestampToWeekStart(firstOfMonth(page)),
  },
} as const satisfies Record<string, CalendarFormat>;
