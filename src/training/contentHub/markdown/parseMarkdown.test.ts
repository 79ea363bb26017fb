import { type Block, parseMarkdown, type Span } from './parseMarkdown';

const spanText = ({ text, isBold, isItalic, link }: Span) => {
  const marked = `${isBold ? 'B' : ''}${isItalic ? 'I' : ''}${link ? `L=${link}` : ''}`;
  return marked ? `{${marked}|${text}}` : text;
};

/** The blocks in one line each, so that a case shows what a reader would see. */
const outline = (blocks: readonly Block[]): string[] =>
  blocks.flatMap((block) => {
    if (block.kind === 'list') {
      return block.items.flatMap((item, index) =>
        outline(item).map((line, place) => `${place === 0 ? block.marks[index] : ' '} ${line}`),
      );
    }
    if (block.kind === 'quote') {
      return outline(block.blocks).map((line) => `> ${line}`);
    }
    if (block.kind === 'image') {
      return `image ${block.source} ${block.description}`.trim();
    }
    if (block.kind === 'rule') {
      return '---';
    }
    const text = block.spans.map(spanText).join('');
    return block.kind === 'heading' ? `h${block.level} ${text}` : text;
  });

it.each<[string, string, string[]]>([
  ['headings of all levels', '# One\n### Three ###\n###### Six', ['h1 One', 'h3 Three', 'h6 Six']],
  ['paragraphs over several lines', 'Run\nslowly.\r\n\r\nRest.', ['Run slowly.', 'Rest.']],
  ['kept line breaks', 'Run  \nslowly<br>now', ['Run\nslowly\nnow']],
  [
    'bold and italic, alone and in each other',
    '**a** _b_ ***c*** *d **e** f* 2 * 3 * 4 snake_case_name',
    ['{B|a} {I|b} {BI|c} {I|d }{BI|e}{I| f} 2 * 3 * 4 snake_case_name'],
  ],
  [
    'web links alone',
    '[a **b**](https://x.example/p "Title") [c](javascript:alert) https://y.example/q.',
    ['{L=https://x.example/p|a }{BL=https://x.example/p|b} c {L=https://y.example/q|https://y.example/q}.'],
  ],
  [
    'pictures, also within a sentence',
    'Left ![A ball](//pictures.example/a.jpg) right ![](file:///secret)',
    ['Left', 'image https://pictures.example/a.jpg A ball', 'right'],
  ],
  [
    'lists in lists',
    '- a\n  goes on\n- b\n  1. first\n  2. second\n\n     with more\n- c\n\nEnd',
    ['• a goes on', '• b', '  1. first', '  2. second', '    with more', '• c', 'End'],
  ],
  [
    'a list after a sentence, and a rule after a list',
    'Do:\n* a\n* b\n***\nc',
    ['Do:', '• a', '• b', '---', 'c'],
  ],
  ['quotes', '> **a**\n> b\n\nc', ['> {B|a} b', 'c']],
  ['escapes and entities', '\\*a\\* R&amp;D &unknown; <b>x</b>', ['*a* R&D &unknown; x']],
  ['nothing', ' \n', []],
])('reads %s', (_what, markdown, expected) => {
  expect(outline(parseMarkdown(markdown))).toEqual(expected);
});
