type Values = Readonly<Record<string, unknown>>;

/** Returns nothing when the value passes, else the message to show. `typed` is the value with its outer blanks. */
export type Validator = (value: unknown, values: Values, typed?: unknown) => string | undefined;

/** Spaces are significant in passwords. */
const isPassword = (field: string) => /password/i.test(field);

/** Trims what is validated and submitted: keyboards add a space after each word that they complete. */
export const trimUnlessPassword = (field: string, value: unknown) =>
  typeof value === 'string' && !isPassword(field) ? value.trim() : value;

export const firstError = (validators: readonly Validator[], field: string, values: Values) => {
  const value = trimUnlessPassword(field, values[field]);
  for (const validate of validators) {
    const message = validate(value, values, values[field]);
    if (message) return message;
  }
};
