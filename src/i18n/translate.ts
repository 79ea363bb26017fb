import { type TranslationKey, translationsEn } from '@/i18n/tables/en';
import { availableLocale } from './availableLocale';

/** The values that replace `{{0}}`, `{{1}}` …, in this order. */
export type TranslationValues = readonly (string | number)[];

/** Keys that are in no table. They are shown as their own English words in every language. */
type KeyWithoutText =
  | 'common.Join my SQUAD on RUNVIK Trevani!'
  | 'common.Unpair Smart Tracker'
  | 'pendingInviteListItem.Resend Invite'
  | 'sportPicker.Not Set'
  | 'HealthKit permissions have not been accepted, enable them from within the HealthKit app';

type Table = Readonly<Record<string, Readonly<Record<string, string>>>>;

const english: Table = translationsEn;

let currentLanguage = 'en';
let tables: readonly Table[] = [english];
let marksMissingTexts = false;

/** Ignores a region after a hyphen: "fr-FR" finds French. "fr_FR" has no hyphen and finds no table. */
const tablesOf = (code: string): Table[] =>
  availableLocale.filter(({ localeISO }) => localeISO === code.split('-', 1)[0]).map(({ file }) => file);

export const getCurrentLanguage = () => currentLanguage;

/** Sets the language of all texts. Screens that are already open show it when they render again. */
export const changeLanguage = (code: string) => {
  currentLanguage = code;
  tables = [...tablesOf(code), english];
};

export const checkIfLanguageAvailable = (locale: string) =>
  availableLocale.some(({ localeISO }) => locale.includes(localeISO));

/** Despite its name, returns whether a locale such as "en-GB" contains a language's code. */
export const getLanguageFromLocaleCode = (locale: string, code: string) =>
  locale.toLowerCase().includes(code.toLowerCase());

/** In test builds, a missing text is replaced by the caller's default, so that somebody notices it. */
export const markMissingTexts = (isTestBuild: boolean) => {
  marksMissingTexts = isTestBuild;
};

/** Splits a key at its first dot only, since the text after it may contain dots too. */
const splitKey = (key: string) => {
  const dot = key.indexOf('.');
  return { group: key.slice(0, Math.max(dot, 0)), name: key.slice(dot + 1) };
};

/** Cuts a text such as "for the <bold>Live Experience</bold>" into plain and bold parts. */
const splitMarkup = (text: string) =>
  text
    .split(/<bold>([\s\S]*?)<\/bold>/)
    .map((part, index) => ({ text: part, isBold: index % 2 === 1 }))
    .filter((part) => part.text !== '');

/** Ignores inherited members, so that a key such as "constructor" finds no text. */
const ownMember = <Member>(record: Readonly<Record<string, Member>>, name: string) =>
  Object.hasOwn(record, name) ? record[name] : undefined;

const findText = (key: string) => {
  const { group, name } = splitKey(key);
  for (const table of tables) {
    const text = ownMember(ownMember(table, group) ?? {}, name);
    if (text !== undefined) return text;
  }
};

/** Fills all placeholders in one pass, so that a squad named "{{1}}" keeps its name. */
const fillPlaceholders = (text: string, values: TranslationValues) =>
  text.replace(/\{\{(\d+)\}\}/g, (placeholder, position) => String(values[Number(position)] ?? placeholder));

const textOf = (key: string, values: TranslationValues = [], defaultText = 'xyz') => {
  const text = findText(key) ?? (marksMissingTexts ? defaultText : splitKey(key).name);
  return fillPlaceholders(text, values);
};

export const translate = (
  key: TranslationKey | KeyWithoutText,
  values?: TranslationValues,
  defaultText?: string,
) => textOf(key, values, defaultText);

const isAppLanguage = (language: string) => currentLanguage.split('-', 1)[0] === language;

/**
 * Chooses the singular or the plural text. In French, 0 takes the singular. The app decides this itself, since the
 * phones' JavaScript engine has no plural rules.
 */
export const pluralKey = <Key extends string>(count: number | undefined, singular: Key, plural: Key) =>
  count === 1 || (count === 0 && isAppLanguage('fr')) ? singular : plural;

/** A noun for the middle of a sentence: in lower case, except in German. */
export const translateInSentence = (key: TranslationKey) =>
  isAppLanguage('de') ? translate(key) : translate(key).toLowerCase();

/**
 * Splits a text into plain and bold parts. `defaultText` replaces a missing text in every build. With the key
 * "use-default-value", it is a text that the caller has already translated.
 */
export const translateMarkup = (
  key: TranslationKey | 'use-default-value',
  defaultText: string,
  values: TranslationValues = [],
) =>
  splitMarkup(findText(key) ?? defaultText).map(({ text, isBold }) => ({
    text: fillPlaceholders(text, values),
    isBold,
  }));

/** Translates a unit such as "Km", "No." or "m/s". An unknown unit is shown in lower case. */
export const translateUnit = (label = '') => textOf(`units.${label.toLowerCase().replace('.', '')}`);

export const translateGameFormat = (format: '11-A-Side' | '7-A-Side' | '5-A-Side') =>
  translate(`trendScreen.${format} games`);
