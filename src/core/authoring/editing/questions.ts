/*
 * Builds the edits that change a single question of a lesson. `questionOperation` turns a function
 * from values to question fields into an operation: the question at the given place is copied and
 * the returned fields are spread over the copy, so fields that aren't returned keep their value.
 * Two operations don't go through that helper, one because it may drop a field, the other because
 * it puts a whole new question in place of the old one.
 */
import type { QuizzName } from '@/core/model/quiz/vocabularies';
import type { AuthoredLesson, AuthoredQuestion } from '../records';
import { changeQuestion } from './changes';
import { editOperation } from './lessonChanges';
import { withoutFields } from './paths';
import type { QuestionPlace } from './places';

// The fields of a question besides its answers.

type RawContent = AuthoredQuestion['titleDraftRawContent'];

/**
 * `questionIndex` comes before `quizzName` in the operations made here, while the free number
 * operation below takes them the other way round.
 */
const questionOperation = <Values extends readonly unknown[]>(
  getFields: (...values: Values) => Partial<AuthoredQuestion>,
) =>
  editOperation(
    (
      lesson: AuthoredLesson,
      notionIndex: number,
      questionIndex: number,
      quizzName: QuizzName,
      ...values: Values
    ) =>
      changeQuestion(lesson, { notionIndex, quizzName, questionIndex }, (question) => ({
        ...question,
        ...getFields(...values),
      })),
  );

/**
 * A call without the draft writes `titleDraftRawContent: undefined` over the stored one, so an old
 * draft doesn't outlive the title it belonged to.
 */
export const updateLessonQuestionTitle = questionOperation(
  (title: string, titleDraftRawContent?: RawContent) => ({ title, titleDraftRawContent }),
);
export const updateLessonQuestionTitleAlignement = questionOperation((titleAlignement: string) => ({
  titleAlignement,
}));
export const updateQuestionResponseType = questionOperation((contentType?: string) => ({ contentType }));
export const updateQuestionOrderIsRandom = questionOperation(
  (choicesOrderType: AuthoredQuestion['choicesOrderType']) => ({ choicesOrderType }),
);
export const updateQuestionExplanation = questionOperation(
  (explanation: string, explanationDraftRawContent?: RawContent) => ({
    explanation,
    explanationDraftRawContent,
  }),
);
export const updateQuestionExplanationCompulsoryAndText = questionOperation(
  (explanationIsCompulsory: boolean, explanation: string, explanationDraftRawContent?: RawContent) => ({
    explanationIsCompulsory,
    explanation,
    explanationDraftRawContent,
  }),
);
export const updateQuestionNbAttempt = questionOperation((allowedAttempt?: number) => ({ allowedAttempt }));
export const updateQuestionIcons = questionOperation((icons: AuthoredQuestion['icons']) => ({ icons }));

/**
 * `maxDelay` is taken out first and put back only without `reset`: a delay of 30 gives `maxDelay:
 * 30`, the same delay with `reset` leaves no such key. `areBonusPointsEnabled` is written either
 * way, so omitting it overwrites the stored flag with undefined.
 */
export const updateQuizzResponseDuration = editOperation(
  ({
    lesson,
    delay,
    reset,
    areBonusPointsEnabled,
    ...place
  }: QuestionPlace & {
    readonly lesson: AuthoredLesson;
    readonly delay?: number;
    readonly reset?: boolean;
    readonly areBonusPointsEnabled?: boolean;
  }) =>
    changeQuestion(lesson, place, (question) => ({
      ...withoutFields(question, ['maxDelay']),
      ...(!reset && { maxDelay: delay }),
      areBonusPointsEnabled,
    })),
);

/**
 * The stored question isn't merged in: a field missing from `question` is lost.
 */
export const updateLessonFreeNumberQuestionAnswer = editOperation(
  (
    lesson: AuthoredLesson,
    notionIndex: number,
    quizzName: QuizzName,
    questionIndex: number,
    question: AuthoredQuestion,
  ) => changeQuestion(lesson, { notionIndex, quizzName, questionIndex }, () => question),
);
