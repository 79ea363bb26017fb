import type { TranslationKey } from '@/i18n/tables/en';
import { translate } from '@/i18n/translate';

/** The reasons in English, for support, and the translation keys of the texts that the user sees. */
const REASONS = {
  'No longer playing that sport': 'accountDelete.reason-one',
  'No longer part of the team/school': 'accountDelete.reason-two',
  "I can't afford it": 'accountDelete.reason-three',
  "Team/school can't afford it": 'accountDelete.reason-four',
  'Data Protection/Privacy Concerns': 'accountDelete.reason-five',
  'Use another product': 'accountDelete.reason-six',
  'No longer use the product': 'accountDelete.reason-seven',
  Other: 'accountDelete.reason-eight',
} as const satisfies Record<string, TranslationKey>;

export const getReasons = () =>
  Object.entries(REASONS).map(([value, name]) => ({ value, name: translate(name) }));

export const getEnglishDeleteReason = (reason: string) =>
  Object.hasOwn(REASONS, reason) ? reason : 'No reason provided';
