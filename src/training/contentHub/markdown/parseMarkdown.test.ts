import { type Block, parseMarkdown, type Span } from './parseMarkdown';

/** Writes a bold text as "{B|text}". The other marks are I for italic, S for crossed out and L for a link. */
const spanText = ({ text, tags, link }: Span) => {
  const has = (tag: string, mark: string) => (tags.includes(tag) ? mark : '');
  const marked = `${has('strong', 'B')}${has('em', 'I')}${has('s', 'S')}${link ? `L=${link}` : ''}`;
  return marked ? `{${marked}|${text}}` : text;
};

/** Writes each block as one line, so that a test case shows what a reader would see. */
const outline = (blocks: readonly Block[]): string[] =>
  blocks.flatMap((block) => {
    if ('spans' in block) {
      return `${/^h\d/.test(block.tag) ? `${block.tag} ` : ''}${block.spans.map(spanText).join('')}`;
    }
    if ('source' in block) {
      return `image ${block.source} ${block.description} ${block.link ?? ''}`.trim();
    }
    const lines = outline(block.blocks);
    switch (block.tag) {
      case 'li':
        return lines.map((line, index) => `${index === 0 ? block.mark : ' '} ${line}`);
      case 'blockquote':
        return lines.map((line) => `> ${line}`);
      case 'tr':
        return lines.join(' | ');
      case 'hr':
        return '---';
      default:
        return lines;
    }
  });

it.each<[string, string, string[]]>([
  ['headings of all levels', '# One\n### Three ###\n###### Six', ['h1 One', 'h3 Three', 'h6 Six']],
  ['paragraphs over several lines', 'Run\nslowly.\r\n\r\nRest.', ['Run slowly.', 'Rest.']],
  ['kept line breaks', 'Run  \nslowly<br>now', ['Run\nslowly\nnow']],
  [
    'bold and italic, alone and nested',
    '**a** _b_ ***c*** *d **e** f* 2 * 3 * 4 snake_case_name',
    ['{B|a} {I|b} {BI|c} {I|d }{BI|e}{I| f} 2 * 3 * 4 snake_case_name'],
  ],
  [
    'links, but only to pages and mail addresses',
    '[a **b**](https://x.example/p "Title") [c](javascript:alert) https://y.example/q. [d](mailto:d@x.example)',
    [
      '{L=https://x.example/p|a }{BL=https://x.example/p|b} c ' +
        '{L=https://y.example/q|https://y.example/q}. {L=mailto:d@x.example|d}',
    ],
  ],
  [
    'pictures, also within a sentence',
    'Left ![A ball](//pictures.example/a.jpg) right ![](file:///secret)',
    ['Left', 'image https://pictures.example/a.jpg A ball', 'right'],
  ],
  [
    'pictures with a link',
    'Watch:\n[![The drill](//pictures.example/a.jpg)](https://films.example/a)\nNow you.',
    ['Watch:', 'image https://pictures.example/a.jpg The drill https://films.example/a', 'Now you.'],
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
  ['numbered lists, which count up from their first number', '3. a\n3. b\n\n1) c', ['3. a', '4. b', '1) c']],
  ['quotes', '> **a**\n> b\n\nc', ['> {B|a} b', 'c']],
  [
    'escapes, entities and HTML',
    '\\*a\\* R&amp;D 10&#8211;20&hellip; &unknown; <b>x</b>\n\n<div class="a">**b**</div>',
    ['*a* R&D 10–20… &unknown; x', '{B|b}'],
  ],
  [
    'tables',
    'Day | Run\n--- | ---:\nMonday | **5** km<br>slowly',
    ['Day | Run', 'Monday | {B|5} km\nslowly'],
  ],
  ['code', 'Press `*#06#`:\n```\n*a*\n  b\n```', ['Press *#06#:', '*a*\n  b']],
  [
    'indented text, which is not code',
    'Before\n\n\t**Drink** enough\n\n    - a\n    - b',
    ['Before', '{B|Drink} enough', '• a', '• b'],
  ],
  ['crossed-out words and underlined headings', 'Week ~~one~~ two\n===', ['h1 Week {S|one} two']],
  [
    'links whose addresses follow at the end, and addresses in the text',
    'See [the plan][1] or <coach@x.example>. Stop.It helps. Run 200m@0.40.\n\n[1]: //x.example/plan',
    [
      'See {L=https://x.example/plan|the plan} or {L=mailto:coach@x.example|coach@x.example}. ' +
        'Stop.It helps. Run 200m@0.40.',
    ],
  ],
  ['nothing', ' \n', []],
])('reads %s', (_what, markdown, expected) => {
  expect(outline(parseMarkdown(markdown))).toEqual(expected);
});
