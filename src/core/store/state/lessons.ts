import type { Map, OrderedMap } from 'immutable';
import type { Id } from '@/core/model/records/common';
import type { Chapter, Lesson } from '@/core/model/records/lessons';
import type { Skill } from '@/core/model/records/organisation';
import type { Person } from '@/core/model/records/people';
import type { DraftQuestion } from '@/core/model/records/questions';
import type { Tip } from '@/core/model/records/tips';
import type { Category, Track } from '@/core/model/records/tracks';
import type { Cursor, LoadingStatus, WholeCursor } from './common';

export interface Author extends Person {
  readonly nbLessons?: number;
  readonly nbTips?: number;
}

export interface AuthorsState {
  readonly authors: Map<Id, Author>;
  readonly status: LoadingStatus;
}

export interface TracksState extends Cursor {
  readonly tracks: Map<Id, Track>;
  readonly status: LoadingStatus;
  readonly hasFetchTracks: boolean;
}

export interface TracksPlaylistState extends Cursor {
  readonly tracks: Map<Id, Track>;
  readonly status: LoadingStatus;
  readonly hasFetch: boolean;
}

export interface SkillsState extends Cursor {
  readonly status: LoadingStatus;
  readonly skills: OrderedMap<Id, Skill>;
}

/** A category as stored: the slice works out its children. */
export interface StoredCategory extends Category {
  readonly _childIds?: readonly Id[];
}

export interface CategoriesState extends Cursor {
  readonly status: LoadingStatus;
  readonly categories: Map<Id, StoredCategory>;
  readonly hasFetchCategories: boolean;
}

export interface LessonsCatalogState extends WholeCursor {
  readonly lessons: Map<Id, Lesson>;
  readonly loading: boolean;
  readonly hasFetchLessons: boolean;
}

export interface LessonsExternalState {
  readonly lessons: Map<Id, Lesson>;
  readonly status: LoadingStatus;
}

export interface LessonsPrivateState extends Cursor {
  /** Without their chapters: those are in `lessonsChapters`. */
  readonly lessonsPrivate: Map<Id, Lesson>;
  /** Tracks all of whose lessons were in the answers so far. Absent in what earlier versions kept. */
  readonly wholeTrackIds?: readonly Id[];
  /** Lessons that the learner had, and may no longer open. */
  readonly withdrawnIds?: readonly Id[];
  readonly latestAccessibleLessonIds: readonly Id[];
  readonly loading: boolean;
  readonly hasFetchLessons: boolean;
  /** The service has answered for the whole list since this start: a failure is no answer, nor is what the device kept. */
  readonly isUpToDate: boolean;
}

export type StoredChapter = Chapter & {
  /** Place in the lesson, from 1. */
  readonly index?: number;
};

/** From a whole refresh a map by chapter id; from the fetch of one lesson the service's own list. */
export type ChaptersOfLesson = Map<Id, StoredChapter> | readonly StoredChapter[];

export interface LessonsChaptersState {
  readonly chapters: Map<Id, ChaptersOfLesson>;
  readonly displayedLessons: Map<Id, Id>;
  /** Somebody is in the middle of it. */
  readonly openLessonId?: Id;
  readonly status: LoadingStatus;
}

export interface RelatedContent {
  readonly lessons: readonly { readonly _id: Id }[];
}

export interface LessonRecommandationsState {
  readonly relatedContent: Map<Id, RelatedContent>;
  readonly status: Map<Id, 'loading' | 'loaded'>;
}

export interface LessonSuggestion {
  readonly clientId: string;
  readonly question: DraftQuestion;
  readonly _lessonId?: Id;
  readonly _ownerMemberId?: Id;
}

/** What the user has written so far. */
export interface LessonSuggestionDraft {
  readonly question: DraftQuestion;
  readonly lessonId?: Id;
}

export interface LessonsSuggestionState {
  readonly draft: LessonSuggestionDraft | null;
  readonly lessonsSuggestion: Map<string, LessonSuggestion>;
  readonly lessonsSuggestionTemp: Map<string, LessonSuggestion>;
  readonly status: LoadingStatus;
}

export type SearchResult<T> = T & { readonly isSemanticSearch: true };

export interface SemanticSearchState {
  readonly tips: Map<string, SearchResult<Tip>>;
  readonly productSheets: Map<string, SearchResult<Tip>>;
  readonly lessons: Map<Id, SearchResult<Lesson>>;
  readonly tracks: Map<Id, SearchResult<Track>>;
  /** Which text each of them was found for. */
  readonly texts: Partial<Record<'tips' | 'productSheets' | 'lessons' | 'tracks', string>>;
}

export interface ImageDescription {
  readonly urls: readonly string[];
  readonly description?: unknown;
}

export interface ImagesDescriptionsState {
  readonly images: readonly ImageDescription[];
}
