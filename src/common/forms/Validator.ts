/** Answers nothing when the value passes, else the message to show. */
export type Validator = (value: unknown, values: Readonly<Record<string, unknown>>) => string | undefined;

export const firstError = (
  validators: readonly Validator[],
  value: unknown,
  values: Readonly<Record<string, unknown>>,
) => {
  for (const validate of validators) {
    const message = validate(value, values);
    if (message) return message;
  }
};
