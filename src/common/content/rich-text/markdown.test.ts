import { parseInline, parseMarkdown } from './markdown';

const text = (content: string, marks = {}) => ({ kind: 'text', text: content, ...marks });

it.each([
  ['plain', [text('plain')]],
  ['**bold** and *light*', [text('bold', { bold: true }), text(' and '), text('light', { italic: true })]],
  ['**a *b***', [text('a ', { bold: true }), text('b', { bold: true, italic: true })]],
  ['snake_case_name 2 * 3', [text('snake_case_name 2 * 3')]],
  ['~~gone~~ ++line++', [text('gone', { strike: true }), text(' '), text('line', { underline: true })]],
  ['\\*as typed\\*', [text('*'), text('as typed'), text('*')]],
  ['<b onclick="x()">raw</b>', [text('<b onclick="x()">raw</b>')]],
  ['[here](lesson-1)', [{ kind: 'link', href: 'lesson-1', content: [text('here')] }]],
  ['![a door](https://x.org/a.png)', [{ kind: 'image', url: 'https://x.org/a.png', description: 'a door' }]],
  [
    'see https://x.org/a',
    [text('see '), { kind: 'link', href: 'https://x.org/a', content: [text('https://x.org/a')] }],
  ],
])('%s', (line, parts) => {
  expect(parseInline(line)).toEqual(parts);
});

it('reads blocks', () => {
  const source = [
    '# Title',
    'one',
    'two',
    '',
    '- a',
    '  - inner',
    '- b',
    '',
    '3. c',
    '| x | y |',
    '|---|---|',
    '| 1 | 2 |',
    '> said',
    '---',
    '@[youtube](abc)',
  ];
  const blocks = parseMarkdown(source.join('\n'));
  expect(blocks.map(({ kind }) => kind)).toEqual([
    'heading',
    'paragraph',
    'list',
    'list',
    'table',
    'quote',
    'rule',
    'embed',
  ]);
  expect(blocks[2]).toMatchObject({
    items: [[{ kind: 'paragraph' }, { kind: 'list' }], [{ kind: 'paragraph' }]],
  });
  expect(blocks[3]).toMatchObject({ start: 3 });
  expect(blocks[4]).toMatchObject({
    rows: [
      [[text('x')], [text('y')]],
      [[text('1')], [text('2')]],
    ],
  });
});
