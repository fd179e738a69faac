/*
 * Plays through one answer with two zones, two labels that belong on them and a decoy that belongs
 * on neither. It checks that moves keep the order of the results and that zones are judged by
 * exactly the labels they hold.
 */
import { isAnswerValid } from '@/core/model/answers/questionAnswers';
import type { AnswerResult } from '@/core/model/records/progress';
import { makeAnswer, makeQuestion } from '@/core/model/testing/makers';
import {
  associateLabelWithZone,
  getEmptyResults,
  isLabelPlaced,
  isZoneRight,
  removeAllLabelsFromZone,
  removeLabel,
} from './labelPlacement';

const exit = { _id: 'exit', name: 'Exit' };
const helmet = { _id: 'helmet', name: 'Helmet' };
const door = { _id: 'door', name: 'Door', zoneId: 'exit' };
const head = { _id: 'head', name: 'Head', zoneId: 'helmet' };
const decoy = { _id: 'decoy', name: 'Staff only', zoneId: '' };
const question = makeQuestion({
  type: 'label-matching',
  zones: [exit, helmet],
  labels: [door, head, decoy],
});
const valuesOf = (results: readonly AnswerResult[]) => results.map(({ value }) => value);

it('keeps one result for each label in its place, whatever is moved', () => {
  // Read from the inside out: Head, Door, then the decoy. The expected values still follow the
  // question's order of Door, Head, decoy.
  const placed = associateLabelWithZone(
    associateLabelWithZone(associateLabelWithZone(getEmptyResults(question), head, helmet), door, exit),
    decoy,
    exit,
  );
  expect(valuesOf(placed)).toEqual(['exit', 'helmet', 'exit']);
  expect(isLabelPlaced(placed, decoy)).toBe(true);
  expect([exit, helmet].map((zone) => isZoneRight(question, zone, placed))).toEqual([false, true]);

  const right = removeLabel(placed, 'decoy');
  expect(isZoneRight(question, exit, right)).toBe(true);
  expect(isAnswerValid(question, makeAnswer('question', ...right))).toBe(true);
  // Starts again from `placed`, which still has the decoy because `removeLabel` returned a new
  // list.
  expect(valuesOf(removeAllLabelsFromZone(placed, exit))).toEqual(['', 'helmet', '']);
});
