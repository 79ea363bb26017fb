import dayjs from 'dayjs';
import { formatDate } from '@/common/forms/dateText';
import type { Validator } from '@/common/forms/Validator';
import { dateOfBirth, minMaxValue, nameSurname, required } from '@/common/forms/validators';
import { round } from '@/core/figures';
import { convertWeight, poundsToKilograms, weightLimits } from '@/core/reference/weight';
import { formatNumber } from '@/i18n/format';
import { translate } from '@/i18n/translate';
import { BIRTH_DATE_FORMAT } from '@/profile/birthDate';

/** The form of two screens: the one that edits a profile, and the one that builds a new one. */
export const PROFILE_EDIT_FORM = 'PROFILE_EDIT_FORM';

interface ProfileFormValues {
  displayName: string;
  genderID: number;
  /** "9th May 2000". */
  dob: string;
  subPositionId: number;
  /** In the unit that the screen shows. */
  weight: string;
  optedInMarketing: boolean;
}

declare module '@/common/forms/Forms' {
  interface Forms {
    [PROFILE_EDIT_FORM]: ProfileFormValues;
  }
}

const MAX_NAME_LENGTH = 45;

const isDisplayNameValid: Validator = (name) =>
  String(name).length > MAX_NAME_LENGTH
    ? translate('error.Name cannot be greater than 45 characters')
    : undefined;

export const nameRules = [required, nameSurname, isDisplayNameValid];

/** A child may keep the saved birth date, because the owner of the account has agreed to it. */
export const birthDateRules = (minAge: number, savedDate?: string): Validator[] => {
  const latest = dayjs().subtract(minAge, 'year').toDate();
  const validateAge = dateOfBirth(BIRTH_DATE_FORMAT, formatDate(latest, BIRTH_DATE_FORMAT), minAge);
  return [required, (date, values) => (date === savedDate ? undefined : validateAge(date, values))];
};

export const weightUnit = (isInPounds: boolean) => translate(isInPounds ? 'units.lbs' : 'units.kg');

const WEIGHT = /^\d+([.,]\d\d?)?$/;

/** Most of the app's languages use a decimal comma. */
const withDecimalPoint = (typed: string) => typed.replace(',', '.');

export const weightNumber = (typed: string) => Number(withDecimalPoint(typed));

export const weightRules = (isInPounds: boolean): Validator[] => {
  const { lightest, heaviest } = weightLimits(isInPounds);
  const validateLimits = minMaxValue(translate('common.Weight'), lightest, heaviest, weightUnit(isInPounds));
  return [
    required,
    (typed, values) =>
      WEIGHT.test(String(typed))
        ? validateLimits(weightNumber(String(typed)), values)
        : translate('profileBuildEditScreen.Weight should be a number between {{0}} and {{1}}', [
            lightest,
            heaviest,
          ]),
  ];
};

/** The typed weight in the other unit, with one decimal. Text that is not a number stays as it is. */
export const convertedWeight = (typed = '', toPounds: boolean) => {
  const weight = convertWeight(weightNumber(typed), toPounds);
  return typed === '' || Number.isNaN(weight) ? typed : formatNumber(round(weight, 1));
};

/** The typed weight in kilograms, the only unit that the server accepts. */
export const typedKilograms = (typed: string, isInPounds: boolean) =>
  isInPounds ? poundsToKilograms(weightNumber(typed)) : withDecimalPoint(typed);

/** The latest date that the birth date pickers offer. */
export const endOfYear = () => new Date(new Date().getFullYear(), 11, 31);
