import {
  Marked,
  type MarkedExtension,
  type Token,
  Tokenizer,
  type TokenizerAndRendererExtension,
  type Tokens,
} from 'marked';
import { readSigns } from './signs';
import type { Block, Inline, Marks } from './textTypes';

/** A form of our own: `pattern` is what stands at the place where the text goes on, its first group the content. */
const createForm = (
  name: string,
  level: 'block' | 'inline',
  start: (text: string) => number,
  pattern: RegExp,
): TokenizerAndRendererExtension => ({
  name,
  level,
  start,
  tokenizer(text) {
    const found = pattern.exec(text);
    if (!found) return undefined;
    const [raw, content = '', more] = found;
    return {
      type: name,
      raw,
      content,
      more,
      tokens: name === 'underline' ? this.lexer.inlineTokens(content) : [],
    };
  },
});

/** So many characters are read in vain for the ends of emphasis. A text with more of them was made to stop the page. */
const PATIENCE = 1_500_000;

let readInVain = 0;

/** All other text is given up at its first character. */
const MAY_OPEN = /^[*_~]+[^\s*_~]/;
const IN_WORD = /[\p{L}\p{N}]/u;

/** Each sign that opens nothing is read up to the end of its paragraph. */
const readPatiently = <Found>(
  [text, , before = '']: readonly [text: string, masked: string, before?: string],
  read: () => Found | undefined,
): Found | undefined => {
  if (!MAY_OPEN.test(text) || (text.startsWith('_') && IN_WORD.test(before))) return undefined;
  if (readInVain > PATIENCE) return undefined;
  const found = read();
  if (!found) readInVain += text.length;
  return found;
};

const { emStrong, del } = Tokenizer.prototype;

const forms: MarkedExtension = {
  extensions: [
    // Lessons, tips and tracks on a line of their own.
    createForm('embed', 'block', (text) => text.search(/^@\[/m), /^@\[([\w-]+)\]\(([^)\n]+)\)[ \t]*(?:\n|$)/),
    createForm('formulaBlock', 'block', (text) => text.search(/^\$\$/m), /^\$\$([^$]+)\$\$[ \t]*(?:\n|$)/),
    // Prices have a blank on one side, or a number after the sign: they stay what they are.
    createForm('formula', 'inline', (text) => text.indexOf('$'), /^\$(?=[^\s$])([^$\n]*[^\s$])\$(?!\d)/),
    createForm('underline', 'inline', (text) => text.indexOf('++'), /^\+\+(?=\S)([^+\n]*[^\s+])\+\+/),
  ],
  // Markup of web pages is shown as the text that it is.
  tokenizer: {
    html: () => undefined,
    tag: () => undefined,
    emStrong(...place) {
      return readPatiently(place, () => emStrong.apply(this, place));
    },
    del(...place) {
      return readPatiently(place, () => del.apply(this, place));
    },
  },
};

const reader = new Marked({ gfm: true, breaks: true }, forms);

const toInline = (tokens: readonly Token[] = [], marks: Marks = {}): readonly Inline[] =>
  tokens.flatMap((token): readonly Inline[] => {
    const inner = (more: Marks = {}) =>
      toInline('tokens' in token ? token.tokens : [], { ...marks, ...more });
    switch (token.type) {
      case 'strong':
        return inner(token.raw.startsWith('__') ? { underline: true } : { bold: true });
      case 'em':
        return inner({ italic: true });
      case 'del':
        return inner({ strike: true });
      case 'underline':
        return inner({ underline: true });
      case 'codespan':
        return [{ kind: 'text', text: token.text, ...marks, code: true }];
      case 'br':
        return [{ kind: 'text', text: '\n', ...marks }];
      case 'link':
        return [{ kind: 'link', href: readSigns(token.href), content: inner() }];
      case 'image':
        return [{ kind: 'image', url: readSigns(token.href), description: readSigns(token.text) }];
      case 'formula':
        return [{ kind: 'formula', formula: token.content }];
      case 'escape':
        return [{ kind: 'text', text: token.text, ...marks }];
      case 'checkbox':
        return [{ kind: 'text', text: token.checked ? '☑ ' : '☐ ', ...marks }];
      default:
        if ('tokens' in token && token.tokens?.length) return inner();
        return [{ kind: 'text', text: readSigns('text' in token ? token.text : token.raw), ...marks }];
    }
  });

const toTable = ({ header, rows }: Tokens.Table): Block => ({
  kind: 'table',
  rows: [header, ...rows].map((row) => row.map(({ tokens }) => toInline(tokens))),
});

const toList = ({ ordered, start, items }: Tokens.List): Block => ({
  kind: 'list',
  items: items.map(({ tokens }) => toBlocks(tokens)),
  ...(ordered && { start: Number(start) }),
});

const toBlock = (token: Token): Block | undefined => {
  switch (token.type) {
    case 'space':
    case 'def':
      return undefined;
    case 'heading':
      return { kind: 'heading', level: token.depth, content: toInline(token.tokens) };
    case 'blockquote':
      return { kind: 'quote', blocks: toBlocks(token.tokens) };
    case 'list':
      return toList(token as Tokens.List);
    case 'table':
      return toTable(token as Tokens.Table);
    case 'code':
      return { kind: 'code', text: token.text };
    case 'formulaBlock':
      return { kind: 'formula', formula: token.content.trim() };
    case 'embed':
      return { kind: 'embed', service: token.content, id: token.more };
    case 'hr':
      return { kind: 'rule' };
    default:
      return { kind: 'paragraph', content: toInline('tokens' in token ? token.tokens : [token]) };
  }
};

/** A box before the first word of a task belongs to its line. */
const joinBoxes = (tokens: readonly Token[]): readonly Token[] => {
  const [box, line, ...rest] = tokens;
  if (box?.type !== 'checkbox' || !line || !('tokens' in line)) return tokens;
  return [{ ...line, tokens: [box, ...(line.tokens ?? [])] } as Token, ...rest];
};

const toBlocks = (tokens: readonly Token[] = []): readonly Block[] =>
  joinBoxes(tokens).flatMap((token) => toBlock(token) ?? []);

/** Nobody quotes quotes so often: what stands deeper stays as typed, or it would take the room of the whole app. */
const DEEPER = /^((?:[ \t]*(?:>|[-*+][ \t]|\d{1,9}[.)][ \t])){10}[ \t]*(?:\d{1,9}(?=[.)])|(?=[>*+-])))/gm;

/** What authors write: markdown with a few forms of our own. */
export const parseMarkdown = (text: string): readonly Block[] => {
  readInVain = 0;
  try {
    return toBlocks(reader.lexer(text.replace(DEEPER, '$1\\')));
  } catch {
    return [{ kind: 'paragraph', content: [{ kind: 'text', text }] }];
  }
};
