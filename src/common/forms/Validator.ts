type Values = Readonly<Record<string, unknown>>;

/**
 * Returns undefined if the value is valid, otherwise the error message. `typed` is the value before it was trimmed.
 */
export type Validator = (value: unknown, values: Values, typed?: unknown) => string | undefined;

/** Passwords are not trimmed, since spaces can be part of them. */
const isPassword = (field: string) => /password/i.test(field);

/** Trims the values to validate and submit, since keyboards add a space after each word that they complete. */
export const trimUnlessPassword = (field: string, value: unknown) =>
  typeof value === 'string' && !isPassword(field) ? value.trim() : value;

export const firstError = (validators: readonly Validator[], field: string, values: Values) => {
  const value = trimUnlessPassword(field, values[field]);
  for (const validate of validators) {
    const message = validate(value, values, values[field]);
    if (message) return message;
  }
};
