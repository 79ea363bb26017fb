export const capitalizeString = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

type StringOrNumber = string | number | null | undefined;

/** Ignores case. A missing value, 0 and an empty text are equal to nothing, not even to each other. */
export const strumberLowerCaseCompare = (a: StringOrNumber, b: StringOrNumber) =>
  Boolean(a) && Boolean(b) && String(a).toLowerCase() === String(b).toLowerCase();

/** The server sends a line break as two characters, a backslash and an "n". */
export const withLineBreaks = (text = '') => text.replaceAll('\\n', '\n');

export const isBlank = (text: string | null | undefined) => !text?.trim();
