export const capitalizeString = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

type StringOrNumber = string | number | null | undefined;

/** False when either value is missing, 0 or empty, even if both are. */
export const strumberLowerCaseCompare = (a: StringOrNumber, b: StringOrNumber) =>
  Boolean(a) && Boolean(b) && String(a).toLowerCase() === String(b).toLowerCase();

/** The server writes line breaks as two characters. */
export const withLineBreaks = (text = '') => text.replaceAll('\\n', '\n');

export const isBlank = (text: string | null | undefined) => !text?.trim();
