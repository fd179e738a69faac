/*
 * Checks list reordering and the cleanup helpers on small literal records. The inputs sit at the
 * edges where pieces are missing, share a prefix or already hold a value, since that is where the
 * helpers decide what to keep.
 */
import {
  cleanupDiagnosticQuestion,
  cleanupDiagnosticQuizz,
  cleanupGapFillQuestion,
  removeTempId,
  resetChoices,
} from './cleanup';
import { reorderList } from './lists';

// The target is the place the element has after the move: 3 to 1 lifts d and sets it before b,
// giving adbc. Source 9 names no element, so the list stays as it was.
it.each([
  [3, 1, 'adbc'],
  [0, 2, 'bcad'],
  [2, 2, 'abcd'],
  [9, 0, 'abcd'],
])('moves an element from %i to %i', (source, target, expected) => {
  expect(reorderList([...'abcd'], source, target).join('')).toBe(expected);
});

it('drops the identifiers that only the editor knows', () => {
  expect(removeTempId({ _id: 'local-1', _pid: 1, label: 'x' })).toEqual({ label: 'x' });
  expect(removeTempId({ _id: 'abc', _pid: 1 })).toEqual({ _id: 'abc' });
});

it('keeps the gaps and the marks that belong together', () => {
  const mark = (tag: string) => `$[gap-start](${tag})[gap-end]`;
  const gaps = [{ tag: 'g1', choices: [{ _id: 'local-1', value: 0 }] }, { tag: 'g2' }];
  // The tag g10 begins with g1, so this text shows that marks are compared whole. g10 has a mark
  // and no gap, g2 has a gap and no mark, and both must go.
  const question = { gapFill: { text: `A ${mark('g1')} b ${mark('g10')}`, gaps } };
  expect(cleanupGapFillQuestion(question).gapFill).toEqual({
    text: `A ${mark('g1')} b `,
    gaps: [{ tag: 'g1', choices: [{ value: 0 }] }],
  });
  expect(cleanupGapFillQuestion({ gapFill: { text: '', gaps } }).gapFill?.gaps).toEqual([]);
});

it('ties every score of a diagnostic to an axis', () => {
  const quizz = cleanupDiagnosticQuizz();
  const [axis] = quizz.diagnostic?.axes ?? [];
  expect(quizz).toEqual({ questions: [], diagnostic: { axes: [{ _id: axis?._id, name: 'Axe1' }] } });
  const question = { choices: [{ diagnosticInfos: [{ points: 1 }, { _axisId: 'own' }] }, {}] };
  expect(cleanupDiagnosticQuestion(question, quizz)?.choices).toEqual([
    { diagnosticInfos: [{ points: 1, _axisId: axis?._id }, { _axisId: 'own' }] },
    { diagnosticInfos: [] },
  ]);
  // Without an axis there is nothing to tie points to, and toBe asks for the very same object, not
  // a copy.
  expect(cleanupDiagnosticQuestion(question, {})).toBe(question);
});

it('begins with four wrong answers', () => {
  expect(resetChoices()).toEqual([0, 1, 2, 3].map((value) => ({ value, good: false })));
});
