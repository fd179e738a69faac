/*
 * Lists the lessons of a track under its parts, with a progress filter on top. Lessons are first
 * grouped and sorted by part, then narrowed by the chosen filter, and each group that remains
 * becomes one SubTrackSection. The filter is kept here, while the open parts come from the caller
 * as expansion and change through its two callbacks. The next lesson is picked from the groups
 * before filtering, so choosing a filter does not move it.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import {
  getFilteredLessonsByProgress,
  getSortedLessonsArrayGroupBySubtracks,
} from '@/core/model/lesson/groupings';
import { getLessonLock } from '@/core/model/lesson/lock';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { selectAllActiveLessons } from '@/core/model/progress/ownRecords';
import type { Track } from '@/core/model/records/tracks';
import { useAppSelector } from '@/core/store/hooks';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { CustomFlatList } from '@/design-system/layout/CustomFlatList';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import type { Expansion } from '../expansion';
import { SubTrackSection } from './SubTrackSection';
import { HeaderTrackFilter } from './TrackFilter';

interface TrackLessonsListProps {
  readonly track: Track;
  readonly lessons: readonly DecoratedLesson[];
  readonly mainColor?: string;
  /**
   * Changes nothing but the message of an empty list.
   */
  readonly isSearching: boolean;
  readonly isLarge: boolean;
  /**
   * Holds open or closed by part id in items, and in canCollapseAll what the button for all parts
   * offers. A part that is missing from items counts as closed.
   */
  readonly expansion: Expansion;
  readonly onToggleItem: (subTrackId: string) => void;
  readonly onToggleAllItem: () => void;
  /** Stands above the filter and scrolls with the list. */
  readonly header?: ReactNode;
  /** A few lessons need no filter. */
  readonly hasFilter?: boolean;
  /**
   * Merged after the list's own content style, so the caller's values win.
   */
  readonly contentContainerStyle?: StyleProp<ViewStyle>;
}

/** The lessons of a track under its parts. */
export const TrackLessonsList = ({
  track,
  lessons,
  mainColor,
  isSearching,
  isLarge,
  expansion,
  onToggleItem,
  onToggleAllItem,
  header,
  hasFilter = true,
  contentContainerStyle,
}: TrackLessonsListProps) => {
  const t = useTranslate();
  const records = useAppSelector(selectAllActiveLessons);
  // Starts without a filter. The updater further down compares the pressed value with the current
  // one: pressing "completed" twice ends with no filter, pressing "completed" and then "in
  // progress" ends with the latter.
  const [filter, setFilter] = useState('');
  const groups = getSortedLessonsArrayGroupBySubtracks(lessons, track);
  // The records are needed besides the lessons because one lesson can match two filters: one that
  // was completed and is being done again is found among the completed and among those in
  // progress.
  const shown = getFilteredLessonsByProgress(groups, records, filter);
  // Takes the first lesson, in the order of the parts, that is neither achieved nor locked: with a
  // achieved, b locked and c open, c is next. The selector returns the id and not the lesson, so a
  // store change that leaves the id as it was causes no new render on its account. Undefined when
  // no lesson qualifies.
  const nextId = useAppSelector(
    (state) =>
      groups
        .flatMap((group) => group.lessons)
        .find((lesson) => !lesson.lessonAchieved && !getLessonLock(state, lesson))?._id,
  );
  // Open parts are not in data, so extraData has to tell the list that rows changed. Groups
  // without an id share one key, so at most one may be in the list; it has no entry in items and
  // is drawn open. The lesson count adds up the shown groups: 3 and 2 lessons give 5.
  return (
    <CustomFlatList
      // Wide windows have a scroll bar.
      showArrow={!isLarge}
      mainContainerStyle={styles.page}
      startArrowContainerStyle={styles.up}
      endArrowContainerStyle={styles.down}
      data={shown}
      keyExtractor={({ subTrackId }) => subTrackId ?? ''}
      extraData={expansion}
      initialNumToRender={3}
      maxToRenderPerBatch={3}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={[styles.content, contentContainerStyle]}
      ListHeaderComponent={
        <View style={styles.header}>
          {header}
          {hasFilter && (
            <HeaderTrackFilter
              mainColor={mainColor}
              lessonFilterType={filter}
              onToggleFilter={(value) => setFilter((current) => (current === value ? '' : value))}
              nbLessonsToDisplay={shown.reduce((count, group) => count + group.lessons.length, 0)}
              nbSubtrackToDisplay={shown.length}
              canCollapseAll={expansion.canCollapseAll}
              onToggleAllItem={onToggleAllItem}
              isSmall={!isLarge}
            />
          )}
        </View>
      }
      // Room for the arrow. Padding would not count as the end to which it leads.
      ListFooterComponent={<View style={styles.footer} />}
      ListEmptyComponent={
        <View style={styles.empty}>
          <TvlCapsuleIcon size={56} color={Look.color.faint} />
          <Text style={styles.emptyText}>
            {t(isSearching ? 'global-user:search.noResults' : 'global-user:lesson.finish.groupFinish')}
          </Text>
        </View>
      }
      renderItem={({ item }) => (
        <SubTrackSection
          track={track}
          group={item}
          isExpanded={!item.subTrackId || Boolean(expansion.items[item.subTrackId])}
          isFiltered={filter !== ''}
          isLarge={isLarge}
          nextId={nextId}
          onToggle={onToggleItem}
        />
      )}
    />
  );
};

/**
 * The bottom padding is 0 because the footer already leaves 50 there.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  up: { top: 8, right: 8 },
  down: { bottom: 12, right: 8 },
  content: { gap: 12, padding: 16, paddingBottom: 0 },
  footer: { height: 50 },
  header: { gap: 14 },
  empty: { alignItems: 'center', gap: 14, padding: 32 },
  emptyText: { maxWidth: 320, ...Look.type.text, textAlign: 'center', color: Look.color.hint },
});
