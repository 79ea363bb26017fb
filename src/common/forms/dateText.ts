import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import { wallClockOf } from '@/core/time/time';
import { formatDateFromUnix } from '@/i18n/format';

dayjs.extend(advancedFormat);
dayjs.extend(customParseFormat);

/*
 * Forms store dates as English texts in the phone's own time zone, such as "1st May 2001" or "18:30".
 */

export const parseDate = (text: string | number, format: string) => {
  const date = text ? dayjs(String(text), format) : undefined;
  return date?.isValid() ? date.toDate() : undefined;
};

export const formatDate = (date: Date, format: string) => dayjs(date).format(format);

/** Returns the date as a text in the app's language, such as "1 de mayo de 2001". */
export const showDate = (date: Date, format: string) =>
  formatDateFromUnix(wallClockOf(date.getTime()), format);
