import MarkdownIt, { type Token } from 'markdown-it';
import { webAddress } from '@/common/pictures/webAddress';

interface SpanFormat {
  /** HTML tags, such as "strong". */
  tags: readonly string[];
  /** A web or mail address. */
  link?: string;
}

/** A piece of text in one format. */
export interface Span extends SpanFormat {
  text: string;
}

/** A part of an article with its HTML tag: a picture, some text, or a container of more parts. */
export type Block =
  | { tag: 'img'; source: string; description: string; link?: string }
  | { tag: string; spans: Span[] }
  /** `mark` is the bullet or the number before a list item. */
  | { tag: string; blocks: Block[]; mark: string };

/** Recognises HTML tags, so that `textOf` can leave them out. The text between them stays. */
const parser = new MarkdownIt({ html: true, linkify: true }).disable('html_block');
/** Without these options, "Stop.It helps" would contain a web address, and "200m@0.40" would be a mail address. */
parser.linkify.set({ fuzzyLink: false, fuzzyEmail: false });
/** Accepts every link here, because `linkOf` drops the links that the app can't open but keeps their text. */
parser.validateLink = () => true;

const linkOf = (token: Token) => {
  const address = String(token.attrGet('href'));
  return /^mailto:/i.test(address) ? address : webAddress(address);
};

const textOf = ({ type, content }: Token) => {
  if (type === 'html_inline') return /^<br\b/i.test(content) ? '\n' : '';
  if (type === 'softbreak') return ' ';
  return type === 'hardbreak' ? '\n' : content;
};

const pictureOf = (token: Token, link?: string): Block | undefined => {
  const source = webAddress(String(token.attrGet('src')));
  const description = token.children?.map(textOf).join('') ?? '';
  return source ? { tag: 'img', source, description, link } : undefined;
};

/** Splits a text into words, line breaks and pictures, each with the format that the tags around it set. */
const withFormats = (tokens: readonly Token[]) => {
  const pieces: { token: Token; format: SpanFormat }[] = [];
  const formats: SpanFormat[] = [];
  for (const token of tokens) {
    const format = formats.at(-1) ?? { tags: [] };
    if (token.nesting > 0) {
      formats.push({ tags: [...new Set([...format.tags, token.tag])], link: linkOf(token) ?? format.link });
    } else if (token.nesting < 0) {
      formats.pop();
    } else {
      pieces.push({ token, format });
    }
  }
  return pieces;
};

/** Splits a text into lines. A picture gets a line of its own, even in the middle of a sentence. */
const linesOf = (tokens: readonly Token[], tag: string) => {
  const lines: Block[] = [];
  /** The text of the current line, which is also its part of `lines`. Empty before a line begins. */
  let spans: Span[] = [];
  for (const { token, format } of withFormats(tokens)) {
    if (token.type === 'image') {
      const last = spans.at(-1);
      if (last) last.text = last.text.trimEnd();
      spans = [];
      const picture = pictureOf(token, format.link);
      if (picture) lines.push(picture);
      continue;
    }
    const text = spans.length > 0 ? textOf(token) : textOf(token).trimStart();
    if (text) {
      if (spans.length === 0) lines.push({ tag, spans });
      spans.push({ text, ...format });
    }
  }
  return lines;
};

/**
 * The bullet or the number before a list item. A list counts up from its first number, whatever numbers its
 * other items have. In the token, `info` is an item's number, and `markup` is the character after it.
 */
const markOf = ({ info, markup }: Token, itemsBefore: readonly Block[]) => {
  const [first] = itemsBefore;
  const start = first && 'mark' in first ? first.mark : info;
  return info ? `${Number.parseInt(start, 10) + itemsBefore.length}${markup}` : '•';
};

/** Turns an article's Markdown into blocks. */
export const parseMarkdown = (markdown: string): Block[] => {
  const article = { tag: 'article', blocks: [] as Block[], mark: '' };
  const openBlocks = [article];
  // Paragraph tags are skipped, because each line within them becomes a block of its own.
  for (const token of parser.parse(markdown, {}).filter(({ tag }) => tag !== 'p')) {
    const { tag, blocks } = openBlocks.at(-1) ?? article;
    if (token.type === 'inline') {
      blocks.push(...linesOf(token.children ?? [], tag));
    } else if (token.type === 'code_block') {
      // Editors indent ordinary text and lists, which Markdown would take for code.
      blocks.push(...parseMarkdown(token.content));
    } else if (token.type === 'fence') {
      blocks.push({ tag, spans: [{ text: token.content.trimEnd(), tags: [] }] });
    } else if (token.nesting < 0) {
      openBlocks.pop();
    } else {
      const block = { tag: token.tag, blocks: [], mark: markOf(token, blocks) };
      blocks.push(block);
      if (token.nesting > 0) openBlocks.push(block);
    }
  }
  return article.blocks;
};
