/*
 * Moves a revision session through its life, from fetching questions and starting to answering,
 * finishing and resetting. It works on two parts of the state: `revision` is the session being
 * played, `revisions` holds the question pool and the session records. Both sides share one start
 * time, by which activeRevision finds the record again, so the record has to be created before the
 * session starts. Points are given when a record is ended, either by finishing normally or later
 * by endLostRevisions.
 */
import { lastValueFrom, type Observable } from 'rxjs';
import { navigate, replace } from '@/common/navigation/navigationService';
import { MEMORIZE_STACK_ROUTES } from '@/common/navigation/routes';
import { fetchRevisionQuestions } from '@/core/learner-api/revision/requests';
import type { Ms } from '@/core/model/records/common';
import type { Lesson } from '@/core/model/records/lessons';
import type { AnswerResult } from '@/core/model/records/progress';
import type { RevisionQuestion } from '@/core/model/records/questions';
import {
  ANSWER_CONSOLIDATION_QUIZZ,
  CREATE_REVISION_SESSION,
  FETCH_REVISION_QUESTIONS,
  FINISH_REVISION_SESSION,
  RESET_REVISION_SESSION,
  SET_CONSOLIDATION_QUESTION_INDEX,
  START_CONSOLIDATION_SESSION,
  UPDATE_CONSOLIDATION_SESSION_DURATION,
  UPDATE_REVISION_SESSION,
} from '@/core/store/actions/generalActionTypes';
import { FSARefreshCreator } from '@/core/store/request/refreshThrottles';
import { STORED_SECOND } from '@/core/store/slices/revision';
import type { Revision, RevisionAnswer } from '@/core/store/state/activity';
import type { AppAction, Thunk } from '@/core/store/types';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { createClientId } from '@/platform/identifiers/identifiers';
import {
  activeRevision,
  availableQuizzes,
  getRevisionAnswer,
  isRightAnswer,
  type RevisionFilters,
} from './revisionSelectors';

const refreshEvery3Minutes = FSARefreshCreator({ timeInSeconds: 180 });

/**
 * The fetch is passed as a function, so it runs only when the throttle calls it. backToMemorize
 * dispatches the fetch directly and isn't held back by the three minutes.
 */
export const refreshRevisionQuestions = (): Thunk<Observable<unknown>> => (dispatch) =>
  dispatch(
    refreshEvery3Minutes({
      func: () => dispatch(fetchRevisionQuestions()),
      actionType: FETCH_REVISION_QUESTIONS,
    }),
  );

// The record that the service gets

export const createRevision = (): Thunk<Revision> => (dispatch, getState) => {
  const revision: Revision = {
    cid: createClientId(),
    startTimeStamp: Date.now(),
    answers: [],
    _ownerUserId: getState().userProfile._id,
  };
  dispatch({ type: CREATE_REVISION_SESSION, revision });
  // Handed back because startRevisionSession must reuse this exact start time.
  return revision;
};

export const updateRevision = (revision: Revision): AppAction => ({
  type: UPDATE_REVISION_SESSION,
  revision,
});

/**
 * Appends to the record without looking for duplicates. answerRevisionQuizz, its caller, has
 * already turned away a second answer to the same question.
 */
const addAnswerToRevisionSession =
  (lesson: Lesson, question: RevisionQuestion, { _questionId, results }: RevisionAnswer): Thunk =>
  (dispatch, getState) => {
    const revision = activeRevision(getState());
    // Without a matching record there is nothing to extend. The caller still keeps the answer in
    // the session itself.
    if (!revision) return;
    const answer = {
      _questionId,
      results,
      _chapterId: question.chapter?._id,
      _lessonId: lesson._id,
      timestamp: Date.now(),
    };
    dispatch(updateRevision({ ...revision, answers: [...revision.answers, answer] }));
  };

/**
 * Shared by the normal finish and by the late one, which differ in the end time they pass. The
 * points travel beside the record, not in it.
 */
const endRevision = (revision: Revision, endTimeStamp: Ms, pointsWon: number): AppAction => ({
  type: FINISH_REVISION_SESSION,
  revision: { ...revision, endTimeStamp },
  pointsWon,
});

/** Ends the session and gives its points. One that has ended already gives nothing again. */
export const finishRevision =
  (pointsWon: number): Thunk =>
  (dispatch, getState) => {
    const revision = activeRevision(getState());
    // The end time is what blocks a second payment, so the reducer has to store it on the record.
    if (revision && !revision.endTimeStamp) dispatch(endRevision(revision, Date.now(), pointsWon));
  };

// The session on the device

const shuffle = <Item>(items: readonly Item[]): readonly Item[] => {
  // A copy, because the swaps below would otherwise reorder the caller's list.
  const shuffled = [...items];
  for (let left = shuffled.length; left > 1; left -= 1) {
    // Fisher-Yates: with 3 items left, the draw is 0, 1 or 2 and that item moves to index 2, which
    // is then settled. The last place may draw itself, so an item can also stay where it is.
    const drawn = Math.floor(Math.random() * left);
    [shuffled[left - 1], shuffled[drawn]] = [shuffled[drawn] as Item, shuffled[left - 1] as Item];
  }
  return shuffled;
};

/**
 * Takes seconds, but the store counts in its own unit: STORED_SECOND is the factor between them.
 */
export const updateRevisionSessionDuration = (seconds: number): AppAction => ({
  type: UPDATE_CONSOLIDATION_SESSION_DURATION,
  duration: seconds * STORED_SECOND,
});

export const startRevisionSession =
  (filters?: RevisionFilters): Thunk =>
  (dispatch, getState) => {
    // The questions are copied into the session along with their order, so a later refresh of the
    // pool changes neither. If no question matches the filters, the session still starts, with an
    // empty list.
    const { questions } = availableQuizzes(getState(), filters);
    const questionIds = shuffle([...questions.keys()]);
    // The record comes first: its start time becomes the session's and is the only link between
    // the two.
    const { startTimeStamp } = dispatch(createRevision());
    dispatch({ type: START_CONSOLIDATION_SESSION, startTime: startTimeStamp, questionIds, questions });
  };

/** Keeps the answer to a question, once. */
export const answerRevisionQuizz =
  ({
    question,
    answerResults,
    lesson,
  }: {
    readonly question: RevisionQuestion;
    readonly answerResults: readonly AnswerResult[];
    /** Only an answer to a lesson that the learner still sees is sent. */
    readonly lesson?: Lesson;
  }): Thunk =>
  (dispatch, getState) => {
    // Checked before anything is written, so a repeated answer reaches neither the record nor the
    // session.
    if (getRevisionAnswer(getState().revision.answers, question)) return;
    // Only answers marked as validated enter the score.
    const answer: RevisionAnswer = { _questionId: question._id, results: answerResults, validated: true };
    if (lesson) dispatch(addAnswerToRevisionSession(lesson, question, answer));
    dispatch({ type: ANSWER_CONSOLIDATION_QUIZZ, questionId: question._id, answer });
  };

/** Says whether there was a next one. */
export const nextRevisionQuestion =
  (numberOfQuestions?: number): Thunk<boolean> =>
  (dispatch, getState) => {
    const { currentQuestionIndex } = getState().revision;
    // The index counts from 0. With 5 questions, index 3 may still go on to 4, while 4 is greater
    // than 3 and stops. Without a number, or with 0, there is no upper limit.
    if (numberOfQuestions && currentQuestionIndex > numberOfQuestions - 2) return false;
    dispatch({ type: SET_CONSOLIDATION_QUESTION_INDEX, index: currentQuestionIndex + 1 });
    return true;
  };

/**
 * The app ended so early in a session that the device has its answers, but not its questions: it can't be played on. What was
 * answered counts. Of a session that the learner gave up the device still knows the start.
 */
export const endLostRevisions = (): Thunk => (dispatch, getState) => {
  const { revision, revisions } = getState();
  // The session under way, else the previous one, else 0, which lets through any record with a
  // positive start time.
  const lastKnownStart = revision.startTime ?? revision.lastStartTime ?? 0;
  // Dispatching inside the loop is fine: the immutable map read above doesn't change while new
  // states are made.
  for (const lost of revisions.revisions.values()) {
    const { answers, startTimeStamp, endTimeStamp } = lost;
    const lastAnswer = answers.at(-1);
    // Skips records that are ended, that have no answers, or that started no later than the known
    // start. With a known start of 2, records from 1 and 2 are left alone and one from 3 is ended.
    if (endTimeStamp || !lastAnswer || startTimeStamp <= lastKnownStart) continue;
    const isRight = ({ _questionId, results }: (typeof answers)[number]): boolean => {
      // An answer whose question has left the pool can't be checked and earns no point.
      const question = revisions.questions.get(_questionId);
      return Boolean(question && isRightAnswer(question, results));
    };
    // The last answer's time stands in for the unknown end, since the present time would count the
    // hours the app was closed. Each right answer gives one point, so two right out of three give
    // 2.
    dispatch(endRevision(lost, lastAnswer.timestamp, answers.filter(isRight).length));
  }
};

export const resetRevisionSession = (): AppAction => ({ type: RESET_REVISION_SESSION });

// The way through the screens

export const startMemorisation = (): Thunk => () => navigate(MEMORIZE_STACK_ROUTES.Follow);
export const goToMemorizeStart = (): Thunk => () => replace(MEMORIZE_STACK_ROUTES.Start);
export const goToMemorizeFinish = (): Thunk => () => replace(MEMORIZE_STACK_ROUTES.Finish);

/** Back to the start with fresh questions. Without a line the learner stays, and hears why. */
export const backToMemorize = (): Thunk<Promise<void>> => async (dispatch) => {
  try {
    // The default value lets a stream that completes without emitting resolve. Otherwise
    // lastValueFrom would reject, and the learner would see an error after a successful fetch.
    await lastValueFrom(dispatch(fetchRevisionQuestions()), { defaultValue: undefined });
  } catch {
    defaultErrorToast();
    return;
  }
  // Reached only after a successful fetch, so a failure leaves both the screen and the session as
  // they were.
  navigate(MEMORIZE_STACK_ROUTES.Start);
  dispatch(resetRevisionSession());
};
