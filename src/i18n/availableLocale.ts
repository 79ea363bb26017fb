import { type TranslationTable, translationsEn } from '@/i18n/tables/en';

/** English is loaded at the start. The other tables are evaluated when their language is first used. */
export const translationTables = {
  en: translationsEn,
  get fr(): TranslationTable {
    return (require('@/i18n/tables/fr') as typeof import('@/i18n/tables/fr')).translationsFr;
  },
  get it(): TranslationTable {
    return (require('@/i18n/tables/it') as typeof import('@/i18n/tables/it')).translationsIt;
  },
  get de(): TranslationTable {
    return (require('@/i18n/tables/de') as typeof import('@/i18n/tables/de')).translationsDe;
  },
  get es(): TranslationTable {
    return (require('@/i18n/tables/es') as typeof import('@/i18n/tables/es')).translationsEs;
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
