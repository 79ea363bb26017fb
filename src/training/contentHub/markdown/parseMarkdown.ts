import { webAddress } from '@/common/pictures/webAddress';

/** A piece of text in one look. */
export interface Span {
  text: string;
  isBold?: true;
  isItalic?: true;
  /** A web address. */
  link?: string;
}

export type Block =
  | { kind: 'paragraph'; spans: Span[] }
  | { kind: 'heading'; level: number; spans: Span[] }
  | { kind: 'list'; marks: string[]; items: Block[][] }
  | { kind: 'quote'; blocks: Block[] }
  | { kind: 'image'; source: string; description: string }
  | { kind: 'rule' };

const HEADING = /^ {0,3}(#{1,6}) +(.*?)[ #]*$/;
const RULE = /^ {0,3}([-*_])( *\1){2,} *$/;
const QUOTE = /^ {0,3}> ?/;
const LIST_ITEM = /^( {0,3}(?:([-*+])|(\d{1,9}[.)])) +)(?=\S)/;
const IMAGE = /!\[([^\]]*)\]\(\s*([^)\s]+)[^)]*\)/;

const isBlank = (line: string | undefined) => line === undefined || line.trim() === '';

const startsBlock = (line: string) => [HEADING, RULE, QUOTE, LIST_ITEM].some((start) => start.test(line));

const ENTITIES: Readonly<Record<string, string>> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  nbsp: '\u00a0',
};

const decode = (text: string) =>
  text.replace(/&([a-z]+);/g, (entity, name: string) => ENTITIES[name] ?? entity);

/** In this order: an escaped sign, a link, an address in the text, bold, italic, a line break, another tag. */
const INLINE = new RegExp(
  [
    String.raw`\\(?<escaped>[!-/:-@[-\`{-~])`,
    String.raw`\[(?<label>[^\]]+)\]\(\s*(?<target>[^)\s]*)[^)]*\)`,
    String.raw`<?(?<address>https?:\/\/[^\s<>()]*[^\s<>().,;:!?*_])>?`,
    String.raw`(?<strong>\*\*|\b__)(?=\S)(?<bold>[^]*?\S)\k<strong>(?!\*)`,
    String.raw`(?<slant>\*|\b_)(?=\S)(?<italic>[^]*?[^\s*])\k<slant>(?![*\w])`,
    String.raw`(?<lineBreak> {2,}\n|\\\n|<br *\/?>)`,
    String.raw`<\/?[a-z][^>]*>`,
  ].join('|'),
  'i',
);

type Look = Omit<Span, 'text'>;

const spansOf = (text: string, look: Look = {}): Span[] => {
  const match = INLINE.exec(text);
  const plain = (words: string): Span[] =>
    words === '' ? [] : [{ text: decode(words.replace(/\s*\n\s*/g, ' ')), ...look }];
  if (!match) {
    return plain(text);
  }
  const { escaped, label, target = '', address, bold, italic, lineBreak } = match.groups ?? {};
  const link = webAddress(target);
  const marked = [
    ...(escaped ? [{ text: escaped, ...look }] : []),
    ...(label ? spansOf(label, link ? { ...look, link } : look) : []),
    ...(address ? [{ text: address, ...look, link: address }] : []),
    ...(bold ? spansOf(bold, { ...look, isBold: true }) : []),
    ...(italic ? spansOf(italic, { ...look, isItalic: true }) : []),
    ...(lineBreak ? [{ text: '\n', ...look }] : []),
  ];
  return [
    ...plain(text.slice(0, match.index)),
    ...marked,
    ...spansOf(text.slice(match.index + match[0].length), look),
  ];
};

/** A picture has a line of its own, also where it was put into a sentence. */
const paragraphsOf = (text: string): Block[] => {
  const [image, description = '', source = ''] = IMAGE.exec(text) ?? [];
  if (image === undefined) {
    return isBlank(text) ? [] : [{ kind: 'paragraph', spans: spansOf(text.trim()) }];
  }
  const start = text.indexOf(image);
  const address = webAddress(source);
  return [
    ...paragraphsOf(text.slice(0, start)),
    ...(address ? [{ kind: 'image' as const, source: address, description }] : []),
    ...paragraphsOf(text.slice(start + image.length)),
  ];
};

/** How many lines from the start pass the test. */
const countWhile = (lines: readonly string[], test: (line: string, index: number) => boolean) => {
  const end = lines.findIndex((line, index) => !test(line, index));
  return end < 0 ? lines.length : end;
};

/** A list item's further lines are indented, or follow without a blank line. */
const itemLength = (lines: readonly string[], indent: number) =>
  countWhile(
    lines,
    (line, index) =>
      index === 0 ||
      line.startsWith(' '.repeat(indent)) ||
      (isBlank(line) && (lines[index + 1]?.startsWith(' '.repeat(indent)) ?? false)) ||
      (!isBlank(line) && !isBlank(lines[index - 1]) && !startsBlock(line)),
  );

const readList = (lines: readonly string[]) => {
  const list: Extract<Block, { kind: 'list' }> = { kind: 'list', marks: [], items: [] };
  let read = 0;
  const isNumbered = LIST_ITEM.exec(lines[0] ?? '')?.[3] !== undefined;
  for (;;) {
    const next = read + countWhile(lines.slice(read), isBlank);
    const [, marker, , number] = LIST_ITEM.exec(lines[next] ?? '') ?? [];
    if (marker === undefined || (number !== undefined) !== isNumbered || RULE.test(lines[next] ?? '')) {
      return { list, read };
    }
    const length = itemLength(lines.slice(next), marker.length);
    const [first = '', ...rest] = lines.slice(next, next + length);
    const indentation = new RegExp(`^ {0,${marker.length}}`);
    list.marks.push(number ?? '•');
    list.items.push(
      readLines([first.slice(marker.length), ...rest.map((line) => line.replace(indentation, ''))]),
    );
    read = next + length;
  }
};

const readLines = (lines: readonly string[]): Block[] => {
  const blocks: Block[] = [];
  let read = 0;
  while (read < lines.length) {
    const line = lines[read] ?? '';
    const rest = lines.slice(read);
    const [, hashes, title = ''] = HEADING.exec(line) ?? [];
    if (isBlank(line)) {
      read += 1;
    } else if (hashes) {
      blocks.push({ kind: 'heading', level: hashes.length, spans: spansOf(title) });
      read += 1;
    } else if (RULE.test(line)) {
      blocks.push({ kind: 'rule' });
      read += 1;
    } else if (QUOTE.test(line)) {
      const length = countWhile(rest, (quoted) => QUOTE.test(quoted));
      blocks.push({
        kind: 'quote',
        blocks: readLines(rest.slice(0, length).map((quoted) => quoted.replace(QUOTE, ''))),
      });
      read += length;
    } else if (LIST_ITEM.test(line)) {
      const { list, read: length } = readList(rest);
      blocks.push(list);
      read += length;
    } else {
      const length = countWhile(rest, (next, index) => index === 0 || (!isBlank(next) && !startsBlock(next)));
      blocks.push(...paragraphsOf(rest.slice(0, length).join('\n')));
      read += length;
    }
  }
  return blocks;
};

/** The blocks of an editor's Markdown. */
export const parseMarkdown = (markdown: string) =>
  readLines(markdown.replace(/\r\n?/g, '\n').replaceAll('\t', '    ').split('\n'));
