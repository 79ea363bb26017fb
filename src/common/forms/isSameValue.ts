const textOf = (value: unknown) => JSON.stringify(value ?? '');

/** An emptied field counts as one that was never filled. */
export const isSameValue = (one: unknown, other: unknown) => one === other || textOf(one) === textOf(other);
