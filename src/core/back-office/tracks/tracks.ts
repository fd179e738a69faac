/*
 * Selects and classifies an organisation's tracks and works out how a lesson's membership in them
 * changes. State selectors split the tracks by trackType; the other filters take the tracks as an
 * argument, so they also work on a list that is already narrowed down. Membership tests go mostly
 * through holds and isSameId. getTrackUpdatesForLesson compares a lesson with the chosen tracks
 * and returns the differences without applying them.
 */
import { Map } from 'immutable';
import { createSelector } from 'reselect';
import type { Id } from '@/core/model/records/common';
import type { Category } from '@/core/model/records/tracks';
import { memo } from '@/helpers/memo';
import type { BackOfficeState, ManagedLesson, ManagedTrack, TrackPlace } from '../backOfficeState';
import { getChildOfCategory } from '../categories/ownedCategories';
import { holds, isSameId } from '../rights/grants';

// An organisation's tracks: of which kind they are, whose, for whom, and what a lesson's place among them is.

export type Tracks = Map<Id, ManagedTrack>;
type MaybeTracks = Tracks | null | undefined;

interface Identified {
  readonly _id: Id;
}
type Groups = readonly Identified[] | null | undefined;

const CATALOG = 'catalog';
const INTRODUCTION = 'introduction-compulsory';
/**
 * A track without a trackType is not in this set, so isStandardTrack counts it as standard. The
 * element type admits undefined so that such a track can be looked up.
 */
const OTHER_KINDS: ReadonlySet<string | undefined> = new Set([
  CATALOG,
  INTRODUCTION,
  'playlist',
  'favorite-playlist',
  'introduction',
  'lesson-distribution',
]);

/**
 * A single empty map, shared by the functions that accept missing tracks.
 */
const NO_TRACKS: Tracks = Map();
const getTracks = (state: BackOfficeState): Tracks => state.memberTracks.tracks;

const ofType = (wanted: string) => (tracks: Tracks) => tracks.filter(({ trackType }) => trackType === wanted);

/**
 * Hides just the catalogues and the compulsory introduction. Playlists and plain 'introduction'
 * tracks stay visible, although isStandardTrack rejects them.
 */
export const visibleTracks = createSelector([getTracks], (tracks) =>
  tracks.filter(({ trackType }) => trackType !== CATALOG && trackType !== INTRODUCTION),
);
/**
 * Builds on visibleTracks, so catalogues are absent here even when they are enabled.
 */
export const enabledTracks = createSelector([visibleTracks], (tracks) =>
  tracks.filter(({ disabled }) => !disabled),
);
export const getCatalogTracks = createSelector([getTracks], ofType(CATALOG));
export const getIntroductionTracks = createSelector([getTracks], ofType(INTRODUCTION));
/**
 * Takes the first one if there are several, and gives undefined if there is none.
 */
export const getIntroductionTrack = (state: BackOfficeState): ManagedTrack | undefined =>
  getIntroductionTracks(state).first();
export const isIntroductionTrackActive = (state: BackOfficeState): boolean =>
  Boolean(getIntroductionTrack(state));
export const selectTrack = (state: BackOfficeState, trackId: Id): ManagedTrack | undefined =>
  getTracks(state).get(trackId);
/**
 * On an id present in both maps the parent's track wins, because merge lets its argument override.
 */
export const getOwnedAndParentTracks = createSelector(
  [getTracks, (state: BackOfficeState) => state.memberTracks.parentTracks],
  (tracks, parentTracks) => (parentTracks ? tracks.merge(parentTracks) : tracks),
);

export const ownedTracks = (ownerId: Id, tracks: Tracks): Tracks =>
  tracks.filter(({ _ownerId }) => isSameId(_ownerId, ownerId));
/**
 * Private means having some owner, no matter which. Missing tracks stay undefined and do not
 * become an empty map.
 */
export const privateTracks = (tracks: MaybeTracks): Tracks | undefined =>
  tracks?.filter(({ _ownerId }) => Boolean(_ownerId));

/** A track of none of the kinds that the app itself makes use of. */
export const isStandardTrack = (track: ManagedTrack | null | undefined): boolean =>
  Boolean(track && Object.keys(track).length && !OTHER_KINDS.has(track.trackType));

/** A campaign is a track with groups of its own, even before it has any. */
export const isCampaign = ({ campaignConfig }: ManagedTrack): boolean =>
  Boolean(campaignConfig?.campaignGroups);

/**
 * A group without an id yields an empty array, which flatMap removes, so the result has no gaps.
 */
export const getGroupIdsFromCampaign = memo((track: ManagedTrack): readonly Id[] =>
  (track.campaignConfig?.campaignGroups ?? []).flatMap(({ _groupId }) => _groupId ?? []),
);

/**
 * The highest rank comes first and a missing rank counts as 0: ranks 1, none and 3 come out as 3,
 * 1, none. Equal ranks keep their order.
 */
export const sortSubtracksByRank = <SubTrack extends { readonly rank?: number }>(
  subTracks: readonly SubTrack[],
): readonly SubTrack[] => [...subTracks].sort((one, other) => (other.rank ?? 0) - (one.rank ?? 0));

// For whom

const byGroups = (passes: (track: ManagedTrack, groups: readonly Identified[]) => boolean) =>
  memo((tracks: MaybeTracks, groups: Groups): Tracks => {
    if (!tracks) return NO_TRACKS;
    // No groups means no restriction, so the tracks come back as they are. The passes callback can
    // therefore rely on a list that is not empty.
    return groups?.length ? tracks.filter((track) => passes(track, groups)) : tracks;
  });

/**
 * One shared group is enough: a track open to 'a' passes for the groups 'a' and 'b'.
 */
export const filterFromGroups = byGroups(({ _userGroupIds }, groups) =>
  groups.some(({ _id }) => holds(_userGroupIds, _id)),
);
/**
 * The track must be open to each of the groups: one open to 'a' alone fails for 'a' and 'b'.
 */
export const getTracksThatIncludesAllGroups = byGroups(({ _userGroupIds }, groups) =>
  groups.every(({ _id }) => holds(_userGroupIds, _id)),
);

/**
 * Both conditions must hold, and an empty or missing list switches its own condition off. For user
 * groups one match suffices, while the track's single creator group must be among those given.
 */
export const getFilteredTracksIdsForStats = memo(
  (
    tracks: MaybeTracks,
    creatorGroupIds: readonly Id[] | null | undefined,
    userGroupIds: readonly Id[] | null | undefined,
  ): readonly Id[] =>
    [...(tracks ?? NO_TRACKS).values()]
      .filter(
        ({ _userGroupIds, _creatorGroupId }) =>
          (!userGroupIds?.length || userGroupIds.some((id) => holds(_userGroupIds, id))) &&
          (!creatorGroupIds?.length || holds(creatorGroupIds, _creatorGroupId)),
      )
      .map(({ _id }) => _id),
);

// Catalogues: the organisation's own and those of its departments

export const getCatalogTrack = memo(
  (tracks: MaybeTracks, group: Identified | null | undefined): ManagedTrack | undefined =>
    tracks?.find(
      ({ trackType, creatorGroup, _creatorGroupId }) =>
        trackType === CATALOG &&
        (group
          ? isSameId(creatorGroup?._id, group._id) || isSameId(_creatorGroupId, group._id)
          : !creatorGroup && !_creatorGroupId),
    ),
);
/**
 * Returns the track itself or undefined, not a boolean, so use it as a truth value.
 */
export const hasAnyCatalogTrack = getCatalogTrack;

/**
 * Keyed by department id, so if a department has two catalogues the later one replaces the
 * earlier.
 */
export const getCreatorGroupsCatalogTracksByCreatorGroupId = memo(
  (tracks: MaybeTracks, groups: Groups): Map<Id, ManagedTrack> =>
    Map(
      [...(tracks ?? NO_TRACKS).values()].flatMap((track) => {
        // Reads the embedded creatorGroup alone; a track that has just _creatorGroupId is skipped
        // here, whereas getCatalogTrack accepts either.
        const groupId = track.creatorGroup?._id;
        const isWanted =
          groupId && track.trackType === CATALOG && groups?.some(({ _id }) => isSameId(_id, groupId));
        return isWanted ? [[groupId, track] as const] : [];
      }),
    ),
);
/**
 * Goes by the lesson's list of catalogue track ids;
 * isAnyActingCreatorGroupParentCatalogTrackActive goes by the ordinary _accessingTrackIds.
 */
export const getActiveCreatorGroupsCatalogTracksForLesson = memo(
  (tracks: Tracks, { _accessingCatalogTrackIds }: ManagedLesson): Tracks =>
    tracks.filter(({ _id }) => holds(_accessingCatalogTrackIds, _id)),
);
export const isAnyActingCreatorGroupParentCatalogTrackActive = memo(
  ({ _accessingTrackIds }: ManagedLesson, catalogTracks: MaybeTracks): boolean =>
    Boolean(catalogTracks?.some(({ _id }) => holds(_accessingTrackIds, _id))),
);

export const getTracksFromCategory = memo(
  (
    tracks: Tracks,
    category: Category | null | undefined,
    categories: Map<Id, Category>,
    areChildrenIncluded: boolean,
  ): Tracks => {
    // No category means no filter.
    if (!category) return tracks;
    const children = areChildrenIncluded ? [...getChildOfCategory(category, categories).values()] : [];
    // The category itself is always wanted and its children join it on request. A track needs just
    // one of these ids to be kept.
    const wanted = [category, ...children].map(({ _id }) => _id);
    return tracks.filter(({ _categoryIds }) => wanted.some((id) => holds(_categoryIds, id)));
  },
);

/** Those of the tracks given that hold a lesson for which somebody has suggested something. */
export const hasSuggestion = createSelector(
  [
    (state: BackOfficeState) => state.memberSuggestions?.suggestions,
    (state: BackOfficeState) => state.memberLesson?.lessons,
    (_state: BackOfficeState, tracks: readonly ManagedTrack[]) => tracks,
  ],
  (suggestions, lessons, tracks): readonly ManagedTrack[] => {
    if (!suggestions?.length || !lessons?.size) return tracks;
    // Leads from each pending suggestion to its lesson and on to that lesson's tracks. A
    // suggestion without a lesson id, or with one that is not loaded, adds nothing.
    const found = new Set(
      suggestions
        .filter(({ status }) => status === 'pending')
        .flatMap(({ _lessonId }) => (_lessonId && lessons.get(_lessonId)?._accessingTrackIds) || []),
    );
    return tracks.filter(({ _id }) => found.has(_id));
  },
);

// A lesson that is given other tracks, or another place in one

const findPlace = (lesson: ManagedLesson, trackId: Id): TrackPlace =>
  lesson._trackOrganization?.find(({ _trackId }) => _trackId === trackId) ?? {};

/**
 * Compares just the keys of the new place, so a key that was dropped does not count as a move.
 * Against the empty place that findPlace gives for a new track, any key with a defined value does.
 * Values are compared with ===, so nested objects differ unless they are the same reference.
 */
const hasMoved = (before: TrackPlace, after: TrackPlace): boolean =>
  Object.entries(after).some(([key, value]) => before[key] !== value);

interface TrackUpdates {
  readonly trackIdsToAdd: readonly Id[];
  readonly trackIdsToRemove: readonly Id[];
  readonly modifiedTrackOrgs: readonly TrackPlace[];
}

/**
 * Works out the smallest change: with current tracks a and b and chosen tracks b and c, it adds c,
 * removes a and leaves b alone.
 */
export const getTrackUpdatesForLesson = (
  tracks: Tracks,
  lesson: ManagedLesson,
  chosenIds: readonly Id[],
  edited?: ManagedLesson | null,
): TrackUpdates => {
  const chosen = chosenIds.filter((id) => tracks.has(id));
  // Ids missing from the given tracks are left out on both sides. A lesson may lie in a track
  // outside this map, and it must not be reported for removal just because it could not be chosen.
  const current = (lesson._accessingTrackIds ?? []).filter((id) => tracks.has(id));
  return {
    trackIdsToAdd: chosen.filter((id) => !current.includes(id)),
    trackIdsToRemove: current.filter((id) => !chosen.includes(id)),
    modifiedTrackOrgs: (edited?._trackOrganization ?? []).filter(
      (place) =>
        place._trackId && tracks.has(place._trackId) && hasMoved(findPlace(lesson, place._trackId), place),
    ),
  };
};
