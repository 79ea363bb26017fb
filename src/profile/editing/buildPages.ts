import type { FieldName } from '@/common/forms/Forms';
import type { Validator } from '@/common/forms/Validator';
import { required } from '@/common/forms/validators';
import type { TranslationKey } from '@/i18n/tables/en';
import { birthDateRules, nameRules, type PROFILE_EDIT_FORM, weightRules } from './profileForm';

export interface BuildPage {
  title: TranslationKey;
  /** Undefined for the last page, which asks no question. */
  field?: FieldName<typeof PROFILE_EDIT_FORM>;
  rules: readonly Validator[];
}

interface Player {
  /** The minimum age, in years. */
  consentAge: number;
  /** The profile's birth date. A child may keep it, because the owner of the account has agreed to it. */
  birthDate: string | undefined;
  /** False for a sport without positions. */
  hasPosition: boolean;
}

/** Returns the pages on which a new player builds their profile, with one question on each. */
export const buildPages = (
  { consentAge, birthDate, hasPosition }: Player,
  isInPounds: boolean,
): BuildPage[] => [
  { title: 'profileBuildEditScreen.Player Name', field: 'displayName', rules: nameRules },
  {
    title: 'profileBuildEditScreen.Date of Birth',
    field: 'dob',
    rules: birthDateRules(consentAge, birthDate),
  },
  {
    title: 'profileBuildEditScreen.Weight',
    field: 'weight',
    rules: weightRules(isInPounds),
  },
  { title: 'profileBuildEditScreen.Gender Identity', field: 'genderID', rules: [required] },
  ...(hasPosition
    ? [{ title: 'common.Position', field: 'subPositionId', rules: [required] } satisfies BuildPage]
    : []),
  { title: "profileBuildEditScreen.You're all set!", rules: [] },
];
