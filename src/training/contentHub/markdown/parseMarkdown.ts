import MarkdownIt, { type Token } from 'markdown-it';
import { webAddress } from '@/common/pictures/webAddress';

interface SpanFormat {
  /** HTML tags, such as "strong". */
  tags: readonly string[];
  /** A web or mail address. */
  link?: string;
}

/** A piece of text in one look. */
export interface Span extends SpanFormat {
  text: string;
}

/** A part of an article with its HTML tag: a picture, some text, or a container of more parts. */
export type Block =
  | { tag: 'img'; source: string; description: string; link?: string }
  | { tag: string; spans: Span[] }
  /** `mark` is what stands before a list's item: a bullet or a number. */
  | { tag: string; blocks: Block[]; mark: string };

/** An article's own HTML tags are left out, but not what stands between them. */
const parser = new MarkdownIt({ html: true, linkify: true }).disable('html_block');
/** Otherwise "Stop.It helps" would contain a web address, and "200m@0.40" would be a mail address. */
parser.linkify.set({ fuzzyLink: false, fuzzyEmail: false });
/** Accepts every link here: `linkOf` drops those that the app can't open, and keeps their words. */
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

/** The words, breaks and pictures of a text, each with the look that the tags around it give it. */
const withFormats = (tokens: readonly Token[]) => {
  const pieces: { token: Token; format: SpanFormat }[] = [];
  const formats: SpanFormat[] = [];
  for (const token of tokens) {
    const currentFormat = formats.at(-1) ?? { tags: [] };
    if (token.nesting > 0) {
      formats.push({
        tags: [...new Set([...currentFormat.tags, token.tag])],
        link: linkOf(token) ?? currentFormat.link,
      });
    } else if (token.nesting < 0) {
      formats.pop();
    } else {
      pieces.push({ token, format: currentFormat });
    }
  }
  return pieces;
};

/** A picture has a line of its own, also where it was put into a sentence. */
const linesOf = (tokens: readonly Token[], tag: string) => {
  const lines: Block[] = [];
  /** The line that is being filled; none has begun while this is empty. */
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

/** A list counts up from its first number, whatever numbers its other items have. */
const markOf = ({ info, markup }: Token, itemsBefore: readonly Block[]) => {
  const [first] = itemsBefore;
  const start = first && 'mark' in first ? first.mark : info;
  return info ? `${Number.parseInt(start, 10) + itemsBefore.length}${markup}` : '•';
};

/** The parts of an editor's Markdown. */
export const parseMarkdown = (markdown: string): Block[] => {
  const article = { tag: 'article', blocks: [] as Block[], mark: '' };
  const open = [article];
  // Paragraph tags are skipped, since the lines within them are parts by themselves.
  for (const token of parser.parse(markdown, {}).filter(({ tag }) => tag !== 'p')) {
    const { tag, blocks } = open.at(-1) ?? article;
    if (token.type === 'inline') {
      blocks.push(...linesOf(token.children ?? [], tag));
    } else if (token.type === 'code_block') {
      // Editors indent text and lists, not code.
      blocks.push(...parseMarkdown(token.content));
    } else if (token.type === 'fence') {
      blocks.push({ tag, spans: [{ text: token.content.trimEnd(), tags: [] }] });
    } else if (token.nesting < 0) {
      open.pop();
    } else {
      const block = { tag: token.tag, blocks: [], mark: markOf(token, blocks) };
      blocks.push(block);
      if (token.nesting > 0) open.push(block);
    }
  }
  return article.blocks;
};
