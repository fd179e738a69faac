/*
 * Turns what a learner does in a lesson into store actions that carry the whole changed record.
 * The helpers copy the record they are given, change one list in it and hand it to
 * updateActiveLesson, which picks the action for a battle or a lesson. Pass the latest record: two
 * changes built from the same old one don't add up, as the second payload lacks the first.
 * Functions that may have nothing to do are thunks, or return an empty action.
 */
import { isLessonSucceeded } from '@/core/model/progress/scoring';
import type { Id } from '@/core/model/records/common';
import type { Lesson } from '@/core/model/records/lessons';
import type { Answer, AnswerResult, LessonActive, TodoTaskTracking } from '@/core/model/records/progress';
import type { Quizz, QuizzQuestion } from '@/core/model/records/questions';
import {
  CREATE_ACTIVE_LESSON,
  FINISH_ACTIVE_LESSON,
  FINISH_BATTLE_ACTIVE_LESSON,
  UPDATE_ACTIVE_LESSON,
  UPDATE_BATTLE_ACTIVE_LESSON,
} from '@/core/store/actions/generalActionTypes';
import type { ActionOf, AppAction, Thunk } from '@/core/store/types';

// Every change of a learner's record ends in one of the first three actions, stamped with the time of the change.

const isBattleRecord = ({ type }: LessonActive): boolean => type === 'battle';

/** A battle makes its own records: they never enter the list of lessons. */
export const createActiveLesson =
  (record: LessonActive): Thunk =>
  (dispatch) => {
    if (!isBattleRecord(record))
      dispatch({ type: CREATE_ACTIVE_LESSON, payload: record, timestamp: Date.now() });
  };

export const updateActiveLesson = (
  record: LessonActive,
): ActionOf<typeof UPDATE_BATTLE_ACTIVE_LESSON | typeof UPDATE_ACTIVE_LESSON> => ({
  type: isBattleRecord(record) ? UPDATE_BATTLE_ACTIVE_LESSON : UPDATE_ACTIVE_LESSON,
  payload: record,
  timestamp: Date.now(),
});

/**
 * Success is judged here, from the record and its lesson, so the record must already hold its last
 * answers.
 */
export const finishActiveLesson = (
  activeLesson: LessonActive,
  lesson: Lesson,
): ActionOf<typeof FINISH_BATTLE_ACTIVE_LESSON | typeof FINISH_ACTIVE_LESSON> => ({
  type: isBattleRecord(activeLesson) ? FINISH_BATTLE_ACTIVE_LESSON : FINISH_ACTIVE_LESSON,
  payload: activeLesson,
  lessonActiveSuccess: isLessonSucceeded(activeLesson, lesson),
  timestamp: Date.now(),
});

/** Puts an item in the place of the one it matches, or at the end. */
const replaceOrAppend = <Item>(
  items: readonly Item[] | undefined = [],
  item: Item,
  isSame: (other: Item) => boolean,
): readonly Item[] =>
  items.some(isSame) ? items.map((other) => (isSame(other) ? item : other)) : [...items, item];

/**
 * Starting the same quiz again replaces its entry: the clock restarts and an earlier end time is
 * gone.
 */
export const startQuizzEvaluation = (lessonActive: LessonActive, quizzId: Id): AppAction =>
  updateActiveLesson({
    ...lessonActive,
    evaluations: replaceOrAppend(
      lessonActive.evaluations,
      { _quizzId: quizzId, startTimeStamp: Date.now() },
      ({ _quizzId }) => _quizzId === quizzId,
    ),
  });

/** A test that ran over its time ended when the time did. */
export const finishQuizzEvaluation =
  (lessonActive: LessonActive, { _id, maxDelay }: Quizz): Thunk =>
  (dispatch) => {
    const started = lessonActive.evaluations?.find(({ _quizzId }) => _quizzId === _id);
    // Without a start there is nothing to end, and no action is dispatched.
    if (!started) return;
    const now = Date.now();
    // The limit is in seconds, the stamps in milliseconds. With a limit of 60 and a start at
    // 1000000, finishing at 1090000 stores 1060000, while finishing at 1030000 stores that. A
    // limit of 0 or none leaves the present time.
    const endTimeStamp = maxDelay ? Math.min(now, started.startTimeStamp + maxDelay * 1000) : now;
    dispatch(
      updateActiveLesson({
        ...lessonActive,
        evaluations: replaceOrAppend(
          lessonActive.evaluations,
          { ...started, endTimeStamp },
          ({ _quizzId }) => _quizzId === _id,
        ),
      }),
    );
  };

/**
 * Names of the record's fields, not the lists themselves, so that the same name serves to read a
 * list and to write it back.
 */
interface AnswerLists {
  readonly answers: 'answers' | 'entryQuizzAnswers';
  readonly archived: 'archivedAnswers' | 'archivedEntryQuizzAnswers';
}

/** Where the answers of a quiz lie: the entry quiz has lists of its own. */
const listsOf = (quizzName: string): AnswerLists =>
  quizzName === 'entryQuizz'
    ? { answers: 'entryQuizzAnswers', archived: 'archivedEntryQuizzAnswers' }
    : { answers: 'answers', archived: 'archivedAnswers' };

/** The answer to store: a question that was opened before keeps the time of that. */
export const buildQuizzNewAnswer = (
  lessonActive: LessonActive,
  question: QuizzQuestion,
  answerResults: readonly AnswerResult[],
  quizzName: string,
): Answer => {
  const known = lessonActive[listsOf(quizzName).answers]?.find(
    ({ _questionId }) => _questionId === question._id,
  );
  // The order matters: the known answer overrides the fresh start time, then the new results
  // override the old ones. A question opened at 5000 and answered at 9000 keeps 5000. The results
  // are copied, so the record doesn't share these objects with the caller.
  return {
    startTimeStamp: Date.now(),
    ...known,
    _questionId: question._id,
    results: answerResults.map((result) => ({ ...result })),
  };
};

export const addQuizzAnswer = (
  lessonActive: LessonActive,
  newAnswer: Answer,
  quizzName: string,
): AppAction => {
  const { answers } = listsOf(quizzName);
  // A question has one current answer per list: answering again replaces it in place and keeps the
  // order.
  return updateActiveLesson({
    ...lessonActive,
    [answers]: replaceOrAppend(
      lessonActive[answers],
      newAnswer,
      ({ _questionId }) => _questionId === newAnswer._questionId,
    ),
  });
};

export const addQuizzArchivedAnswer = (
  lessonActive: LessonActive,
  newAnswer: Answer,
  quizzName: string,
): AppAction => {
  const { archived } = listsOf(quizzName);
  // Appends without looking for a match, so a question can be archived several times. The current
  // answer stays; archiveAnswer is the one that removes it.
  return updateActiveLesson({ ...lessonActive, [archived]: [...(lessonActive[archived] ?? []), newAnswer] });
};

/** Sets an answer aside, so that its question can be asked again. */
export const archiveAnswer = (
  lessonActive: LessonActive,
  newAnswer: Answer,
  quizzType: string,
): AppAction => {
  const { archived } = listsOf(quizzType);
  const isOther = ({ _questionId }: Answer): boolean => _questionId !== newAnswer._questionId;
  // The quiz decides which archive grows, but the question leaves both current lists. A list that
  // the record doesn't have stays undefined.
  return updateActiveLesson({
    ...lessonActive,
    [archived]: [...(lessonActive[archived] ?? []), newAnswer],
    answers: lessonActive.answers?.filter(isOther),
    entryQuizzAnswers: lessonActive.entryQuizzAnswers?.filter(isOther),
  });
};

export const updateTodoListTasksTracking = (
  chapterId: Id | undefined,
  contentPageId: Id | undefined,
  tasksTracking: readonly TodoTaskTracking[] | undefined,
  lessonActive: LessonActive | undefined,
): AppAction => {
  // Callers can dispatch the result without checking first. An empty list of tasks does pass, and
  // is stored.
  if (!chapterId || !contentPageId || !tasksTracking || !lessonActive) return { type: 'EMPTY_ACTION' };
  // An entry matches on chapter and page together, so the same page id in another chapter has its
  // own tracking.
  return updateActiveLesson({
    ...lessonActive,
    todoListTrackings: replaceOrAppend(
      lessonActive.todoListTrackings,
      { _chapterId: chapterId, _contentPageId: contentPageId, tasksTracking },
      ({ _chapterId, _contentPageId }) => _chapterId === chapterId && _contentPageId === contentPageId,
    ),
  });
};
