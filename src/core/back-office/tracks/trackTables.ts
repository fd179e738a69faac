/*
 * Prepares tracks for display in three ways: as rows of the track table, as rows of learners'
 * figures and as choices in a select list. For the track table, getTracksDataTableData filters the
 * tracks, formats them with counts taken from lessons and groups, and sorts the result. The
 * learners' rows arrive ready-made and are just filtered and sorted. The functions leave their
 * input unchanged, and most are wrapped in memo.
 */
import type { Map } from 'immutable';
import { type Collection, listOf } from '@/core/model/collections';
import { getImageUrlWithType } from '@/core/model/images';
import type { Id } from '@/core/model/records/common';
import { memo } from '@/helpers/memo';
import { getI18nValueForCurrentLang } from '@/i18n/i18nText';
import { cleanText, matchSearchValue as matchText, searchEqual } from '@/i18n/searchHelpers';
import { translate } from '@/i18n/translator';
import type { ManagedGroup, ManagedLesson, ManagedTrack } from '../backOfficeState';
import { compareCells, type TableDirection } from '../tables';
import { isCampaign, type Tracks } from './tracks';

// Tracks and their figures as rows, and as choices in a list.

export const matchSearchValue = (track: ManagedTrack, searchText: string | undefined): boolean =>
  matchText({ obj: track, keyName: 'title', searchText });

/**
 * A department filter with this value asks for tracks that have no department, which is different
 * from an empty filter.
 */
const NO_DEPARTMENT = 'none';

/**
 * Three cases: 'none' accepts tracks without a creator group, an empty value accepts every track,
 * and any other value must equal the group's id.
 */
export const matchTrackDepartment = (
  { creatorGroup }: ManagedTrack,
  department: string | undefined,
): boolean =>
  department === NO_DEPARTMENT ? !creatorGroup : !department || creatorGroup?._id === department;

export const filterTracksByCreatorGroup = memo(
  (tracks: Tracks, department: string | undefined): Tracks =>
    department ? tracks.filter((track) => matchTrackDepartment(track, department)) : tracks,
);

const hasStatus = (track: ManagedTrack, status: string | undefined): boolean => {
  if (!status) return true;
  // For 'enabled', a track without the disabled flag gives false !== true and passes. Any other
  // status except 'campaign' selects the disabled tracks. Campaigns are chosen by kind alone,
  // whether disabled or not.
  return status === 'campaign' ? isCampaign(track) : Boolean(track.disabled) !== (status === 'enabled');
};

export const filterTracksDataTableData = memo(
  (
    tracks: Tracks,
    text: string | undefined,
    department: string | undefined,
    status: string | undefined,
  ): Tracks =>
    tracks.filter(
      (track) =>
        matchSearchValue(track, text) && matchTrackDepartment(track, department) && hasStatus(track, status),
    ),
);

export interface TrackRow {
  readonly track: ManagedTrack;
  readonly icon?: string;
  readonly title?: string;
  readonly department: string;
  readonly groupAccessesNumber: number;
  readonly onlineCapsulesNumber: number;
  readonly subTracksNumber: number;
  readonly trackType: string;
}

type Lessons = Collection<ManagedLesson>;
type Groups = Map<Id, ManagedGroup>;

/**
 * A lesson counts once for each track id it lists, so one that lies in two tracks adds 1 to both.
 * Tracks without lessons get no entry, which is why the caller falls back to 0.
 */
const countByTrack = (lessons: Lessons): Readonly<Record<Id, number>> => {
  const counts: Record<Id, number> = {};
  for (const { _accessingTrackIds = [] } of listOf(lessons))
    for (const id of _accessingTrackIds) counts[id] = (counts[id] ?? 0) + 1;
  return counts;
};

/**
 * A campaign counts its own groups, and an empty list gives 0 without falling back to the user
 * groups. Otherwise disabled groups are left out, but an id missing from the groups map still
 * counts: for ids a, b and c, with b disabled and c unknown, the result is 2.
 */
const countGroups = ({ campaignConfig, _userGroupIds = [] }: ManagedTrack, groups: Groups): number =>
  campaignConfig?.campaignGroups?.length ?? _userGroupIds.filter((id) => !groups.get(id)?.disabled).length;

const getTitle = (track: ManagedTrack): string | undefined =>
  getI18nValueForCurrentLang({ source: track, keyName: 'title' });

export const formatTracksDataTableData = memo(
  (
    tracks: Tracks,
    lessons: Lessons,
    groups: Groups,
    defaultDepartmentName: string | undefined,
  ): readonly TrackRow[] => {
    // Counted once before the loop, so that each track needs a single lookup instead of a pass
    // over all lessons.
    const lessonCounts = countByTrack(lessons);
    return listOf(tracks).map((track) => ({
      track,
      icon: getImageUrlWithType(track.icons, 'mobile'),
      title: getTitle(track),
      department: track.creatorGroup?.name || defaultDepartmentName || '-',
      groupAccessesNumber: countGroups(track, groups),
      onlineCapsulesNumber: lessonCounts[track._id] ?? 0,
      subTracksNumber: track.subTracks?.length ?? 0,
      trackType: translate(`member-label:track.headerCells.${isCampaign(track) ? 'campaign' : 'standard'}`),
    }));
  },
);

/**
 * Sorts a copy, because the rows passed in may be a remembered result that others still hold.
 */
export const sortTracksDataTableData = memo(
  (rows: readonly TrackRow[], column: keyof TrackRow, direction: TableDirection): readonly TrackRow[] =>
    [...rows].sort((one, other) => compareCells(one[column], other[column], direction)),
);

/**
 * Filtering works on the tracks themselves, so rows are made only for those that remain. Sorting
 * works on the finished rows, so a track without a department takes its place under the default
 * name or '-'. Missing tracks give an empty table.
 */
export const getTracksDataTableData = memo(
  (
    tracks: Tracks | null | undefined,
    text: string | undefined,
    department: string | undefined,
    status: string | undefined,
    lessons: Lessons,
    groups: Groups,
    defaultDepartmentName: string | undefined,
    column: keyof TrackRow,
    direction: TableDirection,
  ): readonly TrackRow[] =>
    tracks
      ? sortTracksDataTableData(
          formatTracksDataTableData(
            filterTracksDataTableData(tracks, text, department, status),
            lessons,
            groups,
            defaultDepartmentName,
          ),
          column,
          direction,
        )
      : [],
);

// Figures of learners

export interface TrackStatsRow {
  readonly title?: string;
  readonly track?: { readonly title?: string };
  readonly user?: { readonly email?: string; readonly alias?: string };
  /**
   * Leaves the other columns open, since sortTrackStatsDataTableData takes the column as a plain
   * string.
   */
  readonly [column: string]: unknown;
}

type StatsRows = readonly TrackStatsRow[];

/**
 * The title may stand on the row itself or on its track, and a match in either one keeps the row.
 */
export const filterTracksStats = memo(
  (rows: StatsRows | null | undefined, text: string | undefined): StatsRows =>
    (rows ?? []).filter(({ title, track }) => searchEqual(title, text) || searchEqual(track?.title, text)),
);

export const matchSearchValueForTrackStatsUserEmail = (
  email: string | undefined,
  text: string | undefined,
): boolean => searchEqual(email, text);

/**
 * The alias hides the email: a user who has an alias is not found by email address. An empty text
 * returns the same rows.
 */
export const filterTrackStatsDataTableData = memo(
  (rows: StatsRows, text: string | undefined): StatsRows =>
    text ? rows.filter(({ user }) => searchEqual(user?.alias || user?.email, text)) : rows,
);
export const getTrackStatsDataTableData = memo(
  (rows: StatsRows | null | undefined, text: string | undefined): StatsRows =>
    rows ? filterTrackStatsDataTableData(rows, text) : [],
);

/** "12 of 20" is 12. */
const toNumber = (value: unknown): number => Number.parseFloat(String(value));

/**
 * Numbers at the start of a cell decide where both cells have one: "12 of 20" against "9 of 20"
 * gives 12 - 9 = 3, so 9 comes first going upwards, where a comparison as text would put 12 first.
 * If either cell has no leading number, both are compared as they stand.
 */
export const sortTrackStatsDataTableData = memo(
  (rows: StatsRows, column: string, direction: TableDirection): StatsRows =>
    [...rows].sort((one, other) => {
      const [first, second] = [toNumber(one[column]), toNumber(other[column])];
      // Guards against NaN, which would leave the order undefined.
      return Number.isFinite(first) && Number.isFinite(second)
        ? (first - second) * direction
        : compareCells(one[column], other[column], direction);
    }),
);

/**
 * Makes the comparison below blind to case, so 'Default' is recognised as well.
 */
const cleanName = (name: string): string => cleanText(name).toLowerCase();

/** The group that everybody is in comes last. */
export const sortTrackGroupComparator = (one: string, other: string): number => {
  const [first, second] = [cleanName(one), cleanName(other)];
  // Tested before the alphabet is considered: 'default' against 'zebra' gives 1 and so goes behind
  // it. With the two swapped, the next line gives -1, which agrees.
  if (first === 'default') return 1;
  return second !== 'default' && first > second ? 1 : -1;
};

// Choices

interface SelectOption<Value = unknown, Label = unknown> {
  readonly value: Value;
  readonly label: Label;
}

/**
 * The getters run first and the filter follows, so an item is dropped when its value or its label
 * turns out empty. Duplicates are kept.
 */
export const getOptionsList = <Item, Value, Label>({
  list,
  valueGetter,
  labelGetter,
}: {
  readonly list: Collection<Item> | null | undefined;
  readonly valueGetter: (item: Item) => Value;
  readonly labelGetter: (item: Item) => Label;
}): readonly SelectOption<Value, Label>[] =>
  listOf(list)
    .map((item) => ({ value: valueGetter(item), label: labelGetter(item) }))
    .filter(({ value, label }) => value && label);

/**
 * A track for which getTitle finds no text is left out of the choices.
 */
export const getMultiSelectTracksOptions = memo((tracks: Collection<ManagedTrack> | null | undefined) =>
  getOptionsList({ list: tracks, valueGetter: ({ _id }) => _id, labelGetter: getTitle }),
);

/**
 * Follows the keys inwards and yields undefined as soon as a step is not an object, so a broken
 * path does not throw. An empty path returns the record itself.
 */
const valueAt = (record: unknown, path: readonly string[]): unknown =>
  path.reduce<unknown>(
    (value, key) =>
      value !== null && typeof value === 'object'
        ? (value as Readonly<Record<string, unknown>>)[key]
        : undefined,
    record,
  );

/**
 * The paths are lists of keys, such as ['creatorGroup', '_id']. Unlike getOptionsList, this drops
 * repeated values but keeps an option whose label is missing.
 */
export const formatMapAsSelectOption = memo(
  (
    items: Collection<unknown> | null | undefined,
    valuePath: readonly string[],
    labelPath: readonly string[],
  ): readonly SelectOption[] => {
    // Created anew in each call. The first item with a given value supplies the label, and later
    // ones are skipped.
    const known = new Set<unknown>();
    return listOf(items).flatMap((item) => {
      const value = valueAt(item, valuePath);
      // An empty array makes flatMap leave the item out, so filtering and mapping happen in one
      // pass.
      if (!value || known.has(value)) return [];
      known.add(value);
      return [{ value, label: valueAt(item, labelPath) }];
    });
  },
);
