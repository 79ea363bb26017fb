export type Segment = string | number;

/** All that a path segment may hold unescaped, so that e-mail addresses and keys stay as they are. */
const NOT_A_SEGMENT_CHARACTER = /[^A-Za-z0-9\-._~!$&'()*+,;=:@]/gu;

/** Half a character, which no address can carry. */
const LONE_SURROGATE = /[\uD800-\uDFFF]/gu;

const encodeSegment = (segment: Segment) => {
  const text = String(segment);
  if (text === '.' || text === '..') {
    throw new Error('A path segment cannot be "." or ".."');
  }
  return text.replace(LONE_SURROGATE, '\uFFFD').replace(NOT_A_SEGMENT_CHARACTER, encodeURIComponent);
};

/** Joins a path so that an inserted value, whatever it holds, stays one segment. */
export const path = (fixed: TemplateStringsArray, ...segments: Segment[]) =>
  fixed.reduce((joined, text, index) => joined + encodeSegment(segments[index - 1] ?? '') + text);
