import {
  isAnswerValid,
  isQuestionAnswerValid,
  isQuestionNeutral,
} from '../../src/core/model/answers/questionAnswers';
import { getChaptersPoints, getFinishPoints } from '../../src/core/model/progress/scoring';
import { isEvaluationCompleted, isQuizNeutral, selectedQuestions } from '../../src/core/model/quiz/rules';
import type { Lesson as ShownLesson } from '../../src/core/model/records/lessons';
import type { Answer, AnswerResult, LessonActive } from '../../src/core/model/records/progress';
import type { QuizzQuestion } from '../../src/core/model/records/questions';
import { writeFor } from '../content/authored';
import type { Lesson } from '../content/lessons/builders';
import type { Question } from '../content/lessons/questions';
import type { Progress } from '../data';
import { findLesson } from '../lessons';

// The app's own rules judge: whatever it says of an attempt, the service says too.

const READER = { language: 'en', start: 0 };

const shown = new WeakMap<object, unknown>();

/** As the app gets it. Texts come in all languages, so an answer in any of them is right. */
const show = <Shown>(authored: object): Shown => {
  const known = shown.get(authored) ?? writeFor(READER, authored);
  shown.set(authored, known);
  return known as Shown;
};

export const isRight = (question: Question, results: readonly AnswerResult[] = []): boolean =>
  results.length > 0 &&
  isAnswerValid(show<QuizzQuestion>(question), { _questionId: question._id, results } as Answer);

/** A test brings nothing before it is handed in: its points would tell which answers are right. */
const leaveOutOpenTests = (lesson: ShownLesson | undefined, record: LessonActive): LessonActive => {
  if (record.achieved === 100) return record;
  const asked = (lesson?.chapters ?? [])
    .flatMap(({ entryQuizz, quizz }) => [entryQuizz, quizz])
    .filter(
      (quizz) => quizz?.type === 'evaluation' && !isEvaluationCompleted({ quizz, lessonActive: record }),
    )
    .flatMap((quizz) => quizz?.questions.map(({ _id }) => _id));
  return asked.length
    ? { ...record, answers: record.answers?.filter(({ _questionId }) => !asked.includes(_questionId)) }
    : record;
};

/** Points and share of right answers of an attempt. */
export const evaluate = (lesson: Lesson | undefined, record: Partial<LessonActive>) => {
  const known = lesson && show<ShownLesson>(lesson);
  const attempt = leaveOutOpenTests(known, record as LessonActive);
  const questions = (known?.chapters ?? [])
    .flatMap(({ entryQuizz, quizz }) => [entryQuizz, quizz])
    .filter((quizz) => !isQuizNeutral(quizz))
    .flatMap((quizz) => selectedQuestions(quizz, attempt))
    .filter((question) => !isQuestionNeutral(question));
  const right = questions.filter((question) => isQuestionAnswerValid(question, attempt)).length;
  return {
    // Partners say themselves what their courses brought, and an adaptive lesson gives nothing for its answers.
    score: lesson?.useExternalResults
      ? (record.score ?? 0)
      : lesson?.playMode === 'adaptive'
        ? 0
        : getChaptersPoints(known, attempt),
    successRate: questions.length ? Math.round((right / questions.length) * 100) : 100,
  };
};

/** What an attempt has brought, with the points for finishing it. */
export const getPoints = (record: Partial<Progress>): number => {
  const lesson = findLesson(record._lessonId);
  // Whoever attends a class without digital content has won what there is to win.
  const attempt = lesson?.chapters.length ? record : { ...record, _lessonSessionId: undefined };
  const finishPoints =
    lesson && !lesson.useExternalResults
      ? getFinishPoints(show<ShownLesson>(lesson), attempt as LessonActive)
      : 0;
  return (record.score ?? 0) + finishPoints;
};

/** What a person's attempts have brought since the demo began. */
export const sumPoints = (records: readonly Progress[], personId: string): number =>
  records
    .filter(({ _userId }) => _userId === personId)
    .reduce((sum, record) => sum + getPoints(record) - (record.countedPoints ?? 0), 0);
