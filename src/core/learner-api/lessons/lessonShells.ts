import { Map } from 'immutable';
import { type MonoTypeOperatorFunction, tap } from 'rxjs';
import type { Results } from '@/core/learner-api/answers';
import type { Id } from '@/core/model/records/common';
import type { Lesson } from '@/core/model/records/lessons';
import {
  FETCH_ALL_PRIVATE_LESSONS_COMPLETED,
  PERSIST_CHAPTERS,
  SAVE_CHAPTERS,
  SAVE_LESSON_MAX_LAST_UPDATE,
  SAVE_LESSON_SHELL,
} from '@/core/store/actions/generalActionTypes';
import { latestDate } from '@/core/store/slices/sinceCursor';
import type { StoredChapter } from '@/core/store/state/lessons';
import type { AppDispatch } from '@/core/store/types';
import type { HttpResponse } from '@/platform/network/types';

type ChaptersById = Readonly<Record<Id, StoredChapter>>;

const numberChapters = ({ chapters = [] }: Lesson): ChaptersById =>
  Object.fromEntries(chapters.map((chapter, position) => [chapter._id, { ...chapter, index: position + 1 }]));

/** Stores lessons without their chapters, and the chapters by themselves: lists need only the first. */
export const storeLessonShells = (
  dispatch: AppDispatch,
): MonoTypeOperatorFunction<HttpResponse<Results<Lesson>>> =>
  tap(({ body }) => {
    const lessons = body.results ?? [];
    if (!lessons.length) return;
    const shells = Map(lessons.map((lesson) => [lesson._id, { ...lesson, chapters: [] }] as const));
    const chapters = Object.fromEntries(lessons.map((lesson) => [lesson._id, numberChapters(lesson)]));
    const since = lessons.reduce<string | null>(
      (cursor, { lastUpdate }) => latestDate(cursor, lastUpdate),
      null,
    );

    dispatch({ type: SAVE_LESSON_SHELL, lessons: shells });
    if (since) dispatch({ type: SAVE_LESSON_MAX_LAST_UPDATE, since });
    dispatch({ type: SAVE_CHAPTERS, chapters });
    dispatch({ type: PERSIST_CHAPTERS, chapters });
    dispatch({ type: FETCH_ALL_PRIVATE_LESSONS_COMPLETED });
  });
