import { HEADING_KEY } from '@/core/reference/pickerItems';
import { isBlank } from '@/core/text';
import { translate } from '@/i18n/translate';
import { parseDate } from './dateText';
import type { Validator } from './Validator';

const EMAIL = /^[A-Z0-9._%+-]{1,64}@[A-Z0-9.-]+\.[A-Z]{2,}$/i;

const WHOLE_NUMBER = /^(0|[1-9]\d*)$/;
const NUMBER_WITH_TWO_DECIMALS = /^(0|[1-9]\d*(\.\d\d)?)$/;

/**
 * Letters of all languages, the invisible characters that join or separate them in Persian, and symbols in names.
 */
const NAME_CHARACTER = "[\\p{L}\\p{M}\u200c\u200d×÷\\d#_,.'‘’-]";
/** There may be one space between two names, as in "van der Berg". */
const NAMES = new RegExp(`^${NAME_CHARACTER}+( ${NAME_CHARACTER}+)*$`, 'u');
const TWO_NAMES = new RegExp(`^${NAME_CHARACTER}+\\s${NAME_CHARACTER}`, 'u');

const MAX_NAME_LENGTH = 45;

const textOf = (value: unknown) => (value ? String(value) : '');

/** Most validators accept an empty field. Put `required` before them if the field must not be empty. */
const whenFilled =
  (passes: (text: string) => boolean, message: () => string): Validator =>
  (value) =>
    value && !passes(String(value)) ? message() : undefined;

const always =
  (passes: (value: unknown) => boolean, message: () => string): Validator =>
  (value) =>
    passes(value) ? undefined : message();

/** This is a function because the language may change. */
export const requiredMessage = () => translate('error.This field is required');

/** The number 0 counts as empty, the text "0" does not. */
export const required = always(Boolean, requiredMessage);

export const emailFormat = whenFilled(
  (text) => EMAIL.test(text),
  () => translate('error.Oops! Invalid email format Please try again'),
);

export const mustChooseCountry = always(Boolean, () => translate('error.choose-country'));

const notNumericMessage = () => translate('error.Invalid - Must be numeric');

export const numeric = whenFilled((text) => WHOLE_NUMBER.test(text), notNumericMessage);

/** `suffix` is a unit that may follow the number, such as the minute mark. */
export const numericAppendCustomError =
  (message: string, suffix: string): Validator =>
  (value) => {
    const isNumber = NUMBER_WITH_TWO_DECIMALS.test(String(value).replace(suffix, ''));
    if (!value || isNumber) {
      return undefined;
    }
    return value === message ? notNumericMessage() : message;
  };

export const nameSurname = whenFilled(
  (text) => TWO_NAMES.test(text),
  () => translate("error.Don't forget your last name"),
);

export const nameFormat = whenFilled(
  (text) => text.length <= MAX_NAME_LENGTH && NAMES.test(text),
  () => translate('error.invalid'),
);

export const password = always(
  (value) => textOf(value).trim().length >= 6,
  () => translate('error.Password must be at least 6 characters'),
);

/** Compares the passwords as typed, since they are sent that way. */
export const matchingPasswords: Validator = (value, values) =>
  value && value === values.password ? undefined : translate('error.Passwords must match');

export const verificationCode = always(
  (value) => textOf(value).trim().length === 6,
  () => translate('error.Invalid verification code'),
);

export const pickerHeader = always((value) => value !== HEADING_KEY, requiredMessage);

/** The value and `latest`, the latest date of birth allowed, are texts in `format`. */
export const dateOfBirth = (format: string, latest: string, years: number) =>
  always(
    (value) => {
      const born = parseDate(textOf(value), format);
      const latestBirth = parseDate(latest, format);
      return born !== undefined && latestBirth !== undefined && born <= latestBirth;
    },
    () => translate('error.User must be at least {{0}} years of age', [years]),
  );

export const minMaxValue = (name: string, minimum: number, maximum: number, unit: string) =>
  always(
    (value) => Boolean(value) && Number(value) >= minimum && Number(value) <= maximum,
    () => {
      // The unit is part of the range, since in German the verb follows the unit.
      const range = [minimum, `${maximum} ${unit.toUpperCase()}`];
      return `${name.toUpperCase()} ${translate('error.Must be between {{0}} and {{1}}', range)}`;
    },
  );

export const mustBeTrue = always(Boolean, () => translate('error.Must accept privacy policy'));

/** Put this before `required`, which gets the trimmed text and would report the value as missing. */
export const notOnlyWhitespace: Validator = (value, _values, typed = value) =>
  typed && isBlank(String(typed)) ? translate('error.Field cannot be whitespace') : undefined;

export const notEmptyArray = always(
  (value) => Array.isArray(value) && value.length > 0,
  () => translate('error.This field cannot be empty'),
);

/** Returns the addresses that are not valid, if any. */
export const emailsAllValid = (addresses: readonly string[] = []) => {
  const failing = addresses.filter((address) => emailFormat(address, {}));
  return failing.length > 0 ? failing : undefined;
};
