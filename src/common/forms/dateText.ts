import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import customParseFormat from 'dayjs/plugin/customParseFormat';

dayjs.extend(advancedFormat);
dayjs.extend(customParseFormat);

/*
 * Forms hold dates as texts of the phone's own day and clock, in English: "1st May 2001", "18:30".
 */

export const parseDate = (text: string | number, format: string) => {
  const date = text ? dayjs(String(text), format) : undefined;
  return date?.isValid() ? date.toDate() : undefined;
};

export const formatDate = (date: Date, format: string) => dayjs(date).format(format);
