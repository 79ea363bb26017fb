import { translationsEn } from '@/i18n/tables/en';
import { availableLocale } from './availableLocale';
import {
  changeLanguage,
  checkIfLanguageAvailable,
  getCurrentLanguage,
  getLanguageFromLocaleCode,
  markMissingTexts,
  pluralKey,
  translate,
  translateGameFormat,
  translateMarkup,
  translateUnit,
} from './translate';

afterEach(() => {
  changeLanguage('en');
  markMissingTexts(false);
});

type Table = Readonly<Record<string, Readonly<Record<string, string>>>>;

/**
 * The parts of a text that its translation must keep: placeholders, line breaks, markup and a space before a link.
 */
const fixedPartsOf = (text: string) =>
  text.trim() === '' ? 'no text' : (text.match(/\{\{\d+\}\}|\n|<\/?bold>| $/g) ?? []).sort();

const shapeOf = (table: Table) =>
  Object.fromEntries(
    Object.entries(table).flatMap(([group, texts]) =>
      Object.entries(texts).map(([key, text]) => [`${group}.${key}`, fixedPartsOf(text)]),
    ),
  );

describe('the tables', () => {
  const { 'subPositionsUtil.AllPositions': _, ...expected } = shapeOf(translationsEn);

  test.each(availableLocale.slice(1))(
    '$localeISO has every English text with its fixed parts',
    ({ file }) => {
      expect(shapeOf(file)).toEqual(expected);
    },
  );

  test('a key has one dot and no colon', () => {
    expect(Object.keys(expected).filter((key) => !/^[^.:]+\.[^.:]+$/.test(key))).toEqual([]);
  });
});

describe('the language', () => {
  test.each([
    ['en', 'Cancel'],
    ['fr', 'Annuler'],
    ['fr-FR', 'Annuler'],
    ['fr_FR', 'Cancel'],
    ['de', 'Abbrechen'],
    ['pt', 'Cancel'],
    ['constructor', 'Cancel'],
  ])('after a change to "%s", the text for "Cancel" is "%s" at once', (code, text) => {
    changeLanguage(code);
    expect(translate('common.Cancel')).toBe(text);
    expect(getCurrentLanguage()).toBe(code);
  });

  test('a text that only English has is shown in English', () => {
    changeLanguage('it');
    expect(translate('subPositionsUtil.AllPositions')).toBe('All');
    expect(translate('subPositionsUtil.Midfield')).not.toBe('Midfield');
  });

  test('device locales are matched by the language code that they contain', () => {
    expect(['fr-FR', 'de_CH', 'en-US', 'FR', 'pt-BR'].map(checkIfLanguageAvailable)).toEqual([
      true,
      true,
      true,
      false,
      false,
    ]);
    expect(getLanguageFromLocaleCode('EN-gb', 'en')).toBe(true);
    expect(getLanguageFromLocaleCode('fr-FR', 'en')).toBe(false);
  });
});

test('a text that is in no table shows its own words, or the default in a test build', () => {
  changeLanguage('fr');
  expect(translate('sportPicker.Not Set')).toBe('Not Set');
  expect(
    translate('HealthKit permissions have not been accepted, enable them from within the HealthKit app'),
  ).toBe('HealthKit permissions have not been accepted, enable them from within the HealthKit app');

  markMissingTexts(true);
  expect(translate('sportPicker.Not Set')).toBe('xyz');
  expect(translate('sportPicker.Not Set', [], 'xxx')).toBe('xxx');
  expect(translate('common.Cancel', [], 'xxx')).toBe('Annuler');
});

test('values are inserted unchanged and only once', () => {
  expect(translate('trendScreen.Last {{0}} Days', [30])).toBe('Last 30 Days');
  expect(
    translate("homeScreen.Part of the team! You've been invited by {{0}} to join {{1}}!", [
      '{{1}} $&',
      "A & B's",
    ]),
  ).toBe("Part of the team! You've been invited by {{1}} $& to join A & B's!");
});

test('units and game formats are translated, and an unknown unit is shown in lower case', () => {
  expect(['Km', 'No.', 'm/s', 'Furlongs'].map(translateUnit)).toEqual(['Km', 'No.', 'm/s', 'furlongs']);
  expect(translateUnit('constructor')).toBe('constructor');
  changeLanguage('de');
  expect(translateGameFormat('7-A-Side')).toBe('Spiele 7 gegen 7');
});

test.each([
  ['en', ['players', 'player', 'players', 'players']],
  ['fr-CA', ['joueur', 'joueur', 'joueurs', 'joueurs']],
])('in %s, the noun agrees with its count', (language, nouns) => {
  changeLanguage(language);
  const nounFor = (count?: number) => translate(pluralKey(count, 'common.player', 'common.players'));
  expect([0, 1, 2, undefined].map(nounFor)).toEqual(nouns);
});

test('marked words become bold parts, and markup in a value stays text', () => {
  expect(translateMarkup('use-default-value', 'For <bold>{{0}}</bold> only', ['<bold>A</bold>'])).toEqual([
    { text: 'For ', isBold: false },
    { text: '<bold>A</bold>', isBold: true },
    { text: ' only', isBold: false },
  ]);
  expect(translateMarkup('userTypeSelectionScreen.coach-footer', '').find(({ isBold }) => isBold)?.text).toBe(
    'Live Experience',
  );
});
