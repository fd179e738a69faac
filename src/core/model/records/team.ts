/*
 * Holds the figures on learning progress from several sides: totals for a group, reports that list
 * the learners of one lesson or track, and reports that list the lessons or tracks of one learner.
 * The lesson and track rows of a group share the same learner counts, and both group reports share
 * one learner type. Nearly all figures are optional, so an absent one should be kept apart from a
 * 0.
 */
import type { Id, Images, Iso, Ms, Txt } from './common';
import type { Lesson } from './lessons';
import type { Person } from './people';
import type { Track } from './tracks';

// What managers read of their groups.

export interface GroupStats {
  readonly _groupId: Id;
  /**
   * May be missing as a whole, so a group can be known before or without its figures.
   */
  readonly groupStats?: {
    readonly started?: number;
    readonly completed?: number;
    /** per cent */
    readonly validatedRate?: number;
  };
}

/** How many learners of a group came how far. */
interface LearnerCounts {
  /**
   * Check this before using it as a divisor: 6 completed out of 8 started is 75 per cent, but 0
   * out of 0 gives NaN.
   */
  readonly nbStarted?: number;
  readonly nbCompleted?: number;
  readonly nbSucceeded?: number;
}

/**
 * `Pick` takes over the types and the optional marks from `Lesson`, so a field that is renamed or
 * removed there stops this line from compiling.
 */
export interface GroupLesson extends Pick<Lesson, '_id' | 'title' | 'images' | 'chapters'>, LearnerCounts {}

export interface GroupTrack extends Pick<Track, '_id' | 'title' | 'icons'>, LearnerCounts {
  readonly nbLessons?: number;
}

export interface LearnerStatus extends Person {
  readonly isStarted?: boolean;
  readonly isCompleted?: boolean;
  readonly isSucceeded?: boolean;
  readonly timeSpent?: Ms;
  /** of a track */
  readonly totalTimeSpent?: Ms;
  readonly nbLessonCompleted?: number;
}

export interface GroupLessonReport {
  readonly lesson?: Lesson;
  readonly userStatusData?: readonly LearnerStatus[];
}

export interface GroupTrackReport {
  /**
   * The track's `totalDuration` is in seconds, but the learners' times in `userStats` are typed
   * `Ms`. Multiply by 1000 before comparing them: 600 seconds is 600000.
   */
  readonly track?: Track & {
    readonly nbLessons?: number;
    /** seconds */
    readonly totalDuration?: number;
    readonly nbUsers?: number;
    readonly totalPoints?: number;
  };
  readonly lessons?: readonly Lesson[];
  readonly userStats?: readonly LearnerStatus[];
}

/** How far one learner came with a lesson. */
export interface LearnerLesson {
  readonly _id: Id;
  readonly title?: Txt;
  readonly summary?: Txt;
  readonly images?: Images;
  /**
   * These three flags carry the prefix "is" in `LearnerStatus`, so a component made for one type
   * needs a mapping to show the other.
   */
  readonly started?: boolean;
  readonly completed?: boolean;
  readonly succeeded?: boolean;
}

export interface LearnerTrack {
  readonly _trackId: Id;
  readonly trackTitle?: Txt;
  readonly nbCompletedLessons?: number;
  readonly nbValidatedLessons?: number;
  readonly lessonStats?: readonly LearnerLesson[];
}

export interface LearnerStats {
  /** Whose they are: noted when they come. */
  readonly _userId?: Id;
  readonly globalStats?: {
    readonly nbDistinctLessonCompleted?: number;
    readonly nbDistinctLessonSucceeded?: number;
  };
  readonly stats?: readonly LearnerTrack[];
}

/** A learner's attempts at one lesson. */
export interface LearnerLessonStats {
  readonly lessonStats?: {
    readonly nbTries?: number;
    readonly nbCompletedTries?: number;
    readonly nbSucceededTries?: number;
    readonly nbUnSucceededTries?: number;
    readonly totalTimeSpent?: Ms;
    readonly totalScore?: number;
    readonly bestScore?: number;
  };
  readonly battleStats?: {
    readonly nbAchievedBattle?: number;
    readonly nbBattleWon?: number;
    readonly nbBattleLost?: number;
  };
  readonly certificates?: readonly { readonly _id?: Id; readonly name?: Txt }[];
}

export interface LearnerCertificate {
  readonly _id: Id;
  readonly name?: Txt;
  readonly images?: Images;
  readonly creationDate?: Iso;
  /**
   * Optional, so code that compares dates has to handle a certificate without one.
   */
  readonly expire?: Iso;
}

/**
 * Nothing in the types stops a lesson from being in both lists, so merge them by `_id` if each
 * lesson should appear once.
 */
export interface DistributedContentReport {
  readonly individuallyDistributedContent?: readonly LearnerLesson[];
  readonly groupDistributedContent?: readonly LearnerLesson[];
}
