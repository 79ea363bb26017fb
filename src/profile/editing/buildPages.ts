import type { FieldName } from '@/common/forms/Forms';
import type { Validator } from '@/common/forms/Validator';
import { required } from '@/common/forms/validators';
import { weightLimits } from '@/core/reference/weight';
import type { TranslationKey } from '@/i18n/tables/en';
import { translate } from '@/i18n/translate';
import { birthDateRules, nameRules, type PROFILE_EDIT_FORM, weightRules } from './profileForm';

export interface BuildPage {
  title: TranslationKey;
  /** The last page asks for nothing. */
  field?: FieldName<typeof PROFILE_EDIT_FORM>;
  rules: readonly Validator[];
}

const weightMessage = (isInPounds: boolean) => {
  const { lightest, heaviest } = weightLimits(isInPounds);
  return translate('profileBuildEditScreen.Weight should be a number between {{0}} and {{1}}', [
    lightest,
    heaviest,
  ]);
};

/** One question a page. `consentAge`: how old the player must be. */
export const buildPages = (consentAge: number, isInPounds: boolean): BuildPage[] => [
  { title: 'profileBuildEditScreen.Player Name', field: 'displayName', rules: nameRules },
  { title: 'profileBuildEditScreen.Date of Birth', field: 'dob', rules: birthDateRules(consentAge) },
  {
    title: 'profileBuildEditScreen.Weight',
    field: 'weight',
    rules: weightRules(isInPounds, weightMessage(isInPounds)),
  },
  { title: 'profileBuildEditScreen.Gender Identity', field: 'genderID', rules: [required] },
  { title: 'common.Position', field: 'subPositionId', rules: [required] },
  { title: "profileBuildEditScreen.You're all set!", rules: [] },
];
