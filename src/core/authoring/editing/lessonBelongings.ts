/*
 * Edits the links from a lesson to categories, authors, tracks, barcodes and related lessons, and
 * derives some lists from its chapters. Most exports are thunks that store a changed copy through
 * updateLocalLesson. setNewRankOnLesson, updateMediaTags and updateSources only return a lesson,
 * so their caller must store it. The edits start from the lesson they are given, except
 * tentativelyRemoveDraft, which reads it from the state by id.
 */
import type { Id } from '@/core/model/records/common';
import type { Thunk } from '@/core/store/types';
import { getLessonById } from '../lessons/editorLists';
import type { AuthoredLesson, TrackOrganization } from '../records';
import { editOperation, updateLocalLesson } from './lessonChanges';
import { replaceOrAdd } from './lists';

// What a lesson belongs to and goes with: categories, tracks, authors, codes, other lessons.

interface WithId {
  readonly _id: Id;
}

/**
 * Only the id is stored, and null when there is no category, so that the field is present either
 * way.
 */
export const updateLessonCategory = editOperation((lesson: AuthoredLesson, category?: WithId | null) => ({
  ...lesson,
  category: category?._id ?? null,
}));
export const updateLessonCategories = editOperation(
  (lesson: AuthoredLesson, categories: AuthoredLesson['categories'] | null) => ({
    ...lesson,
    categories: categories ?? [],
  }),
);
export const updateLessonAuthors = editOperation(
  (lesson: AuthoredLesson, authors: AuthoredLesson['authors'] | null) => ({
    ...lesson,
    authors: authors ?? [],
  }),
);
/**
 * Unlike the category, related lessons are stored as the objects given, not reduced to ids. Other
 * fields of relatedContent stay.
 */
export const updateLessonRecommandations = editOperation(
  (lesson: AuthoredLesson, lessons: readonly WithId[] | null | undefined) => ({
    ...lesson,
    relatedContent: { ...lesson.relatedContent, lessons: lessons ?? [] },
  }),
);

/** The codes of other kinds stay. */
export const updateLessonBarCodes =
  (lesson: AuthoredLesson, barcodes: NonNullable<AuthoredLesson['barcodes']>): Thunk =>
  (dispatch) => {
    // The given codes replace those of type 'barcode' as a whole, so an empty list removes them.
    // They come after the kept ones.
    const others = lesson.barcodes?.filter(({ barCodeType }) => barCodeType !== 'barcode') ?? [];
    dispatch(updateLocalLesson({ ...lesson, barcodes: [...others, ...barcodes] }));
  };

// Tracks

export const updateLessonTracks = editOperation(
  ({
    lesson,
    accessingTrackIds,
    trackOrganisation,
  }: {
    readonly lesson: AuthoredLesson;
    readonly accessingTrackIds: readonly Id[];
    readonly trackOrganisation: readonly TrackOrganization[];
  }) => ({ ...lesson, _accessingTrackIds: accessingTrackIds, _trackOrganization: trackOrganisation }),
);

/**
 * Holds one entry per track: an entry with the same _trackId is replaced entirely, not merged. A
 * caller that wants to keep the old rank must copy it into the new entry.
 */
const organise = (lesson: AuthoredLesson, entry: TrackOrganization): readonly TrackOrganization[] =>
  replaceOrAdd(lesson._trackOrganization, entry, ({ _trackId }) => _trackId === entry._trackId);

export const updateLessonSubTrack =
  (lesson: AuthoredLesson, track: WithId, subTrack?: WithId | null): Thunk =>
  (dispatch) => {
    const trackIds = lesson._accessingTrackIds ?? [];
    // The present entry is spread first below, so its rank survives while the sub-track is
    // overwritten. Without a subTrack, _subTrackId becomes undefined and the lesson stays in the
    // track itself.
    const present = lesson._trackOrganization?.find(({ _trackId }) => _trackId === track._id);
    dispatch(
      updateLocalLesson({
        ...lesson,
        _accessingTrackIds: trackIds.includes(track._id) ? trackIds : [...trackIds, track._id],
        _trackOrganization: organise(lesson, { ...present, _trackId: track._id, _subTrackId: subTrack?._id }),
      }),
    );
  };

/** The lesson at a place in a track or, without one, among all lessons. */
export const setNewRankOnLesson = (
  lesson: AuthoredLesson,
  track: WithId | null | undefined,
  _subTrackId: Id | null | undefined,
  rank: number,
): AuthoredLesson =>
  track
    ? { ...lesson, _trackOrganization: organise(lesson, { _trackId: track._id, _subTrackId, rank }) }
    : { ...lesson, rank };

// What follows from the chapters

const listDistinct = (values: readonly (string | null | undefined)[]): readonly string[] => [
  ...new Set(values.filter((value): value is string => Boolean(value))),
];

/**
 * Rebuilds the tags from the chapters alone, so a tag that no chapter has any more disappears.
 * Without chapters the same lesson object comes back.
 */
export const updateMediaTags = (lesson: AuthoredLesson): AuthoredLesson =>
  lesson.chapters ? { ...lesson, mediaTags: listDistinct(lesson.chapters.map(({ type }) => type)) } : lesson;

/**
 * Unlike the tags, sources add up: those the lesson already has are kept behind those of its
 * chapters. Chapters with a and b on a lesson with b and c give a, b, c.
 */
export const updateSources = (lesson: AuthoredLesson): AuthoredLesson =>
  lesson.chapters
    ? {
        ...lesson,
        source: listDistinct([...lesson.chapters.map(({ source }) => source), ...(lesson.source ?? [])]),
      }
    : lesson;

/** A draft with a title is a lesson to be kept. */
export const tentativelyRemoveDraft =
  (lessonId: Id): Thunk =>
  (dispatch, getState) => {
    const lesson = getLessonById(getState(), lessonId);
    if (!lesson) return;
    // Both conditions are needed: an untitled draft stays a draft, and a lesson with another
    // status keeps it. In those cases the lesson is still dispatched, unchanged.
    const isReady = lesson.status === 'draft' && lesson.title;
    dispatch(updateLocalLesson(isReady ? { ...lesson, status: 'saved' } : lesson));
  };
