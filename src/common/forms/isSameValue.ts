const textOf = (value: unknown) => JSON.stringify(value ?? '');

/** A field that was emptied counts as equal to one that was never filled in. */
export const isSameValue = (one: unknown, other: unknown) => one === other || textOf(one) === textOf(other);
