import type { KatexOptions } from 'katex';

/** In widths of a letter. Lines and gaps could else be as large as their author likes, over all that stands around. */
const LARGEST_PART = 20;

export const getFormulaOptions = (isBlock: boolean): KatexOptions => ({
  output: 'mathml',
  displayMode: isBlock,
  throwOnError: false,
  maxSize: LARGEST_PART,
});
