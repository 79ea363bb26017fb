import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import { formatDateFromUnix, wallClockOf } from '@/core/time/time';
import { getCurrentLanguage } from '@/i18n/translate';

dayjs.extend(advancedFormat);
dayjs.extend(customParseFormat);
dayjs.extend(localizedFormat);

/*
 * Forms hold dates as texts of the phone's own day and clock, in English: "1st May 2001", "18:30".
 */

export const parseDate = (text: string | number, format: string) => {
  const date = text ? dayjs(String(text), format) : undefined;
  return date?.isValid() ? date.toDate() : undefined;
};

export const formatDate = (date: Date, format: string) => dayjs(date).format(format);

/** For display: the same date in the app's language, "1 de mayo de 2001". */
export const showDate = (date: Date, format: string) => {
  const isEnglish = getCurrentLanguage().startsWith('en');
  const pattern = isEnglish ? format : format.replace('Do MMMM YYYY', 'LL');
  return formatDateFromUnix(wallClockOf(date.getTime()), pattern);
};
