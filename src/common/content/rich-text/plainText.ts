import { readSigns } from './signs';

// Lengths are limited: a text of nothing but brackets must not be searched from each of them to its end.
const STEPS: readonly (readonly [RegExp, string])[] = [
  [/^@\[[\w-]+\]\([^)\n]*\)[ \t]*$/gm, ''],
  // A picture has no words, and its address may hold brackets: "photo(1).png".
  [/!\[[^\]\n]{0,400}\]\((?:[^()\n]|\([^()\n]{0,100}\)){1,1000}\)/g, ''],
  [/\[([^\]\n]{0,400})\]\([^)\n]{1,1000}\)/g, '$1'],
  [/^[ \t]*\|?[ \t]*:?-{2,}:?[ \t]*(?:\|[ \t:-]*)*$/gm, ''],
  [/^[ \t]*(?:#{1,6}[ \t]+|>[ \t]?)+/gm, ''],
  [/^([ \t]*)[-*+][ \t]+/gm, '$1• '],
  [/^[ \t]*\||\|[ \t]*$/gm, ''],
  [/(\*\*|__|~~|\+\+|`)(?=\S)([^\n]{0,1000}?\S)\1/g, '$2'],
  [/(?<![\w*_])([*_])(?=\S)([^\n*_]{0,1000}[^\s*_])\1(?![\w*_])/g, '$2'],
  [/\\([\\`*_~[\]()#!+-])/g, '$1'],
  [/\n\s*\n/g, '\n'],
];

/** The words of a written text alone, for excerpts and for lines that lead somewhere themselves. */
export const getPlainText = (text = ''): string =>
  readSigns(STEPS.reduce((words, [pattern, rest]) => words.replace(pattern, rest), text)).trim();
