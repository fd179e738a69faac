import { Map } from 'immutable';
import { type MonoTypeOperatorFunction, tap } from 'rxjs';
import type { Results } from '@/core/learner-api/answers';
import type { Id, Iso } from '@/core/model/records/common';
import type { Lesson } from '@/core/model/records/lessons';
import {
  FETCH_ALL_PRIVATE_LESSONS_COMPLETED,
  PERSIST_CHAPTERS,
  SAVE_CHAPTERS,
  SAVE_LESSON_MAX_LAST_UPDATE,
  SAVE_LESSON_SHELL,
} from '@/core/store/actions/generalActionTypes';
import type { ServiceAnswer } from '@/core/store/request/types';
import { latestDate } from '@/core/store/slices/sinceCursor';
import type { StoredChapter } from '@/core/store/state/lessons';
import type { AppDispatch } from '@/core/store/types';

type ChaptersById = Readonly<Record<Id, StoredChapter>>;

const numberChapters = ({ chapters = [] }: Lesson): ChaptersById =>
  Object.fromEntries(chapters.map((chapter, position) => [chapter._id, { ...chapter, index: position + 1 }]));

type LessonAnswers = MonoTypeOperatorFunction<ServiceAnswer<Results<Lesson>>>;

interface ListAnswer {
  /** The whole list was asked for, or what has changed in it since then. Absent for the lessons of a single track. */
  readonly askedSince?: Iso | null;
  /** Gives the tracks of which nothing is missing any more. */
  readonly findWholeTracks?: (lessons: readonly Lesson[]) => readonly Id[];
}

/**
 * Stores lessons without their chapters, and the chapters by themselves: lists need only the first. An answer to the question
 * for the list says how far all lessons are known, and the phone keeps that day with the chapters.
 */
export const storeLessonShells = (
  dispatch: AppDispatch,
  { askedSince, findWholeTracks }: ListAnswer = {},
): LessonAnswers =>
  tap(({ body, locale }) => {
    const lessons = body.results ?? [];
    if (lessons.length) {
      const shells = Map(lessons.map((lesson) => [lesson._id, { ...lesson, chapters: [] }] as const));
      dispatch({ type: SAVE_LESSON_SHELL, lessons: shells });
    }
    if (askedSince !== undefined) {
      const since = lessons.reduce<Iso | null>((date, { lastUpdate }) => latestDate(date, lastUpdate), null);
      dispatch({
        type: SAVE_LESSON_MAX_LAST_UPDATE,
        since,
        locale,
        trackIds: findWholeTracks?.(lessons),
        originalData: { since: askedSince },
      });
    }
    if (!lessons.length) return;
    const chapters = Object.fromEntries(lessons.map((lesson) => [lesson._id, numberChapters(lesson)]));
    dispatch({ type: SAVE_CHAPTERS, chapters });
    dispatch({ type: PERSIST_CHAPTERS, chapters, isListed: true, askedSince });
    dispatch({ type: FETCH_ALL_PRIVATE_LESSONS_COMPLETED });
  });
