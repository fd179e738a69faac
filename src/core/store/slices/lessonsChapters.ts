/*
 * Stores the chapters of each lesson as a list, and remembers which lesson is open and which ones
 * have been displayed. The open lesson matters to SAVE_CHAPTERS, which must not swap chapters in
 * use, so SAVE_OPEN_LESSON has to come before it to have an effect.
 */
import { Map } from 'immutable';
import { listOf } from '@/core/model/collections';
import type { Id } from '@/core/model/records/common';
import {
  FETCH_LESSON_CHAPTERS,
  SAVE_CHAPTERS,
  SAVE_INITIAL_LOADED_LESSONS_CHAPTERS,
  SAVE_LESSON_DISPLAYED,
  SAVE_OPEN_LESSON,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { LessonsChaptersState, StoredChapter } from '@/core/store/state/lessons';
import type { AppAction } from '@/core/store/types';
import { mergeSame } from '@/helpers/keepSame';

const initialState: LessonsChaptersState = { chapters: Map(), displayedLessons: Map(), status: null };

type ChaptersByLesson = Readonly<Record<Id, Readonly<Record<Id, StoredChapter>>>>;

/**
 * Turns the inner object of chapters into a list: { a: { x: c1, y: c2 } } becomes a → [c1, c2].
 * The chapter ids used as keys are dropped, and the order is that of Object.values.
 */
const listByLesson = (chapters: ChaptersByLesson): LessonsChaptersState['chapters'] =>
  Map(Object.entries(chapters).map(([lessonId, ofLesson]) => [lessonId, Object.values(ofLesson)] as const));

export const lessonsChapters = (state = initialState, action: AppAction): LessonsChaptersState => {
  switch (action.type) {
    case SAVE_CHAPTERS: {
      // A new version comes when the lesson is opened the next time: questions don't move under an answer.
      const { openLessonId = '' } = state;
      const received = listByLesson(action.chapters ?? {});
      // The open lesson is held back only if it already has chapters. With none stored, the
      // received ones are taken at once, as there is nothing to disturb.
      const isHeld = listOf(state.chapters.get(openLessonId)).length > 0;
      const chapters = mergeSame(state.chapters, isHeld ? received.delete(openLessonId) : received);
      return chapters === state.chapters ? state : { ...state, chapters };
    }
    case SAVE_OPEN_LESSON:
      return { ...state, openLessonId: action.lessonId };
    case resolve(FETCH_LESSON_CHAPTERS):
      // Unlike SAVE_CHAPTERS, this replaces the list even for the open lesson.
      return { ...state, chapters: state.chapters.set(action.payload._id, action.payload.chapters ?? []) };
    case SAVE_LESSON_DISPLAYED:
      // The map serves as a set, with the id as both key and value.
      return { ...state, displayedLessons: state.displayedLessons.set(action.lessonId, action.lessonId) };
    case SAVE_INITIAL_LOADED_LESSONS_CHAPTERS:
      return { ...state, displayedLessons: Map(action.displayedLessons as Readonly<Record<Id, Id>>) };
    default:
      return state;
  }
};
