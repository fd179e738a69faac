import type { Id } from '@/core/model/records/common';
import { createDefaultPageContent } from '../factories/lessons';
import type {
  AuthoredChapter,
  AuthoredLesson,
  AuthoredPage,
  AuthoredQuestion,
  AuthoredQuizz,
} from '../records';
import { ensureQuestionExist, ensureQuizzExists } from './cleanup';
import { changeAt, setAt } from './paths';
import { getNotionSelector, getQuizzPath, type QuestionPlace, type QuizzPlace } from './places';

// How the edit operations reach the piece they change. A chapter that is not there is never made: a lesson whose last
// chapter somebody else removed stays as it is.

type Change<Piece> = (piece: Piece) => Piece;

/** A chapter whose first page is replaced takes its identifier: the lesson must go on asking for that chapter. */
const renameChapter = (lesson: AuthoredLesson, oldId?: Id, newId?: Id): AuthoredLesson => {
  const { validationParams } = lesson;
  if (!oldId || !newId || oldId === newId || !validationParams?._chapterIds?.includes(oldId)) return lesson;
  const _chapterIds = validationParams._chapterIds.map((id) => (id === oldId ? newId : id));
  return { ...lesson, validationParams: { ...validationParams, _chapterIds } };
};

export const changeChapter = (
  lesson: AuthoredLesson,
  notionIndex: number,
  change: Change<AuthoredChapter>,
): AuthoredLesson => {
  const chapter = lesson.chapters?.[notionIndex];
  if (!chapter) return lesson;
  const changed = change(chapter);
  return renameChapter(setAt(lesson, ['chapters', notionIndex], changed), chapter._id, changed._id);
};

export const changePage = (
  lesson: AuthoredLesson,
  notionIndex: number,
  contentPageIndex: number | null | undefined,
  change: Change<AuthoredPage>,
): AuthoredLesson =>
  changeAt(lesson, getNotionSelector(notionIndex, contentPageIndex), (page) =>
    page ? change(page as AuthoredPage) : page,
  );

/** A place past the last page is that of a new one. */
export const changeOrMakePage = (
  lesson: AuthoredLesson,
  notionIndex: number,
  contentPageIndex: number | null | undefined,
  change: Change<AuthoredPage>,
): AuthoredLesson =>
  lesson.chapters?.[notionIndex]
    ? changeAt(lesson, getNotionSelector(notionIndex, contentPageIndex), (page) =>
        change((page as AuthoredPage | undefined) ?? createDefaultPageContent()),
      )
    : lesson;

/** A missing quiz is made. */
export const changeQuizz = (
  lesson: AuthoredLesson,
  place: QuizzPlace,
  change: Change<AuthoredQuizz>,
): AuthoredLesson =>
  lesson.chapters?.[place.notionIndex]
    ? changeAt(lesson, getQuizzPath(place), (quizz) =>
        change(ensureQuizzExists(quizz as AuthoredQuizz | undefined)),
      )
    : lesson;

/** A missing question is made, and the quiz around it. */
export const changeQuestion = (
  lesson: AuthoredLesson,
  place: QuestionPlace,
  change: (question: AuthoredQuestion, quizz: AuthoredQuizz) => AuthoredQuestion,
): AuthoredLesson =>
  changeQuizz(lesson, place, (quizz) =>
    changeAt(quizz, ['questions', place.questionIndex], (question) =>
      change(ensureQuestionExist(question as AuthoredQuestion | undefined, quizz), quizz),
    ),
  );
