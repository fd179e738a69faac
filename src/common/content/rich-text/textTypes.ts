/** Looks of a piece of text. */
export interface Marks {
  readonly bold?: boolean;
  readonly italic?: boolean;
  readonly strike?: boolean;
  readonly underline?: boolean;
  readonly code?: boolean;
}

/**
 * Emphasis does not nest here: a text part carries all the marks around it, so `b` in `**a *b***`
 * is both bold and italic. Formulas and pictures carry none. Only links hold further parts.
 */
export type Inline =
  | (Marks & { readonly kind: 'text'; readonly text: string })
  | { readonly kind: 'link'; readonly href: string; readonly content: readonly Inline[] }
  | { readonly kind: 'image'; readonly url: string; readonly description: string }
  | { readonly kind: 'formula'; readonly formula: string };

/**
 * Quotes and list items hold blocks again, so whoever walks these must recurse. The parser sets
 * `start` for numbered lists only and puts a table's header in as its first row.
 */
export type Block =
  | { readonly kind: 'heading'; readonly level: number; readonly content: readonly Inline[] }
  | { readonly kind: 'paragraph'; readonly content: readonly Inline[] }
  | { readonly kind: 'quote'; readonly blocks: readonly Block[] }
  | { readonly kind: 'list'; readonly start?: number; readonly items: readonly (readonly Block[])[] }
  | { readonly kind: 'table'; readonly rows: readonly (readonly (readonly Inline[])[])[] }
  | { readonly kind: 'code'; readonly text: string }
  | { readonly kind: 'formula'; readonly formula: string }
  | { readonly kind: 'embed'; readonly service: string; readonly id: string }
  | { readonly kind: 'rule' };
