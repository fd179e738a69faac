/*
 * Works out which tracks a user gets to see, how they are found, and when one counts as succeeded.
 * `getEnabledTracks` is the base for the campaign and the search: it drops disabled and catalogue
 * tracks and sorts the rest, and later filters keep that order. A search puts what was found by
 * meaning first and merges in the matches by title. Success stands apart from the state:
 * `isTrackSucceeded` narrows the given lessons to the track, counts the succeeded ones and judges
 * that count by the track's validation type.
 */
import { Map, OrderedMap } from 'immutable';
import { createSelector } from 'reselect';
import { getImageUrlWithType } from '@/core/model/images';
import type { AppState } from '@/core/store/state/AppState';
import type { StoredCategory } from '@/core/store/state/lessons';
import { getListToSet } from '@/helpers/collectionHelpers';
import { memo } from '@/helpers/memo';
import { cleanText } from '@/i18n/searchHelpers';
import { type Collection, filterItems, listOf } from '../collections';
import { isFoundByMeaningOf } from '../foundByMeaning';
import { filterFromTrack } from '../lesson/groupings';
import type { DecoratedLesson } from '../lesson/types';
import { isFinished } from '../progress/achievement';
import { isLessonSucceeded } from '../progress/scoring';
import type { Id, Images } from '../records/common';
import type { Track } from '../records/tracks';

export type TracksById = Map<Id, Track>;
type SubTracks = NonNullable<Track['subTracks']>;
type SubTrack = SubTracks[number];
type MaybeTrack = Track | null | undefined;

export const TRACK_VALIDATION_TYPE = {
  ALL_LESSONS_SUCCESS: 'all-lessons',
  ALL_LESSONS_SUCCESS_WITH_THRESHOLD: 'all-lessons-with-threshold',
  SELECTED_LESSONS_SUCCESS: 'selected-lessons',
  SELECTED_LESSONS_SUCCESS_WITH_THRESHOLD: 'selected-lessons-with-threshold',
} as const;

/**
 * One shared empty map, so that a state without tracks yields the same reference each time and
 * selectors don't recompute for it.
 */
const NO_TRACKS: TracksById = Map();
const NO_SUB_TRACKS: SubTracks = [];

// Sub-tracks

export const subTracks = (track: MaybeTrack): SubTracks => track?.subTracks ?? NO_SUB_TRACKS;
/**
 * A missing rank counts as 0, so ranks 0 and 0 mean no order, while 0 and 1 do.
 */
export const subtracksHaveOrder = (list: SubTracks | undefined): boolean =>
  Boolean(list?.some(({ rank = 0 }) => rank > 0));
export const getSubTrack = (subTrackId: Id | undefined, track: MaybeTrack): SubTrack | undefined =>
  subTracks(track).find(({ _id }) => _id === subTrackId);
export const getParentTrackForSubTrackId = memo(
  (tracks: Collection<Track> | undefined, subTrackId: Id): Track | undefined =>
    listOf(tracks).find((track) => getSubTrack(subTrackId, track)),
);

// Tracks of the user

const getStoredTracks = (state: AppState): TracksById => state.tracks.tracks ?? NO_TRACKS;

export const selectTrack = (state: AppState, trackId: Id | undefined): Track | undefined =>
  trackId ? getStoredTracks(state).get(trackId) : undefined;

/**
 * A missing collection stays undefined and doesn't turn into an empty one, so callers can still
 * tell the two apart.
 */
export const getNotDisabledTracks = memo(
  (tracks: Collection<Track> | undefined): Collection<Track> | undefined =>
    tracks && filterItems(tracks, ({ disabled }: Track) => disabled !== true),
);

/**
 * Rank decides first, then title, then age. A track without a rank counts as 0 and so comes before
 * rank 1.
 */
const compareTracks = (one: Track, other: Track): number => {
  const byRank = (one.rank ?? 0) - (other.rank ?? 0);
  if (byRank) return byRank;
  if (one.title && other.title) return one.title.localeCompare(other.title);
  // Just one of the two has a title here: it goes first. An empty title counts as none.
  if (one.title || other.title) return one.title ? -1 : 1;
  // The operands are swapped to put the newest first: '2024-05-01' comes before '2023-05-01', and
  // a track without a date comes last.
  return (other.creationDate ?? '').localeCompare(one.creationDate ?? '', 'en');
};

/** In the order of the lists; tracks of the catalogue only when asked for. */
export const enabledTracks = memo(
  (tracks: TracksById, isCatalogIncluded?: boolean): TracksById =>
    OrderedMap(tracks)
      .filter(
        ({ disabled, trackType }) => disabled !== true && (isCatalogIncluded || trackType !== 'catalog'),
      )
      .sort(compareTracks),
);

/**
 * Leaves out the second argument, so tracks of the catalogue are missing here and in all that
 * builds on this selector.
 */
export const getEnabledTracks = (state: AppState): TracksById => enabledTracks(getStoredTracks(state));
export const getCampaign: (state: AppState) => TracksById = createSelector([getEnabledTracks], (tracks) =>
  tracks.filter(({ campaignConfig }) => campaignConfig),
);

export const getTracksFromCategory = memo(
  <Items extends Collection<Track>>(
    tracks: Items | undefined,
    category: StoredCategory | null | undefined,
    areChildrenIncluded?: boolean,
  ): Items | undefined => {
    // No category means no restriction: the collection comes back as it was.
    if (!category || !tracks) return tracks;
    // The fallback to an empty list is needed because spreading `false` or undefined into an array
    // throws. Category a with children b and c gives [b, c, a]; without the flag just [a]. Deeper
    // levels count only if `_childIds` lists them.
    const wanted = [...((areChildrenIncluded && category._childIds) || []), category._id];
    return filterItems(tracks, ({ categories }: Track) =>
      Boolean(categories?.some((id) => wanted.includes(id))),
    );
  },
) as <Items extends Collection<Track> | undefined>(
  tracks: Items,
  category: StoredCategory | null | undefined,
  areChildrenIncluded?: boolean,
) => Items;

// Pictures

type ImageType = NonNullable<Images[number]['type']>;

export const getTrackImage = (track: MaybeTrack, type: ImageType): string | undefined =>
  getImageUrlWithType(track?.icons, type, 'site');

export const getTrackImageData = ({
  track,
  iconType = 'mobile',
  onlyUrl = false,
}: {
  readonly track: MaybeTrack;
  readonly iconType?: ImageType;
  readonly onlyUrl?: boolean;
}): Partial<Images[number]> | string => {
  // Takes the exact type only; there is no fallback to a picture of another type.
  const image = track?.icons?.find(({ type }) => type === iconType);
  // A missing picture gives an empty string or an empty object, so callers can read the result
  // without a check.
  return onlyUrl ? (image?.url ?? '') : (image ?? {});
};

// Search

export const matchSearchValue = (track: Track, searchText: string): boolean =>
  cleanText(track.title).toLowerCase().includes(searchText);

export const filterTracksFromSearch = memo(
  (tracks: Collection<Track> | undefined, searchText: string | undefined): Collection<Track> => {
    if (!tracks || !searchText) return tracks ?? [];
    // Prepared once for the whole list. `matchSearchValue` cleans and lowers only the title, so
    // its text must arrive in this form or capitals would never match.
    const wanted = cleanText(searchText).toLowerCase();
    return filterItems(tracks, (track: Track) => matchSearchValue(track, wanted));
  },
) as <Items extends Collection<Track>>(tracks: Items, searchText: string | undefined) => Items;

/** What the service found by meaning, and what matches by its words. */
export const selectTracksFromSearch: (state: AppState, searchText?: string) => TracksById = createSelector(
  [
    (state: AppState, searchText?: string) =>
      isFoundByMeaningOf(searchText, state, 'tracks') ? state.semanticSearch.tracks : undefined,
    getEnabledTracks,
    (_state: AppState, searchText?: string) => searchText,
  ],
  (semantic, enabled, searchText): TracksById =>
    OrderedMap<Id, Track>(semantic).merge(filterTracksFromSearch(enabled, searchText)),
);

// Success

const DEFAULT_THRESHOLD = 0.5;

export const getTrackValidationType = (track: MaybeTrack) => track?.validationParams?.type ?? 'all-lessons';
/**
 * A threshold of 0 falls back to 0.5 just as a missing one does.
 */
export const getTrackValidationThreshold = (track: MaybeTrack): number =>
  track?.validationParams?.threshold || DEFAULT_THRESHOLD;
/**
 * Rounding hides floating point remainders: 0.29 * 100 gives 28.999999999999996 and is shown as
 * 29.
 */
export const getTrackValidationThresholdPercent = (track: MaybeTrack): number =>
  Math.round(getTrackValidationThreshold(track) * 100);
/**
 * As a set, an id listed twice counts once when the size is compared with the number of successes.
 */
export const getLessonIdsForTrackValidation = (track: MaybeTrack): ReadonlySet<Id> =>
  getListToSet(track?.validationParams?._capsuleIds);
/**
 * The prefix covers both selected types, with and without a threshold.
 */
export const isSelectedLessonsSuccessValidationType = (track: MaybeTrack): boolean =>
  getTrackValidationType(track).startsWith('selected-lessons');

/**
 * One earlier success is enough, so a lesson that is being taken again stays counted. Otherwise
 * the current attempt must be both finished and succeeded.
 */
const filterSucceeded = memo((lessons: readonly DecoratedLesson[]): readonly DecoratedLesson[] =>
  lessons.filter(
    ({ lessonActive, ...lesson }) =>
      lessonActive?.nbLessonSuccess || (isFinished(lessonActive) && isLessonSucceeded(lessonActive, lesson)),
  ),
);

/** A track without lessons for the user has nothing left to do. */
export const isTrackSucceeded = (
  track: MaybeTrack,
  lessons: Collection<DecoratedLesson> | undefined,
): boolean => {
  if (!track) return false;
  const ofTrack = filterFromTrack(lessons, track._id);
  // Also keeps the division by `ofTrack.length` below from becoming 0 / 0.
  if (!ofTrack.length) return true;
  const succeeded = filterSucceeded(ofTrack);
  const selected = getLessonIdsForTrackValidation(track);
  // Looks only among lessons of this track that the user has. A selected id outside them still
  // counts in `selected.size`, so it keeps 'selected-lessons' from being reached.
  const nbSelectedSucceeded = succeeded.filter(({ _id }) => selected.has(_id)).length;
  const threshold = getTrackValidationThreshold(track);
  switch (getTrackValidationType(track)) {
    case 'all-lessons-with-threshold':
      // Reaching the threshold exactly is enough: 1 of 2 passes 0.5.
      return succeeded.length / ofTrack.length >= threshold;
    case 'selected-lessons':
      return nbSelectedSucceeded === selected.size;
    case 'selected-lessons-with-threshold':
      // Nothing selected is no success here. With two selected and one done, 0.5 is reached.
      return selected.size > 0 && nbSelectedSucceeded / selected.size >= threshold;
    default:
      // Takes 'all-lessons', which also stands in for a missing type, and whatever type has no
      // case above.
      return succeeded.length === ofTrack.length;
  }
};
