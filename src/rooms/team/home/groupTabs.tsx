/*
 * Turns what the store holds for a group into lists for the page: its learners, its lessons and
 * its tracks. The exported hooks give back the same shape, where rows are plain ids and renderRow
 * looks an id up again in a map of the same render, so the two belong together and must come from
 * one result. The caller owns the group id and the search text, while the chosen filter is state
 * inside the hook. Lessons and tracks differ in where their contents come from and where a press
 * leads, and share the rest through useContentsTab.
 */
import { type ReactElement, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import {
  goToTeamDistributedLessonStats,
  goToTeamManagementTrackList,
} from '@/common/navigation/navigationThunks';
import { selectDistributedContentIdsByGroupId } from '@/core/model/learner/distributedContent';
import { getAllAvailableLessons, getLessonsByLessonIds } from '@/core/model/lesson/sources';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { PathIcon } from '@/design-system/icons/general/PathIcon';
import { UsersThreeIcon } from '@/design-system/icons/general/UsersThreeIcon';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { FilterChips } from '../cards/FilterChips';
import {
  addRecommandedToLessonList,
  CONTENT_FILTERS,
  type ContentFilter,
  filterContents,
  type GroupContent,
} from '../contentLists';
import { getLearnerId } from '../learnerId';
import {
  areManagedUsersKnown,
  getManagedUsersByGroupId,
  getManagerLessonsContentFromGroupId,
  getManagerTracksByGroup,
} from '../managerSelectors';
import { filterLearners, getRanks, type LearnerFilter, searchGroupUsers } from '../userLists';
import { GroupContentItem } from './GroupContentItem';
import { TeamLearnerItem } from './TeamLearnerItem';

/** At both sides of what a tab shows. */
export const TAB_PADDING = 16;

interface Group {
  readonly groupId: Id;
  readonly searchText: string;
}

/** What a tab lists: the list itself is one for all tabs, so that the page keeps its place when they change. */
interface GroupTab {
  readonly filters: ReactElement;
  readonly activeFilter: string | undefined;
  /**
   * Ids rather than records, already searched and filtered, in the order in which they are to be
   * shown.
   */
  readonly rows: readonly Id[];
  /** Before the first answer there may be some already, but not all. */
  readonly isComplete: boolean;
  /**
   * Gives null for an id that the map behind this tab does not hold, so a stale id leaves a gap
   * rather than throwing.
   */
  readonly renderRow: (id: Id) => ReactElement | null;
  readonly empty: { readonly Icon: IconComponent; readonly title: string; readonly text?: string };
}

/**
 * One shared array, so that a tab without an answer hands over the same reference on every render
 * instead of a fresh empty list.
 */
const NO_ROWS: readonly Id[] = [];

/**
 * The ids are the values that the filter state takes, and the keys are the endings of the
 * translation keys for the labels. The const assertion keeps the ids as literals, which lets them
 * match LearnerFilter.
 */
const LEARNER_FILTERS = [
  { id: 'top', key: 'Top' },
  { id: 'inactive', key: 'Inactive' },
  { id: 'not-connected', key: 'NotConnected' },
] as const;

export const useLearnersTab = (
  { groupId, searchText }: Group,
  toBeDeactivatedUserIds: readonly Id[],
): GroupTab => {
  const t = useTranslate();
  // Undefined means that no filter is chosen, which is also how the tab starts.
  const [filter, setFilter] = useState<LearnerFilter>();
  const usersById = useAppSelector((state) => getManagedUsersByGroupId(state, groupId));
  const isKnown = useAppSelector((state) => areManagedUsersKnown(state, groupId));
  // Searched but not yet filtered: getEmpty needs this list to tell a search without a match from
  // a filter that leaves nobody.
  const users = searchGroupUsers(usersById, searchText);
  // Whoever is searched for keeps the place in the whole group.
  const ranks = getRanks(searchGroupUsers(usersById, ''));
  const text = (key: string): string => t(`global-user:team.users.${key}`);

  // The order of the checks decides the message. With 12 learners of whom the search matches 5, an
  // empty inactive filter gives the message about inactive users. With the same 12 and a search
  // that matches 0, both conditions fail and the last message is given.
  const getEmpty = () => {
    if (filter === 'inactive' && users.length > 0)
      return { title: text('noInactiveUsersMessage.title'), text: text('noInactiveUsersMessage.subTitle') };
    // Reached when another filter leaves none of the matching learners, or when the group has no
    // learners at all.
    if (users.length || !usersById.size) return { title: t('global-user:team.summary.noUsersStats') };
    return {
      title: text('noUserData.title'),
      text: `${text('noUserData.subtitle')}\n${text('noUserData.adviceText')}`,
    };
  };
  return {
    filters: (
      <>
        <FilterChips
          items={LEARNER_FILTERS.map(({ id, key }) => ({ id, label: text(key) }))}
          active={filter}
          onChange={setFilter}
          edge={TAB_PADDING}
        />
        {filter === 'inactive' && (
          <Text role="status" style={styles.explanation}>
            {t('global-user:team.inactive.headerInfos')}
          </Text>
        )}
      </>
    ),
    activeFilter: filter,
    rows: isKnown ? filterLearners(users, filter).map(getLearnerId) : NO_ROWS,
    isComplete: isKnown,
    renderRow: (id) => {
      // Looked up in the whole group and not in the searched list. The ids in rows come from
      // getLearnerId, so they have to equal the keys of this map. The ranks are keyed by the user
      // object itself, so the object found here must be the one that was ranked; otherwise the
      // rank falls back to 0.
      const user = usersById.get(id);
      return user ? (
        <TeamLearnerItem
          user={user}
          groupId={groupId}
          rank={ranks.get(user) ?? 0}
          filter={filter}
          isToBeDeactivated={toBeDeactivatedUserIds.includes(id)}
        />
      ) : null;
    },
    empty: { Icon: UsersThreeIcon, ...getEmpty() },
  };
};

/**
 * Translation keys are in camel case while filter ids have hyphens. The Record type makes a new
 * ContentFilter fail to compile until it has a key here.
 */
const FILTER_KEYS: Readonly<Record<ContentFilter, string>> = {
  completed: 'completed',
  'not-completed': 'notCompleted',
  succeeded: 'succeeded',
  'not-succeeded': 'notSucceeded',
};

interface Contents {
  readonly kind: 'lesson' | 'track';
  readonly contents: readonly GroupContent[];
  /** How the group did with them. */
  readonly areFiguresKnown: boolean;
  readonly searchText: string;
  readonly onPress: (id: Id) => void;
  /**
   * Left out for tracks, which therefore pass undefined on to their rows.
   */
  readonly onRemove?: (id: Id) => void;
}

/**
 * Common part of the lesson and track tabs. Search and filter are applied once, and both the row
 * ids and the row lookup are then read from that one result, so they cannot disagree.
 */
const useContentsTab = ({
  kind,
  contents,
  areFiguresKnown,
  searchText,
  onPress,
  onRemove,
}: Contents): GroupTab => {
  const t = useTranslate();
  const [filter, setFilter] = useState<ContentFilter>();
  const isTrack = kind === 'track';
  const shown = filterContents(contents, searchText, filter);
  // A Map keeps the order of insertion, so its keys can serve as the rows. An id that occurs twice
  // gives one row, at its first place but with the content of its last occurrence.
  const byId = new Map(shown.map((content) => [content._id, content]));
  // The beginning of the translation keys for an empty list. With kind 'track' and the filter
  // 'not-completed', the text below is read from
  // emptyDistributedContentTrackList.text.notCompleted under global-user:team.tabs.
  const emptyKey = `global-user:team.tabs.emptyDistributedContent${isTrack ? 'Track' : 'Capsule'}List`;
  return {
    filters: (
      <FilterChips
        items={CONTENT_FILTERS.map((id) => ({
          id,
          label: t(`global-user:team.${kind}.filters.${FILTER_KEYS[id]}`),
        }))}
        active={filter}
        onChange={setFilter}
        edge={TAB_PADDING}
      />
    ),
    activeFilter: filter,
    // Nobody can tell yet which ones a filter keeps.
    rows: areFiguresKnown || !filter ? [...byId.keys()] : NO_ROWS,
    isComplete: areFiguresKnown,
    renderRow: (id) => {
      const content = byId.get(id);
      return content ? (
        <GroupContentItem
          content={content}
          isTrack={isTrack}
          hasFigures={areFiguresKnown}
          onPress={onPress}
          onRemove={onRemove}
        />
      ) : null;
    },
    empty: {
      Icon: isTrack ? PathIcon : TvlCapsuleIcon,
      title: t(`${emptyKey}.title`),
      text: t(`${emptyKey}.text.${filter ? FILTER_KEYS[filter] : 'noFilter'}`),
    },
  };
};

export const useLessonsTab = ({ groupId, searchText }: Group, onRemove: (id: Id) => void): GroupTab => {
  const dispatch = useAppDispatch();
  const lessons = useAppSelector((state) => getManagerLessonsContentFromGroupId(state, groupId));
  // Ids of what was distributed to the group, resolved against the available lessons. This does
  // not wait for the manager's lesson figures, which are selected separately above.
  const given = useAppSelector((state) =>
    getLessonsByLessonIds(
      selectDistributedContentIdsByGroupId(state, groupId),
      getAllAvailableLessons(state),
    ),
  );
  return useContentsTab({
    kind: 'lesson',
    contents: addRecommandedToLessonList(given, lessons),
    // What was recommended shows before the rest is known, and without a line.
    areFiguresKnown: Boolean(lessons),
    searchText,
    onPress: (lessonId) => dispatch(goToTeamDistributedLessonStats(groupId, lessonId)),
    onRemove,
  });
};

/**
 * Stands in until the tracks have come. An empty answer is still truthy, so a group without tracks
 * counts as known, while undefined does not.
 */
const NO_TRACKS: readonly GroupContent[] = [];

export const useTracksTab = ({ groupId, searchText }: Group): GroupTab => {
  const dispatch = useAppDispatch();
  const tracks = useAppSelector((state) => getManagerTracksByGroup(state, groupId));
  return useContentsTab({
    kind: 'track',
    contents: tracks ?? NO_TRACKS,
    areFiguresKnown: Boolean(tracks),
    searchText,
    onPress: (trackId) => dispatch(goToTeamManagementTrackList(trackId, groupId)),
  });
};

const styles = StyleSheet.create({ explanation: { ...Look.type.hint, color: Look.color.hint } });
