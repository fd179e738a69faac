/*
 * Works out where a led session stands, what is on screen and which way the presenter may go. A
 * lesson is flattened into one ordered list of questions and content pages, and the ids in
 * `statusData` are matched against that list to find the current step. The button rules combine
 * this position with the screen named by `presenterScreen`. The last part reads answer counts and
 * rankings from `resultData`, which does not depend on the position.
 */
import { memo } from '@/helpers/memo';
import { isDayOld, isPastDate } from '@/i18n/dateHelpers';
import { buildAnswerResult, isAnswerValid } from '../answers/questionAnswers';
import { toNumber } from '../answers/textAnswers';
import { getContentPages } from '../chapter/rules';
import { getChapterEndQuizzQuestions, getChapterEntryQuizzQuestions } from '../chapter/steps';
import { getLessonChapters } from '../lesson/getters';
import type { ContentOrQuestion } from '../lesson/progression';
import type { DecoratedLesson } from '../lesson/types';
import type { Id } from '../records/common';
import type { Chapter } from '../records/lessons';
import type { AnswerResult } from '../records/progress';
import type { QuizzQuestion } from '../records/questions';
import type { LessonSession } from '../records/tracks';

// A presenter leads everybody through one lesson: `statusData` says where they are.

type MaybeSession = LessonSession | null | undefined;
type MaybeLesson = DecoratedLesson | null | undefined;
type ResultData = NonNullable<LessonSession['resultData']>;
export type LiveRanking = NonNullable<ResultData['rankings']>[number];
export type SessionAnswerStats = NonNullable<ResultData['answerStats']>[number];
export type LiveItem = ContentOrQuestion;

/**
 * The predicates further down spell these values out as literals, so a changed value has to be
 * changed there too.
 */
export const LIVE_STATUS = {
  WAIT: 'wait',
  QUESTION: 'question',
  CONTENT_PAGE: 'content-page',
  RESULT: 'result',
  RANKING: 'ranking',
  PAUSE: 'pause',
  FINISHED: 'finished',
  SIGNATURE: 'signature',
  SIGNATURE_VALIDATION: 'signature-validation',
} as const;

// The steps

export const getAllChapterContentsAndQuestionsForLive = memo(
  (chapter: Chapter, isAllPlayed: boolean): readonly LiveItem[] => {
    const chapterId = chapter._id;
    const listQuestions = (questions: readonly QuizzQuestion[]): readonly LiveItem[] =>
      questions.map((question) => ({ chapterId, questionId: question._id, question }));
    // This order is the order of play, and the first and last step are derived from it. A chapter
    // with 2 entry questions, 3 pages and 1 end question gives 6 steps when everything is played,
    // and 3 otherwise.
    return [
      ...listQuestions(getChapterEntryQuizzQuestions(chapter)),
      ...(isAllPlayed ? getContentPages(chapter) : []).map((contentPage) => ({
        chapterId,
        contentPageId: contentPage._id,
        contentPage,
      })),
      ...listQuestions(getChapterEndQuizzQuestions(chapter)),
    ];
  },
);

export const getAllLessonContentsAndQuestionsForLive = memo(
  (lesson: MaybeLesson, isAllPlayed: boolean): readonly LiveItem[] =>
    getLessonChapters(lesson).flatMap((chapter) =>
      getAllChapterContentsAndQuestionsForLive(chapter, isAllPlayed),
    ),
);

/**
 * The position must be looked up in the list that is really played, so the session's own option
 * decides whether content pages count. Without a session they do not.
 */
const listItems = (session: MaybeSession, lesson: MaybeLesson): readonly LiveItem[] =>
  getAllLessonContentsAndQuestionsForLive(lesson, Boolean(session?.liveOptions?.playAllContents));

const isCurrent = (session: MaybeSession, item: LiveItem | undefined): boolean => {
  const { _currentQuestionId, _currentContentPageId } = session?.statusData ?? {};
  // Each id is checked for presence before it is compared. Otherwise a content page, which has no
  // `questionId`, would match a status that has no current question, since both are undefined.
  return Boolean(
    item &&
      ((_currentQuestionId && item.questionId === _currentQuestionId) ||
        (_currentContentPageId && item.contentPageId === _currentContentPageId)),
  );
};

/**
 * Gives -1 when no chapter is set or nothing matches. Unlike the first and last checks below, it
 * also requires the step to belong to the current chapter.
 */
export const getContentDataIndex = ({
  session,
  lesson,
}: {
  readonly session: MaybeSession;
  readonly lesson: MaybeLesson;
}): number => {
  const chapterId = session?.statusData?._currentChapterId;
  return chapterId
    ? listItems(session, lesson).findIndex((item) => item.chapterId === chapterId && isCurrent(session, item))
    : -1;
};

/**
 * A lesson without steps has neither a first nor a last one, because `isCurrent` refuses an
 * undefined item. In a lesson with a single step, that step is both.
 */
export const isLiveFirstContent = (session: MaybeSession, lesson: MaybeLesson): boolean =>
  isCurrent(session, listItems(session, lesson)[0]);
export const isLiveLastContent = (session: MaybeSession, lesson: MaybeLesson): boolean =>
  isCurrent(session, listItems(session, lesson).at(-1));

// The screen

type Screen = string | undefined;

export const getPresenterScreenStatus = (session: MaybeSession): Screen =>
  session?.statusData?.presenterScreen;

/**
 * Builds a predicate for a set of screens. A session without a status has an undefined screen,
 * which is in none of the sets used here.
 */
const isOn =
  (...screens: readonly Screen[]) =>
  (session: MaybeSession): boolean =>
    screens.includes(getPresenterScreenStatus(session));

/**
 * A session whose presenter has not begun has no `statusData` at all; it counts as waiting too.
 */
export const isWaiting = (session: MaybeSession): boolean => !session?.statusData || isOn('wait')(session);
export const isQuestionScreen = isOn('question');
export const isResultScreen = isOn('result');
export const isRankingScreen = isOn('ranking');
export const isContentScreen = isOn('content-page');
export const isFinishedScreen = isOn('finished');
export const isSignatureUserScreen = isOn('signature');
export const isSignaturePresenterScreen = isOn('signature-validation');
/**
 * The screens that belong to one question or page. Waiting, pausing, signing and the end are left
 * out, even if the status still holds the id of the last step.
 */
const isPlaying = isOn('question', 'result', 'ranking', 'content-page');

/**
 * Reads a flag of its own, independent of the screen called "pause".
 */
export const isPaused = (session: MaybeSession) => session?.statusData?.paused;
export const getSessionProgress = (session: MaybeSession): number => session?.statusData?.progress ?? 0;
export const isLastUpdateDayOld = (session: MaybeSession): boolean =>
  isDayOld(session?.statusData?.updateTime);

/** A live session without an end whose presenter never came. */
const isMissed = (session: MaybeSession): boolean =>
  Boolean(session?.hasLive && session.startDate && !session.endDate && !session.statusData?.updateTime);

/** Left a day ago without an end. What a presenter tried out before the day of the session ends nothing. */
const isAbandoned = (session: MaybeSession): boolean =>
  (isLastUpdateDayOld(session) || isMissed(session)) && (!session?.startDate || isDayOld(session.startDate));

/**
 * Any one of three things is enough: the finished screen, both dates in the past, or a session
 * left behind. With a last update 48 hours ago and no end date, a start 50 hours ago means
 * finished, while a start tomorrow or an hour ago does not.
 */
export const isSessionFinished = (session: MaybeSession): boolean =>
  isFinishedScreen(session) ||
  (isPastDate(session?.startDate) && isPastDate(session?.endDate)) ||
  isAbandoned(session);

/**
 * The check on `_id` keeps content without an id from matching a status without a current one. A
 * question still counts as on screen while its result or ranking is shown.
 */
export const isContentOnScreen = (
  session: MaybeSession,
  content: { readonly _id?: Id } | undefined,
): boolean => {
  const { _currentQuestionId, _currentContentPageId } = session?.statusData ?? {};
  return (
    isPlaying(session) &&
    Boolean(content?._id) &&
    (content?._id === _currentQuestionId || content?._id === _currentContentPageId)
  );
};

// The presenter's buttons

export interface LiveLesson {
  readonly liveSession: MaybeSession;
  readonly lesson: MaybeLesson;
}

/**
 * For a session without signatures this is the last stop: the next button goes off here and
 * `isLiveFinalScreen` becomes true.
 */
const isOnLastRanking = ({ liveSession, lesson }: LiveLesson): boolean =>
  isRankingScreen(liveSession) && isLiveLastContent(liveSession, lesson);

/** All was asked, and its result shown. */
export const isBehindLastQuestion = ({ liveSession, lesson }: LiveLesson): boolean =>
  isOn('result', 'ranking', 'signature', 'signature-validation')(liveSession) &&
  isLiveLastContent(liveSession, lesson);

/**
 * An entry counts only if it holds a signature image; being listed is not enough.
 */
const hasPresenterSigned = (session: MaybeSession): boolean =>
  Boolean(session?.presentersSignatures?.some(({ signatureBase64 }) => signatureBase64));

/**
 * What both buttons need before anything else: a session, a lesson, and a presenter who is past
 * the waiting screen but not yet at the end.
 */
const mayMove = ({ liveSession, lesson }: LiveLesson): boolean =>
  Boolean(liveSession && lesson) && !isWaiting(liveSession) && !isFinishedScreen(liveSession);

export const isNextButtonActive = (live: LiveLesson): boolean => {
  if (!mayMove(live)) return false;
  // A signed session goes on after the last ranking, so only the presenter's signature screen
  // holds it back, until one presenter has signed. An unsigned one stops at the last ranking.
  return live.liveSession?.isSignedSession
    ? !isSignaturePresenterScreen(live.liveSession) || hasPresenterSigned(live.liveSession)
    : !isOnLastRanking(live);
};

export const isPrevButtonActive = (live: LiveLesson): boolean => {
  const { liveSession, lesson } = live;
  // Only the question or page itself is the start. From the result of the first question one can
  // still go back to the question.
  const isAtStart =
    (isQuestionScreen(liveSession) || isContentScreen(liveSession)) &&
    isLiveFirstContent(liveSession, lesson);
  if (!mayMove(live) || isAtStart) return false;
  // A signed session can be taken back from the last ranking; an unsigned one cannot, as that is
  // already its final screen.
  return Boolean(liveSession?.isSignedSession) || !isOnLastRanking(live);
};

export const isLiveFinalScreen = (live: LiveLesson): boolean =>
  Boolean(live.liveSession && live.lesson) &&
  (isFinishedScreen(live.liveSession) || (!live.liveSession?.isSignedSession && isOnLastRanking(live)));

// Answers

export const getStatsForQuestion = (
  stats: readonly SessionAnswerStats[] | undefined,
  questionId: Id | undefined,
): SessionAnswerStats | null | undefined =>
  stats ? stats.find(({ _questionId }) => _questionId === questionId) : null;

/**
 * Null stands for no session, no question id or no statistics at all; undefined means that there
 * are statistics, but none for this question.
 */
export const getAnswerStatsForQuestion = (session: MaybeSession, questionId: Id | undefined) =>
  session && questionId ? getStatsForQuestion(session.resultData?.answerStats, questionId) : null;

type MaybeStats = SessionAnswerStats | null | undefined;

/**
 * Stays undefined without statistics, whereas the counts below turn into 0.
 */
export const getTotalNumberOfAnswers = (stats: MaybeStats) => stats?.nbParticipants;
/**
 * The comparison is strict, so the number 1 does not find an answer stored as the text "1".
 */
export const getNbAnswerForValue = (stats: MaybeStats, value: string | number): number =>
  stats?.values?.find(({ val }) => val === value)?.nb ?? 0;
export const getNbCorrectAnswers = (stats: MaybeStats): number => stats?.nbCorrectAnswers ?? 0;
export const getNbIncorrectAnswers = (stats: MaybeStats): number => stats?.nbIncorrectAnswers ?? 0;

/**
 * Without participants the share is 0, which avoids a division by zero. Shares are rounded one by
 * one and need not add up to 100: three answers by one participant each, out of three, give 33, 33
 * and 33.
 */
const getShare = (stats: MaybeStats, count: number): number =>
  stats?.nbParticipants ? Math.round((100 * count) / stats.nbParticipants) : 0;

export const getPercentageCorrectAnswers = (stats: MaybeStats): number =>
  getShare(stats, getNbCorrectAnswers(stats));
export const getPercentageIncorrectAnswers = (stats: MaybeStats): number =>
  getShare(stats, getNbIncorrectAnswers(stats));
export const getPercentagePerAnswer = (stats: MaybeStats, value: string | number): number =>
  getShare(stats, getNbAnswerForValue(stats, value));

// Rankings

const TOP = 3;

export const getLiveSessionRankings = memo((session: MaybeSession, maximum?: number) => {
  const all = session?.resultData?.rankings ?? [];
  // No maximum, zero or a negative one keeps the whole list. The cut comes before the split, so a
  // maximum of 5 leaves 3 on top and at most 2 remaining.
  const rankings = maximum && maximum > 0 ? all.slice(0, maximum) : all;
  return { rankings, rankingsTop: rankings.slice(0, TOP), rankingsRemaining: rankings.slice(TOP) };
});

type RankingWithAnswer = LiveRanking & { readonly results: readonly AnswerResult[] };

/** Free numbers: the nearest first, those who gave none last. Other questions: those who were right first. */
export const getQuestionRankings = memo(
  (
    rankings: readonly LiveRanking[] | undefined,
    stats: MaybeStats,
    question: QuizzQuestion | undefined,
  ): readonly RankingWithAnswer[] => {
    // Statistics are stored by value with the users who gave it; this turns them round into the
    // values of each user. Somebody who picked several values gets several results, and somebody
    // who gave none gets an empty list.
    const withAnswers = (rankings ?? []).map((entry) => ({
      ...entry,
      results: (stats?.values ?? [])
        .filter(({ userIds }) => entry.userId && userIds?.includes(entry.userId))
        .map(({ val }) => buildAnswerResult({ question, value: val })),
    }));
    // With 50 expected, 47 is at distance 3 and 52 at distance 2, so 52 comes first. A missing
    // answer gets the largest number and sinks to the end. If the question has no expected value,
    // all are equal.
    const getDistance = ({ results }: RankingWithAnswer): number => {
      const value = toNumber(results[0]?.value);
      const expected = question?.freeNumber?.value;
      return value === undefined || expected === undefined ? Number.MAX_VALUE : Math.abs(value - expected);
    };
    // `isAnswerValid` takes an answer record, so a minimal one is built around the results.
    const getFault = ({ results }: RankingWithAnswer): number =>
      isAnswerValid(question, { _questionId: question?._id ?? '', startTimeStamp: 0, results }) ? 0 : 1;
    const score = question?.type === 'free-number' ? getDistance : getFault;
    // The score is worked out once per entry rather than at every comparison. The sort is stable,
    // so entries with the same score keep the order of the incoming ranking.
    return withAnswers
      .map((entry) => ({ entry, order: score(entry) }))
      .sort((one, other) => one.order - other.order)
      .map(({ entry }) => entry);
  },
);

/** Presenters do not compete. */
export const getLessonSessionUserRankingInfos = (
  session: MaybeSession,
  userId: Id | undefined,
): LiveRanking | undefined =>
  userId && session?.presenters?.includes(userId)
    ? undefined
    : session?.resultData?.rankings?.find((entry) => entry.userId === userId);
/**
 * 0 means no rank: the user is a presenter, is not in the rankings, or there are no results yet.
 */
export const getLessonSessionUserRank = (session: MaybeSession, userId: Id | undefined): number =>
  getLessonSessionUserRankingInfos(session, userId)?.rank ?? 0;
