export const capitalizeString = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

type StringOrNumber = string | number | null | undefined;

/** Nothing, 0 and an empty text equal nothing, not even themselves. */
export const strumberLowerCaseCompare = (a: StringOrNumber, b: StringOrNumber) =>
  Boolean(a) && Boolean(b) && String(a).toLowerCase() === String(b).toLowerCase();

export const isBlank = (text: string | null | undefined) => !text?.trim();
