/*
 * Checks how a gap text is cut into runs and how it is read out, with one small question whose
 * text changes from case to case.
 */
import type { Gap, QuizzQuestion } from '@/core/model/records/questions';
import { makeQuestion } from '@/core/model/testing/makers';
import { getGapRawText, getGapTextRuns } from './gapText';

const gap = (tag: string, fields: Partial<Gap> = {}): Gap => ({ _id: tag, tag, type: 'wordset', ...fields });
const mark = (tag: string): string => `$[gap-start](${tag})[gap-end]`;
/**
 * Only g1 and g2 exist, and only g1 has a word, so a mark with another tag is unknown.
 */
const makeText = (text: string): QuizzQuestion =>
  makeQuestion({
    type: 'gap-fill',
    gapFill: { text, gaps: [gap('g1', { choices: [{ _id: 'a', value: 2, label: 'capital' }] }), gap('g2')] },
  });

/**
 * Writes a run as one string: pieces joined by "+", gaps in brackets, and "/" for a paragraph end.
 */
const draw = (text: string): readonly string[] =>
  getGapTextRuns(makeText(text)).map(
    (run) => run.map((piece) => (piece.kind === 'gap' ? `[${piece.gap.tag}]` : piece.text)).join('+') || '/',
  );

it.each([
  [`Paris is the ${mark('g1')} of France.`, ['Paris', 'is', 'the', '[g1]', 'of', 'France.']],
  ['Punctuation stays with its gap', ['Punctuation', 'stays', 'with', 'its', 'gap']],
  [`(${mark('g1')}), then${mark('g2')}.`, ['(+[g1]+),', 'then+[g2]+.']],
  ['One.\\nTwo.\nThree.\n\nFour.', ['One.', '/', 'Two.', 'Three.', '/', 'Four.']],
  [`a word g1, and an unknown ${mark('g9')}`, ['a', 'word', 'g1,', 'and', 'an', 'unknown', 'g9']],
])('draws %j', (text, pieces) => {
  expect(draw(text)).toEqual(pieces);
});

// The value 2 is read as its label "capital", and the unanswered g2 as "…".
it('reads out what the gaps hold', () => {
  const answers = { g1: { type: 'choice-ref', value: 2 } } as const;
  expect(getGapRawText(makeText(`Paris is the ${mark('g1')} of ${mark('g2')}.`), answers)).toBe(
    'Paris is the capital of ….',
  );
});
