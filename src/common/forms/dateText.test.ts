import { changeLanguage } from '@/i18n/translate';
import { formatDate, parseDate, showDate } from './dateText';

afterEach(() => changeLanguage('en'));

const FORMAT = 'Do MMMM YYYY';

test.each([
  ['en', '1st May 2001'],
  ['de', '1. Mai 2001'],
  ['fr-FR', '1er mai 2001'],
  ['es', '1 de mayo de 2001'],
  ['it', '1 maggio 2001'],
])('a date is stored in English and shown in the language %s', (language, shown) => {
  changeLanguage(language);
  const date = new Date(2001, 4, 1, 23, 30);
  expect(showDate(date, FORMAT)).toBe(shown);
  expect(formatDate(date, FORMAT)).toBe('1st May 2001');
  expect(parseDate('1st May 2001', FORMAT)).toEqual(new Date(2001, 4, 1));
});
