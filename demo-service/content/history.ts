/*
 * Fills a fresh set of records with a past for one learner. Attempts at lessons are played back by
 * play(), which writes the answers a learner would have given and then has the scoring rules judge
 * them, so results follow the same rules as real ones. fillHistory is the entry point: it appends
 * progress and sets the kept collections, most of which come from the recall functions of
 * neighbouring modules. Dates are counted back from now, so the history has the same age whenever
 * it is made. A second call on the same records would append the progress again, while the kept
 * collections would just be replaced.
 */
import type { Fields, Progress, Records } from '../data';
import { evaluate, getPoints } from '../rules/scoring';
import { recallBattles } from './battles';
import { recallBegunLessons } from './begunLessons';
import { recallDiscussions } from './discussionHistory';
import { recallFeed, recallPins } from './feedHistory';
import { getRightResults, getWrongResults } from './givenAnswers';
import { id } from './ids';
import { recallMilestones } from './milestones';
import { recallNotifications } from './notificationHistory';
import { recallSessionProgress, recallSessions } from './sessions';
import { recallMoods, recallTips } from './tips';
import { type PlacedLesson, placedLessons } from './tracks';

const DAY = 86_400_000;
const MINUTE = 60_000;
const ALEX = id('person', 1);

type Outcome = 'success' | 'failure' | 'half';

/**
 * One past attempt in short form; play() turns it into a full progress record.
 */
interface Run {
  readonly lesson: number;
  readonly outcome: Outcome;
  readonly daysAgo: number;
  readonly attempt?: number;
  /** An attempt that the learner has begun again since. */
  readonly isArchived?: boolean;
}

/**
 * Identifiers are built from attempt and lesson: the second attempt at lesson 1 gets 90_002_001,
 * the first 90_001_001. They stay distinct as long as ranks are below 1000.
 */
const play = (lesson: PlacedLesson, { outcome, daysAgo, attempt = 1, isArchived }: Run): Progress => {
  const start = Date.now() - daysAgo * DAY;
  // Steps are 20 seconds apart. Content is dated at steps 0 to 2 and the answers of the closing
  // quiz start at step 2, so they follow the reading.
  const at = (step: number): number => start + step * 20_000;
  const questions = lesson.chapters.flatMap(({ quizz }) => quizz?.questions ?? []);
  // A half-done run stops after the first question. A failed run answers them all, but only the
  // first one rightly.
  const answered = outcome === 'half' ? questions.slice(0, 1) : questions;
  const isFinished = outcome !== 'half';
  const isSuccess = outcome === 'success';
  const record = {
    _id: id('other', 90_000_000 + attempt * 1000 + lesson.rank),
    clientId: `history-${lesson.rank}-${attempt}`,
    _userId: ALEX,
    _lessonId: lesson._id,
    lessonVersion: 1,
    // As the app does: a first attempt carries no number.
    attemptNumber: attempt > 1 ? attempt : undefined,
    entryQuizzAnswers: lesson.chapters.flatMap(({ entryQuizz }) =>
      (entryQuizz?.questions ?? []).map((question, index) => ({
        _questionId: question._id,
        startTimeStamp: at(index),
        endTimeStamp: at(index + 1),
        results: getRightResults(question),
      })),
    ),
    answers: answered.map((question, index) => ({
      _questionId: question._id,
      startTimeStamp: at(index + 2),
      endTimeStamp: at(index + 3),
      results: outcome === 'failure' && index > 0 ? getWrongResults(question) : getRightResults(question),
    })),
    viewedContent: lesson.chapters
      .filter(({ hasContent }) => hasContent)
      .map(({ _id }) => ({ _chapterId: _id, viewed: true, startTimeStamp: at(0), endTimeStamp: at(1) })),
    viewedContentPages: lesson.chapters.flatMap(({ contentPages }) =>
      contentPages.map(({ _id }) => ({
        _contentPageId: _id,
        viewed: true,
        startTimeStamp: at(1),
        endTimeStamp: at(2),
      })),
    ),
    achieved: isFinished ? 100 : 0,
    stats: { progressInPercent: isFinished ? 100 : 50, success: isSuccess, isPerfectScore: isSuccess },
    nbLessonSuccess: isSuccess ? 1 : 0,
    timeSpent: 3 * MINUTE,
    startDate: new Date(start).toISOString(),
    lastDate: new Date(start + 200_000).toISOString(),
    isHistory: true,
    ...(isArchived && { isArchived }),
  };
  // The order matters: evaluate() judges the raw answers, and what it returns replaces fields of
  // the same name in the record. getPoints() then needs that judged record, not the raw one.
  const evaluated = { ...record, ...evaluate(lesson, record) };
  return { ...evaluated, countedPoints: getPoints(evaluated) };
};

/**
 * A repeated lesson needs one row for each attempt with its own number, and the earlier one
 * archived: lesson 1 failed 41 days ago and succeeded a day later.
 */
const RUNS: readonly Run[] = [
  { lesson: 1, outcome: 'failure', daysAgo: 41, isArchived: true },
  { lesson: 1, outcome: 'success', daysAgo: 40, attempt: 2 },
  { lesson: 2, outcome: 'failure', daysAgo: 12 },
  { lesson: 3, outcome: 'half', daysAgo: 2 },
  { lesson: 4, outcome: 'success', daysAgo: 30 },
  { lesson: 8, outcome: 'success', daysAgo: 21 },
  { lesson: 18, outcome: 'success', daysAgo: 55 },
  { lesson: 21, outcome: 'success', daysAgo: 58 },
];

const DAYS_OF_LEARNING = 60;

/** Between 5 and 40 minutes on every working day. */
const recallLearningTimes = (): Record<string, Fields & { _id: string }> => {
  // Keyed by the record's own identifier, which runs from 91_000_001 and so stays clear of the
  // attempts above.
  const activities: Record<string, Fields & { _id: string }> = {};
  for (let daysAgo = 1; daysAgo <= DAYS_OF_LEARNING; daysAgo += 1) {
    const day = new Date(Date.now() - daysAgo * DAY);
    // The hour is fixed in UTC, and the weekday below is read in UTC too, so the server's time
    // zone does not change which days are left out.
    day.setUTCHours(9, 0, 0, 0);
    // Sunday is 0 and Saturday is 6, the two weekday numbers that 6 divides without remainder.
    if (day.getUTCDay() % 6 === 0) continue;
    const _id = id('other', 91_000_000 + daysAgo);
    // Spreads the times without chance, so they are the same on each start. The remainder lies
    // between 0 and 35: one day ago gives 17 and so 22 minutes, three days ago 51 % 36 = 15 and so
    // 20 minutes.
    const duration = (5 + ((daysAgo * 17) % 36)) * MINUTE;
    activities[_id] = { _id, _userId: ALEX, type: 'learn', startDate: day.toISOString(), duration };
  }
  return activities;
};

/** Two months of Alex's learning. */
export const fillHistory = (records: Records): void => {
  for (const run of RUNS) {
    // Runs name a lesson by its rank. One that has not been placed in the tracks is passed over
    // without an error.
    const lesson = placedLessons.find(({ rank }) => rank === run.lesson);
    if (lesson) records.progress.push(play(lesson, run));
  }
  records.progress.push(...recallBegunLessons());
  records.progress.push(...recallSessionProgress());
  records.kept.session = recallSessions();
  records.kept.activity = recallLearningTimes();
  records.kept.tip = recallTips();
  records.kept.mood = recallMoods();
  records.kept['feed-item'] = recallFeed();
  records.kept.pin = recallPins();
  records.kept.discussion = recallDiscussions();
  records.kept.battle = recallBattles();
  records.kept.milestone = recallMilestones();
  records.kept.notification = recallNotifications();
  records.kept.favourite = Object.fromEntries(
    [4, 31].map((number) => {
      // Learner and lesson together form the key, which is also the record's _id, so a lesson can
      // be a favourite only once for each learner.
      const key = `${ALEX}/${id('lesson', number)}`;
      const addedAt = new Date(Date.now() - DAY).toISOString();
      return [
        key,
        { _id: key, _userId: ALEX, _lessonId: id('lesson', number), isKept: true, changedAt: addedAt },
      ];
    }),
  );
};
