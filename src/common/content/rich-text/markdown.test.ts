/*
 * Checks how markdown is read into blocks and inline parts, and how a text is stripped to its
 * words. Short samples are compared with their results, while long repeated ones put a limit on
 * nesting and time. Each parseMarkdown call starts its count of vainly read characters anew, so
 * one case does not use up the patience of the next.
 */
import { parseMarkdown } from './markdown';
import { getPlainText } from './plainText';
import type { Inline } from './textTypes';

const text = (content: string, marks = {}): Inline => ({ kind: 'text', text: content, ...marks });
/**
 * A first block that is no paragraph comes back whole, so a wrong kind shows up in the failed
 * comparison.
 */
const parseLine = (line: string) => {
  const [block] = parseMarkdown(line);
  return block?.kind === 'paragraph' ? block.content : block;
};

// The last row stays text for two reasons: `$5 to $` has a blank before its closing sign, and
// `$5-$` has a digit after it.
it.each<[string, readonly Inline[]]>([
  ['plain', [text('plain')]],
  ['**a *b***', [text('a ', { bold: true }), text('b', { bold: true, italic: true })]],
  ['snake_case_name 2 * 3', [text('snake_case_name 2 * 3')]],
  ['~~gone~~ ++line++', [text('gone', { strike: true }), text(' '), text('line', { underline: true })]],
  ['__line__ `a*b*`', [text('line', { underline: true }), text(' '), text('a*b*', { code: true })]],
  ['<b onclick="x()">raw</b> &amp; more', [text('<b onclick="x()">raw</b> & more')]],
  [
    'caf&eacute; &euro;&nbsp;5 &Omega; don&rsquo;t &#x26; &hellip; &nosuch; &',
    [text('café €\u00a05 Ω don’t & … &nosuch; &')],
  ],
  ['[here](lesson-1)', [{ kind: 'link', href: 'lesson-1', content: [text('here')] }]],
  ['[a](https://x.org/a_(b))', [{ kind: 'link', href: 'https://x.org/a_(b)', content: [text('a')] }]],
  ['![a door](https://x.org/a.png)', [{ kind: 'image', url: 'https://x.org/a.png', description: 'a door' }]],
  ['so $a^2$ it is', [text('so '), { kind: 'formula', formula: 'a^2' }, text(' it is')]],
  ['from $5 to $10, or $5-$10', [text('from $5 to $10, or $5-$10')]],
])('%s', (line, parts) => {
  expect(parseLine(line)).toEqual(parts);
});

it('reads blocks', () => {
  const source = [
    '# Title',
    'one',
    '',
    '- a',
    '  - [x] inner',
    '- b',
    '',
    '3. c',
    '',
    '| x | y |',
    '|---|---|',
    '| 1 | 2 |',
    '',
    '> said',
    '',
    '---',
    '@[tavolen-capsule](abc)',
    '```js',
    'let a = `b`;',
    '```',
    '$$',
    'x = 1',
    '$$',
  ];
  // Only the keys named here are compared, but the arrays must agree in length, so a block made
  // from an empty line would fail the test.
  expect(parseMarkdown(source.join('\n'))).toMatchObject([
    { kind: 'heading', level: 1 },
    { kind: 'paragraph' },
    { kind: 'list', items: [[{ kind: 'paragraph' }, { kind: 'list' }], [{ kind: 'paragraph' }]] },
    { kind: 'list', start: 3 },
    {
      kind: 'table',
      rows: [
        [[text('x')], [text('y')]],
        [[text('1')], [text('2')]],
      ],
    },
    { kind: 'quote' },
    { kind: 'rule' },
    { kind: 'embed', service: 'tavolen-capsule', id: 'abc' },
    { kind: 'code', text: 'let a = `b`;' },
    { kind: 'formula', formula: 'x = 1' },
  ]);
});

/**
 * Mostly openings whose end never comes. Repeated, each of them could start a search through all
 * the rest of the text.
 */
const HOSTILE = ['[a](b', '> ', '>', '- ', '1. ', '*a _b ', '[', '![', '$a', '`a``b', '@[a](b', '**a'];
/**
 * A `_` after a letter is given up at once. Here the signs follow `#` or `@` or are of another
 * kind, so they get as far as the real search for an end.
 */
const HOSTILE_EMPHASIS = ['#__a', '__a#', '#_a', 'a@__a', '~~a#', '*a* #__a'];

it.each([...HOSTILE, ...HOSTILE_EMPHASIS])('does not stop at 40,000 characters of "%s"', (piece) => {
  // `repeat` cuts a broken count down: a piece of three characters is repeated 13,333 times, which
  // makes 39,999.
  const hostile = piece.repeat(40_000 / piece.length);
  // The clock runs over the parser and getPlainText together, so the patterns of both share the
  // two seconds.
  const start = performance.now();
  // A quote is written with one `blocks` key, and splitting gives one piece more than there are
  // keys: ten nested quotes count as 11.
  const depth = JSON.stringify(parseMarkdown(hostile)).split('"blocks"').length;
  getPlainText(hostile);
  expect(depth).toBeLessThan(30);
  expect(performance.now() - start).toBeLessThan(2000);
});

it('reads emphasis up to the end of a long text', () => {
  // None of these signs may use up patience: the `_` in `long_file_name` follow letters and the
  // `*` stands before a blank, so they are given up uncounted. Otherwise the bold word at the very
  // end could stay unread.
  const line = 'See [page](https://a.example/1) & `file`, long_file_name, 3 * 4.\n';
  const text = `${`${line.repeat(50)}\n`.repeat(25)}The **end**`;
  expect(parseMarkdown(text).at(-1)).toMatchObject({
    content: [{ text: 'The ' }, { text: 'end', bold: true }],
  });
});

it('leaves the words of a text', () => {
  // The first address has brackets of its own. Pictures must be removed before links are, or the
  // second would leave `!A door` behind.
  const pictures = '![](https://a.example/door(1).png) ![A door](door.png)\n';
  const source =
    '# Hi\n\n**Read** [this](lesson-3), *then* `that` &amp; caf&eacute;:\n- one\n- two\n\n@[tavolen-tips](1)';
  expect(getPlainText(pictures + source)).toBe('Hi\nRead this, then that & café:\n• one\n• two');
});
