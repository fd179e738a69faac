import { type Block, type Inline, parseMarkdown } from '@/common/content/rich-text/markdown';

const readInline = (content: readonly Inline[]): string =>
  content
    .map((part) => {
      if (part.kind === 'text') return part.text;
      return part.kind === 'link' ? readInline(part.content) : '';
    })
    .join('');

const readBlock = (block: Block): string => {
  switch (block.kind) {
    case 'heading':
    case 'paragraph':
      return readInline(block.content);
    case 'quote':
      return readBlocks(block.blocks, ' ');
    case 'list':
      return block.items.map((item) => `• ${readBlocks(item, ' ')}`).join('\n');
    case 'table':
      return block.rows.map((row) => row.map(readInline).join(' ')).join('\n');
    default:
      return '';
  }
};

const readBlocks = (blocks: readonly Block[], separator: string): string =>
  blocks.map(readBlock).filter(Boolean).join(separator);

/** The words of a written text alone, without its pictures, for excerpts and for lines that lead somewhere themselves. */
export const getPlainText = (text: string | undefined): string => readBlocks(parseMarkdown(text ?? ''), '\n');
