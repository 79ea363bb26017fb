export type Segment = string | number;

/** Any character that a path segment can't hold unescaped. The "@" of an e-mail address, for example, may stay. */
const NOT_A_SEGMENT_CHARACTER = /[^A-Za-z0-9\-._~!$&'()*+,;=:@]/gu;

/** Half of a surrogate pair, which can't be encoded. */
const LONE_SURROGATE = /[\uD800-\uDFFF]/gu;

/** Encodes a value so that it stays within one segment of a path, whatever characters it contains. */
export const encodeSegment = (segment: Segment) => {
  const text = String(segment);
  if (text === '.' || text === '..') {
    throw new Error('A path segment cannot be "." or ".."');
  }
  return text.replace(LONE_SURROGATE, '\uFFFD').replace(NOT_A_SEGMENT_CHARACTER, encodeURIComponent);
};

type SegmentNames<Pattern extends string> = Pattern extends `${string}:${infer Name}/${infer Rest}`
  ? Name | SegmentNames<Rest>
  : Pattern extends `${string}:${infer Name}`
    ? Name
    : never;

/**
 * A function that fills the named segments of `pattern`. The local server declares its routes by `pattern` itself.
 */
interface Endpoint<Names extends string> {
  (segments: Readonly<Record<Names, Segment>>): string;
  readonly pattern: string;
}

export const endpoint = <const Pattern extends string>(pattern: Pattern): Endpoint<SegmentNames<Pattern>> =>
  Object.assign(
    (segments: Readonly<Record<string, Segment>>) =>
      pattern.replace(/:(\w+)/g, (_mark, name: string) => encodeSegment(segments[name] ?? '')),
    { pattern },
  );
