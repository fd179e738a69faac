/*
 * Holds the rules for putting labels on zones, as pure functions over a list of results. A
 * result's `value` is the id of the zone its label is on, or `NOWHERE`. Start with
 * `getEmptyResults`; later moves only rewrite values in a new list.
 */
import type { getLabelMatchingLabels } from '@/core/model/answers/labelMatchingAnswers';
import type { AnswerResult } from '@/core/model/records/progress';
import type { QuizzQuestion } from '@/core/model/records/questions';

export type MatchingZone = NonNullable<QuizzQuestion['zones']>[number];
type MatchingLabel = ReturnType<typeof getLabelMatchingLabels>[number];

type Results = readonly AnswerResult[];

/** Of a label that is on no zone. */
const NOWHERE = '';

/** One result for each label in the author's order, which never changes: that is how they are judged. */
export const getEmptyResults = (question: QuizzQuestion): Results =>
  (question.labels ?? []).map(({ _id, name }) => ({ _id, value: NOWHERE, labelName: name }));

/**
 * All moves go through here. Mapping keeps length and order, and a label has a single value, so it
 * can't be on two zones at once.
 */
const move = (results: Results, isMoved: (result: AnswerResult) => boolean, zoneId: string): Results =>
  results.map((result) => (isMoved(result) ? { ...result, value: zoneId } : result));

export const associateLabelWithZone = (results: Results, label: MatchingLabel, zone: MatchingZone): Results =>
  move(results, ({ _id }) => _id === label._id, zone._id);

export const removeLabel = (results: Results, labelId: string | undefined): Results =>
  move(results, ({ _id }) => _id === labelId, NOWHERE);

export const removeAllLabelsFromZone = (results: Results, zone: MatchingZone): Results =>
  move(results, ({ value }) => value === zone._id, NOWHERE);

export const isLabelPlaced = (results: Results, label: MatchingLabel): boolean =>
  results.some(({ _id, value }) => _id === label._id && value !== NOWHERE);

export const getPlacedLabels = (results: Results, zone: MatchingZone): Results =>
  results.filter(({ value }) => value === zone._id);

export const getCorrectLabelsList = (question: QuizzQuestion, zone: MatchingZone): readonly MatchingLabel[] =>
  (question.labels ?? []).filter(({ zoneId }) => zoneId === zone._id);

/**
 * Compares names, not ids, so a label counts as right if it bears the same name as one that
 * belongs here.
 */
export const isPlacedLabelRight = (
  question: QuizzQuestion,
  zone: MatchingZone,
  { labelName }: AnswerResult,
): boolean => getCorrectLabelsList(question, zone).some(({ name }) => name === labelName);

/** Exactly its own labels, by their names. */
export const isZoneRight = (question: QuizzQuestion, zone: MatchingZone, results: Results): boolean => {
  // Both lists follow the question's label order, so they can be compared index by index. A zone
  // that wants no labels is right only when left empty.
  const placed = getPlacedLabels(results, zone).map(({ labelName }) => labelName);
  const own = getCorrectLabelsList(question, zone).map(({ name }) => name);
  return placed.length === own.length && placed.every((name, index) => name === own[index]);
};
