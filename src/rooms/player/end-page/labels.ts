/*
 * Words the result of an attempt and works out the ranking that includes it. The label functions
 * branch on the lesson's validation type, so that chapters, points and percentages each get their
 * own text and count. For the ranking, withNewcomer first gives a missing learner an entry with
 * score 0, then getRankingWithAttempt turns the points into a gain, lets getLatestRankings add it,
 * and sorts and numbers the result. None of this changes the lists passed in.
 */
import {
  countValidatedChapters,
  getLessonChapters,
  getLessonChaptersToValidate,
  getLessonCompletionScore,
  getLessonPoints,
  getValidationThresholdPercent,
  getValidationType,
} from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { RANKING_MODE } from '@/core/model/lesson/vocabularies';
import { getLessonCompletionPercentage, pointsWon } from '@/core/model/progress/scoring';
import type { Id } from '@/core/model/records/common';
import type { Lesson } from '@/core/model/records/lessons';
import type { Person, ScoreEntry } from '@/core/model/records/people';
import type { LessonActive } from '@/core/model/records/progress';
import { getUserName } from '@/core/model/user/profileFields';
import { memo } from '@/helpers/memo';
import { translate } from '@/i18n/translator';

type MaybeRecord = LessonActive | null | undefined;

const FINISH = 'global-user:lesson.finish';
const SELECTED = 'selected-notions-success';
const SCORE = 'score-success-with-threshold';

/** What a learner who made it has reached. */
export const getValidationResultLabel = (record: MaybeRecord, lesson: DecoratedLesson): string => {
  switch (getValidationType(lesson)) {
    case SELECTED:
      return translate(`${FINISH}.success.selectedNotionSuccess`, {
        count: countValidatedChapters(lesson, record),
      });
    case SCORE:
      return translate(`${FINISH}.success.scoreSuccessWithThreshold`, {
        // Points for speed come on top of the maximum.
        count: getLessonCompletionPercentage(lesson, record),
      });
    default:
      return translate(`${FINISH}.success.notionSuccessWithThreshold`, {
        count: getLessonCompletionPercentage(lesson, record),
      });
  }
};

const CLOSE = 0.8;

/** Four fifths of what was needed. */
export const isNearlyValidated = (record: MaybeRecord, lesson: DecoratedLesson): boolean => {
  // Both numbers must share a unit: chapters against chapters for selected notions, percent
  // against percent for the other types, score validation included.
  const [reached, needed] =
    getValidationType(lesson) === SELECTED
      ? [countValidatedChapters(lesson, record), getLessonChaptersToValidate(lesson).length]
      : [getLessonCompletionPercentage(lesson, record), getValidationThresholdPercent(lesson)];
  // With nothing needed there is nothing to be close to, and the check also avoids dividing by
  // zero. With 60 percent needed, 48 is close (48 / 60 = 0.8) and 47 is not.
  return needed > 0 && reached / needed >= CLOSE;
};

/** What it would have taken. */
export const getNotValidatedResultLabel = (record: MaybeRecord, lesson: DecoratedLesson): string => {
  // Selected notions and the default case give the goal here, not the learner's result;
  // getScoreLabel supplies the result for the same validation type.
  switch (getValidationType(lesson)) {
    case SELECTED:
      return translate(`${FINISH}.failed.selectedNotionSuccess`, {
        count: getLessonChaptersToValidate(lesson).length,
        totalChapters: getLessonChapters(lesson).length,
      });
    case SCORE:
      return translate(`${FINISH}.failed.scoreSuccessWithThreshold`, {
        count: getLessonCompletionScore(lesson, record),
        totalScore: getLessonPoints(lesson, record),
      });
    default:
      return translate(`${FINISH}.failed.notionSuccessWithThreshold`, {
        count: getValidationThresholdPercent(lesson),
      });
  }
};

/** What a learner who did not make it has reached. */
export const getScoreLabel = (record: MaybeRecord, lesson: DecoratedLesson): string => {
  switch (getValidationType(lesson)) {
    case SELECTED:
      return translate(`${FINISH}.scoreSelectedNotionsFailure`, {
        count: countValidatedChapters(lesson, record),
      });
    case SCORE:
      // Uses the same pointsWon as the end page, so the text and the points shown there match.
      return translate(`${FINISH}.scorePointsFailure`, { count: pointsWon(lesson, record) });
    default:
      return translate(`${FINISH}.scoreNotionsWithThresholdFailure`, {
        count: getLessonCompletionPercentage(lesson, record),
      });
  }
};

/** The ranking as it will be once this attempt has reached the service: everybody keeps their place until then. */
export const getLatestRankings = memo(
  (
    rankings: readonly ScoreEntry[] | undefined,
    userId: Id | undefined,
    points: number,
  ): readonly ScoreEntry[] | undefined =>
    rankings?.map((entry) => (entry._userId === userId ? { ...entry, score: entry.score + points } : entry)),
);

/** Whoever played for the first time has no place yet: the service ranks them once it knows this attempt. */
export const withNewcomer = memo(
  (rankings: readonly ScoreEntry[] | undefined, user: Partial<Person>): readonly ScoreEntry[] | undefined =>
    !user._id || !rankings?.length || rankings.some(({ _userId }) => _userId === user._id)
      ? rankings
      : [
          ...rankings,
          {
            _userId: user._id,
            userName: getUserName(user),
            userImg: user.userImg,
            points: user.points,
            score: 0,
          },
        ],
);

/** A ranking by one attempt's score is not a sum, and whoever has more points stands higher. */
export const getRankingWithAttempt = memo(
  (
    rankings: readonly ScoreEntry[] | undefined,
    userId: Id | undefined,
    points: number,
    rankingMode: Lesson['rankingMode'],
  ): readonly ScoreEntry[] | undefined => {
    // A learner without an entry gains nothing, and the list is merely sorted and numbered.
    // Whoever should appear for the first time has to go through withNewcomer beforehand.
    const own = rankings?.find(({ _userId }) => _userId === userId);
    // These are differences to add to the old score, not new scores, because getLatestRankings
    // adds. From a score of 10, a best score of 30 gives +20 and a last score of 5 gives -5. For
    // the first score, 0 counts as not having played yet.
    const gains: Readonly<Record<string, (score: number) => number>> = {
      [RANKING_MODE.LESSON_BEST_SCORE]: (score) => Math.max(0, points - score),
      [RANKING_MODE.LESSON_LAST_SCORE]: (score) => points - score,
      [RANKING_MODE.LESSON_FIRST_SCORE]: (score) => (score ? 0 : points),
    };
    // A mode without an entry in the table, such as the combined score, adds the points in full.
    // It has to be ?? and not ||, since a gain of 0 is a real answer: with || a weaker attempt
    // would be added on top of the best score.
    const gain = own ? (gains[rankingMode ?? '']?.(own.score) ?? points) : 0;
    const latest = getLatestRankings(rankings, userId, gain);
    // Sorting works in place, so it gets a copy. The place is the position of the first entry with
    // the same score: 25, 20, 20, 10 become places 1, 2, 2 and 4.
    const sorted = latest && [...latest].sort((one, other) => other.score - one.score);
    // Equal scores share their place.
    return sorted?.map((entry) => ({
      ...entry,
      rank: sorted.findIndex(({ score }) => score === entry.score) + 1,
    }));
  },
);
