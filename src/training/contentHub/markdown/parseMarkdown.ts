import MarkdownIt, { type Token } from 'markdown-it';
import { webAddress } from '@/common/pictures/webAddress';

interface Look {
  /** Of HTML, such as "strong". */
  tags: readonly string[];
  /** A web or mail address. */
  link?: string;
}

/** A piece of text in one look. */
export interface Span extends Look {
  text: string;
}

/** A part of an article by its HTML tag: a picture, some text, or what holds more parts. */
export type Block =
  | { tag: 'img'; source: string; description: string; link?: string }
  | { tag: string; spans: Span[] }
  /** The mark is that of a list's item. */
  | { tag: string; blocks: Block[]; mark: string };

/** An article's own HTML tags are left out, but not what stands between them. */
const reader = new MarkdownIt({ html: true, linkify: true }).disable('html_block');
/** "Stop.It helps" holds no address, nor does "200m@0.40". */
reader.linkify.set({ fuzzyLink: false, fuzzyEmail: false });
/** What the app doesn't open loses its link, but not its words. */
reader.validateLink = () => true;

const linkOf = (token: Token) => {
  const address = String(token.attrGet('href'));
  return /^mailto:/i.test(address) ? address : webAddress(address);
};

const textOf = ({ type, content }: Token) => {
  if (type === 'html_inline') return /^<br\b/i.test(content) ? '\n' : '';
  if (type === 'softbreak') return ' ';
  return type === 'hardbreak' ? '\n' : content;
};

/** A picture has a line of its own, also where it was put into a sentence. */
const linesOf = (tokens: readonly Token[], tag: string) => {
  const lines: Block[] = [];
  const looks: Look[] = [];
  let spans: Span[] = [];
  for (const token of tokens) {
    const { tags, link } = looks.at(-1) ?? { tags: [] };
    const text = spans.length > 0 ? textOf(token) : textOf(token).trimStart();
    if (token.nesting > 0) {
      looks.push({ tags: [...new Set([...tags, token.tag])], link: linkOf(token) ?? link });
    } else if (token.nesting < 0) {
      looks.pop();
    } else if (token.type === 'image') {
      const source = webAddress(String(token.attrGet('src')));
      const description = token.children?.map(textOf).join('') ?? '';
      if (source) lines.push({ tag: 'img', source, description, link });
      const last = spans.at(-1);
      if (last) last.text = last.text.trimEnd();
      spans = [];
    } else if (text) {
      if (spans.length === 0) lines.push({ tag, spans });
      spans.push({ text, tags, link });
    }
  }
  return lines;
};

/** The parts of an editor's Markdown. */
export const parseMarkdown = (markdown: string): Block[] => {
  const article = { tag: 'article', blocks: [] as Block[], mark: '' };
  const open = [article];
  // The lines of a paragraph are parts by themselves.
  for (const token of reader.parse(markdown, {}).filter(({ tag }) => tag !== 'p')) {
    const { tag, blocks } = open.at(-1) ?? article;
    if (token.type === 'inline') {
      blocks.push(...linesOf(token.children ?? [], tag));
    } else if (token.type === 'code_block') {
      // Editors indent text and lists, not code.
      blocks.push(...parseMarkdown(token.content));
    } else if (token.tag === 'code') {
      blocks.push({ tag, spans: [{ text: token.content.trimEnd(), tags: [] }] });
    } else if (token.nesting < 0) {
      open.pop();
    } else {
      const [first] = blocks;
      // A list counts on from its first number, whatever the others say.
      const start = first && 'mark' in first ? first.mark : token.info;
      const mark = token.info ? `${Number.parseInt(start, 10) + blocks.length}${token.markup}` : '•';
      const block = { tag: token.tag, blocks: [], mark };
      blocks.push(block);
      if (token.nesting > 0) open.push(block);
    }
  }
  return article.blocks;
};
