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

/** Stores lessons without their chapters, and the chapters by themselves: lists need only the first. */
export const storeLessonShells = (dispatch: AppDispatch): LessonAnswers =>
  tap(({ body }) => {
    const lessons = body.results ?? [];
    if (!lessons.length) return;
    const shells = Map(lessons.map((lesson) => [lesson._id, { ...lesson, chapters: [] }] as const));
    const chapters = Object.fromEntries(lessons.map((lesson) => [lesson._id, numberChapters(lesson)]));

    dispatch({ type: SAVE_LESSON_SHELL, lessons: shells });
    dispatch({ type: SAVE_CHAPTERS, chapters });
    dispatch({ type: PERSIST_CHAPTERS, chapters });
    dispatch({ type: FETCH_ALL_PRIVATE_LESSONS_COMPLETED });
  });

/** Notes how far all lessons have been read, once they are stored. Those of a single track say nothing of the rest. */
export const saveLessonCursor = (dispatch: AppDispatch, askedSince: Iso | null): LessonAnswers =>
  tap(({ body, locale }) => {
    const since = (body.results ?? []).reduce<Iso | null>(
      (date, { lastUpdate }) => latestDate(date, lastUpdate),
      null,
    );
    dispatch({ type: SAVE_LESSON_MAX_LAST_UPDATE, since, locale, originalData: { since: askedSince } });
  });
