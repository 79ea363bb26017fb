import { type TranslationTable, translationsEn } from './tables/en';

/** English is there from the start; the other tables are evaluated when their language is first used. */
export const translationTables = {
  en: translationsEn,
  get fr(): TranslationTable {
    return (require('./tables/fr') as typeof import('./tables/fr')).translationsFr;
  },
  get it(): TranslationTable {
    return (require('./tables/it') as typeof import('./tables/it')).translationsIt;
  },
  get de(): TranslationTable {
    return (require('./tables/de') as typeof import('./tables/de')).translationsDe;
  },
  get es(): TranslationTable {
    return (require('./tables/es') as typeof import('./tables/es')).translationsEs;
  },
};

export type LanguageCode = keyof typeof translationTables;

const offered: readonly LanguageCode[] = ['en', 'fr', 'it', 'de', 'es'];

/** The languages that the app offers, in the order of the language picker. */
export const availableLocale = offered.map((localeISO) => ({
  localeISO,
  get file(): TranslationTable {
    return translationTables[localeISO];
  },
}));
