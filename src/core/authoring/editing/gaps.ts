/*
 * Edits the `gapFill` record of one question. `gapFillOperation` turns a function from the old
 * record and a value into an operation on the lesson; it passes an empty record when the question
 * has none, so each change below can spread it freely. Gaps are told apart by their `tag`.
 */
import type { QuizzName } from '@/core/model/quiz/vocabularies';
import type { AuthoredGap, AuthoredGapFill, AuthoredLesson } from '../records';
import { changeQuestion } from './changes';
import { editOperation } from './lessonChanges';
import { replaceOrAdd } from './lists';

// The gaps of a text. Its marks stay when a gap goes: they leave with the clean-up of the question.

const gapFillOperation = <Value>(change: (gapFill: AuthoredGapFill, value: Value) => AuthoredGapFill) =>
  editOperation(
    (
      lesson: AuthoredLesson,
      notionIndex: number,
      questionIndex: number,
      quizzName: QuizzName,
      value: Value,
    ) =>
      changeQuestion(lesson, { notionIndex, quizzName, questionIndex }, (question) => ({
        ...question,
        gapFill: change(question.gapFill ?? {}, value),
      })),
  );

/**
 * Gaps without a tag stay. Removing `['a']` from gaps tagged `a`, `b` and none leaves the last
 * two; a record without gaps gets no empty list.
 */
const withoutGaps = (gapFill: AuthoredGapFill, tags: readonly string[]): AuthoredGapFill => ({
  ...gapFill,
  gaps: gapFill.gaps?.filter(({ tag }) => !tag || !tags.includes(tag)),
});

export const addGapToQuestion = gapFillOperation((gapFill, gap: AuthoredGap) => ({
  ...gapFill,
  gaps: [...(gapFill.gaps ?? []), gap],
}));
/**
 * The tag is the key, so a gap whose tag was altered no longer matches its old self.
 */
export const updateGapFillGap = gapFillOperation((gapFill, gap: AuthoredGap) => ({
  ...gapFill,
  gaps: replaceOrAdd(gapFill.gaps, gap, ({ tag }) => tag === gap.tag),
}));
export const removeGapFromQuestion = gapFillOperation((gapFill, tag: string) => withoutGaps(gapFill, [tag]));
/**
 * `withoutGaps` already has the shape of a change, with the list of tags as its value.
 */
export const removeGapsFromQuestion = gapFillOperation(withoutGaps);
export const updateGapFillText = gapFillOperation((gapFill, text: string) => ({ ...gapFill, text }));
export const updateGapFillTolerateErrors = gapFillOperation((gapFill, tolerateErrors: boolean) => ({
  ...gapFill,
  tolerateErrors,
}));
