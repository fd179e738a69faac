/** Looks of a piece of text. */
export interface Marks {
  readonly bold?: boolean;
  readonly italic?: boolean;
  readonly strike?: boolean;
  readonly underline?: boolean;
  readonly code?: boolean;
}

export type Inline =
  | (Marks & { readonly kind: 'text'; readonly text: string })
  | { readonly kind: 'link'; readonly href: string; readonly content: readonly Inline[] }
  | { readonly kind: 'image'; readonly url: string; readonly description: string };

export type Block =
  | { readonly kind: 'heading'; readonly level: number; readonly content: readonly Inline[] }
  | { readonly kind: 'paragraph'; readonly content: readonly Inline[] }
  | { readonly kind: 'quote'; readonly blocks: readonly Block[] }
  | { readonly kind: 'list'; readonly start?: number; readonly items: readonly (readonly Block[])[] }
  | { readonly kind: 'table'; readonly rows: readonly (readonly (readonly Inline[])[])[] }
  | { readonly kind: 'embed'; readonly service: string; readonly id: string }
  | { readonly kind: 'rule' };

// Inside a line. Marks may hold others; what never closes stays as it was typed.

const INLINE = new RegExp(
  [
    String.raw`\\([\\\`*_~[\]()#!+-])`, // 1: a sign that means itself
    String.raw`\`([^\`]+)\``, // 2
    String.raw`!\[([^\]]*)\]\(([^)\s]+)[^)]*\)`, // 3, 4
    String.raw`\[([^\]]+)\]\(([^)\s]+)[^)]*\)`, // 5, 6
    String.raw`(\*\*|__)(?=\S)(.+?\S|\S)\7(?!\*)`, // 7, 8
    String.raw`(\+\+|~~)(?=\S)(.+?\S|\S)\9`, // 9, 10
    String.raw`(?<![\w*_])([*_])(?=\S)(.+?\S|\S)\11(?![\w*_])`, // 11, 12
    String.raw`(https?:\/\/[^\s<>)]+)`, // 13
  ].join('|'),
  'g',
);

export const parseInline = (text: string, marks: Marks = {}): readonly Inline[] => {
  const parts: Inline[] = [];
  const addText = (piece: string, more: Marks = {}): void => {
    if (piece) parts.push({ kind: 'text', text: piece, ...marks, ...more });
  };
  let end = 0;
  for (const match of text.matchAll(INLINE)) {
    addText(text.slice(end, match.index));
    end = match.index + match[0].length;
    const [, escaped, code, description, imageUrl, label, href] = match;
    const [, strong, , struck, , light, address] = match.slice(7);
    if (escaped) addText(escaped);
    else if (code) addText(code, { code: true });
    else if (imageUrl) parts.push({ kind: 'image', url: imageUrl, description: description ?? '' });
    else if (href && label) parts.push({ kind: 'link', href, content: parseInline(label, marks) });
    else if (strong) parts.push(...parseInline(strong, { ...marks, bold: true }));
    else if (struck)
      parts.push(
        ...parseInline(struck, { ...marks, ...(match[9] === '~~' ? { strike: true } : { underline: true }) }),
      );
    else if (light) parts.push(...parseInline(light, { ...marks, italic: true }));
    else if (address)
      parts.push({ kind: 'link', href: address, content: [{ kind: 'text', text: address, ...marks }] });
  }
  addText(text.slice(end));
  return parts;
};

// Whole lines

const HEADING = /^(#{1,6})\s+(.*?)\s*#*$/;
const RULE = /^\s*([-*_])(\s*\1){2,}\s*$/;
const ITEM = /^(\s*)(?:[-*+]|(\d+)[.)])\s+(.*)$/;
const EMBED = /^@\[([\w-]+)\]\(([^)]+)\)$/;
const TABLE_LINE = /^\s*\|.*\|\s*$/;
const TABLE_DIVIDER = /^\s*\|?\s*:?-+:?\s*(\|\s*:?-+:?\s*)*\|?\s*$/;

const splitRow = (line: string): readonly (readonly Inline[])[] =>
  line
    .trim()
    .replace(/^\||\|$/g, '')
    .split('|')
    .map((cell) => parseInline(cell.trim()));

/** Takes the lines from the start for as long as they fit. */
const take = (
  lines: readonly string[],
  fits: (line: string, index: number) => boolean,
): readonly string[] => {
  const end = lines.findIndex((line, index) => !fits(line, index));
  return end < 0 ? lines : lines.slice(0, end);
};

const isIndentedBy = (line: string, indent: number): boolean =>
  line.trim() === '' || line.length - line.trimStart().length > indent;

interface Taken {
  readonly block: Block;
  readonly length: number;
}

const takeList = (lines: readonly string[]): Taken => {
  const [, margin = '', number] = ITEM.exec(lines[0] ?? '') ?? [];
  const isOrdered = number !== undefined;
  const items: (readonly Block[])[] = [];
  let position = 0;
  while (position < lines.length) {
    const [, space = '', itemNumber, text = ''] = ITEM.exec(lines[position] ?? '') ?? [undefined, undefined];
    const isSameList = space === margin && (itemNumber !== undefined) === isOrdered && text !== undefined;
    if (!ITEM.test(lines[position] ?? '') || !isSameList) break;
    const inner = take(lines.slice(position + 1), (line) => isIndentedBy(line, margin.length));
    items.push(parseMarkdown([text, ...inner].join('\n')));
    position += 1 + inner.length;
  }
  return {
    block: { kind: 'list', items, ...(isOrdered && { start: Number(number) }) },
    length: Math.max(1, position),
  };
};

const startsBlock = (line: string): boolean =>
  line.trim() === '' ||
  [HEADING, RULE, ITEM, EMBED, TABLE_LINE].some((pattern) => pattern.test(line)) ||
  line.startsWith('>');

const takeBlock = (lines: readonly string[]): Taken => {
  const [line = ''] = lines;
  const heading = HEADING.exec(line);
  if (heading?.[1])
    return {
      block: { kind: 'heading', level: heading[1].length, content: parseInline(heading[2] ?? '') },
      length: 1,
    };
  const embed = EMBED.exec(line.trim());
  if (embed?.[1] && embed[2]) return { block: { kind: 'embed', service: embed[1], id: embed[2] }, length: 1 };
  if (RULE.test(line)) return { block: { kind: 'rule' }, length: 1 };
  if (ITEM.test(line)) return takeList(lines);
  if (TABLE_LINE.test(line)) {
    const rows = take(lines, (row) => TABLE_LINE.test(row));
    return {
      block: { kind: 'table', rows: rows.filter((row) => !TABLE_DIVIDER.test(row)).map(splitRow) },
      length: rows.length,
    };
  }
  if (line.startsWith('>')) {
    const quoted = take(lines, (row) => row.startsWith('>'));
    const text = quoted.map((row) => row.replace(/^>\s?/, '')).join('\n');
    return { block: { kind: 'quote', blocks: parseMarkdown(text) }, length: quoted.length };
  }
  const text = take(lines, (row, index) => index === 0 || !startsBlock(row));
  return { block: { kind: 'paragraph', content: parseInline(text.join('\n')) }, length: text.length };
};

/** What authors write: markdown with a few forms of our own. Markup of web pages is shown as the text that it is. */
export const parseMarkdown = (text: string): readonly Block[] => {
  const blocks: Block[] = [];
  let rest: readonly string[] = text.replace(/\r\n?/g, '\n').split('\n');
  while (rest.length) {
    if (rest[0]?.trim() === '') {
      rest = rest.slice(1);
      continue;
    }
    const { block, length } = takeBlock(rest);
    blocks.push(block);
    rest = rest.slice(length);
  }
  return blocks;
};
