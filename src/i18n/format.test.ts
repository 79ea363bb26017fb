import * as phone from 'expo-localization';
import { formatDateFromUnix, formatNumber, getLocaleDateFromUnixSeconds } from './format';
import { changeLanguage } from './translate';

afterEach(() => changeLanguage('en'));

const DAY = Date.UTC(2026, 11, 16, 18, 5);

const PATTERNS = [
  'ddd, MMM Do YYYY',
  'dddd, MMMM DD',
  'ddd DD MMMM',
  'DD MMM YY',
  'MMMM YYYY',
  'DD\nMMM',
  'DD/MM',
  'HH:mm',
];

test.each([
  [
    'en',
    'Wed, Dec 16th 2026|Wednesday, December 16|Wed 16 December|16 Dec 26|December 2026|16\nDec|16/12|18:05',
  ],
  [
    'de',
    'Mi., 16. Dez. 2026|Mittwoch, 16. Dezember|Mi., 16. Dezember|16. Dez. 26|Dezember 2026|16\nDez.|16.12.|18:05',
  ],
  [
    'fr-FR',
    'mer. 16 déc. 2026|mercredi 16 décembre|mer. 16 décembre|16 déc. 26|décembre 2026|16\ndéc.|16/12|18:05',
  ],
  [
    'es',
    'mié., 16 dic 2026|miércoles, 16 de diciembre|mié., 16 de diciembre|16 dic 26|diciembre de 2026|16\ndic|16/12|18:05',
  ],
  ['it', 'mer 16 dic 2026|mercoledì 16 dicembre|mer 16 dicembre|16 dic 26|dicembre 2026|16\ndic|16/12|18:05'],
])('dates are written in the usual way in %s', (language, expected) => {
  changeLanguage(language);
  expect(PATTERNS.map((pattern) => formatDateFromUnix(DAY, pattern)).join('|')).toBe(expected);
});

test('the first of a month is an ordinal in French', () => {
  changeLanguage('fr');
  expect(formatDateFromUnix(Date.UTC(2027, 0, 1), 'ddd DD MMMM')).toBe('ven. 1er janvier');
});

test('numbers have the decimal separator of the language, and other texts stay unchanged', () => {
  const shown = () => [5.04, '-0.5', 12, '3-1', '1:30', '2.1.11'].map(formatNumber);
  expect(shown()).toEqual(['5.04', '-0.5', '12', '3-1', '1:30', '2.1.11']);
  changeLanguage('de');
  expect(shown()).toEqual(['5,04', '-0,5', '12', '3-1', '1:30', '2.1.11']);
  expect(getLocaleDateFromUnixSeconds(DAY / 1000)).toBe('16.12.2026');
});

test.each([
  ['en-GB', '16/12/2026'],
  ['en-US', '12/16/2026'],
  ['en-PR', '12/16/2026'],
  ['en-CA', '2026-12-16'],
  ['th-TH', '16/12/2026'],
  ['th-TH-u-nu-thai', '16/12/2026'],
  ['bg-BG', '16/12/2026'],
])('the English date on a phone with the locale %s', (languageTag, date) => {
  const [locale] = phone.getLocales();
  jest.spyOn(phone, 'getLocales').mockReturnValue([{ ...locale, languageTag }]);
  expect(getLocaleDateFromUnixSeconds(DAY / 1000)).toBe(date);
});
