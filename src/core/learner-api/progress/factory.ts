import { getRandomQuestions } from '@/core/model/quiz/rules';
import type { Id } from '@/core/model/records/common';
import type { Lesson } from '@/core/model/records/lessons';
import type { AnswerResult, LessonActive } from '@/core/model/records/progress';
import { createClientId } from '@/platform/identifiers/identifiers';

/**
 * The questions that the random quizzes of a lesson ask in one attempt, in the order of its chapters. Quizzes of which some
 * are drawn already keep them.
 */
export const drawLessonQuestions = ({ chapters = [] }: Lesson, drawn: readonly Id[] = []): readonly Id[] =>
  chapters
    .flatMap(({ entryQuizz, quizz }) => [entryQuizz, quizz])
    .flatMap((quiz) =>
      quiz?.random && quiz.questionNumber && !quiz.questions?.some(({ _id }) => drawn.includes(_id))
        ? getRandomQuestions(quiz, quiz.questionNumber)
        : [],
    )
    .map(({ _id }) => _id);

interface NewRecord {
  readonly userId: Id;
  readonly lessonId: Id;
  readonly lesson: Lesson;
  readonly lessonSessionId?: Id;
  readonly attemptNumber?: number;
  readonly drawn: readonly Id[];
}

const buildRecord = ({
  userId,
  lessonId,
  lesson,
  lessonSessionId,
  attemptNumber,
  drawn,
}: NewRecord): LessonActive => ({
  _userId: userId,
  _lessonId: lessonId,
  clientId: createClientId(),
  entryQuizzAnswers: [],
  answers: [],
  lessonVersion: lesson.version,
  ...(attemptNumber !== undefined && { attemptNumber }),
  ...(lessonSessionId && { _lessonSessionId: lessonSessionId }),
  ...(drawn.length > 0 && { drawQuestions: drawn }),
});

/** The first record of a learner on a lesson. A preview shows every question. */
export const createActiveLesson = ({
  user,
  lesson,
  lessonSessionId,
  integrationType,
  attemptNumber,
}: {
  readonly user: { readonly _id?: Id };
  readonly lesson: Lesson;
  readonly lessonSessionId?: Id;
  readonly integrationType?: string;
  readonly attemptNumber?: number;
}): LessonActive =>
  buildRecord({
    userId: user._id ?? '',
    lessonId: lesson._id,
    lesson,
    lessonSessionId,
    attemptNumber,
    drawn: integrationType === 'preview' ? [] : drawLessonQuestions(lesson),
  });

/** The record of the next attempt: nothing of the old one goes over but whose it is. */
export const resetActiveLesson = (lesson: Lesson, old: LessonActive, lessonSessionId?: Id): LessonActive =>
  buildRecord({
    userId: old._userId,
    lessonId: old._lessonId,
    lesson,
    lessonSessionId,
    // A first attempt carries no number.
    attemptNumber: (old.attemptNumber || 1) + 1,
    drawn: drawLessonQuestions(lesson),
  });

export const createSignature = (
  signatureBase64: string,
  _sessionId: Id,
): NonNullable<LessonActive['signature']> => ({
  signatureBase64,
  _sessionId,
});

export const createAnswerResult = (fields: AnswerResult): AnswerResult => ({ ...fields });

export const createSingleAnswerResultsList = (fields: AnswerResult): readonly AnswerResult[] => [
  createAnswerResult(fields),
];
