/*
 * Lists the capsules of a track within a group's report, gathered by the parts of the track. The
 * text search is applied first and the grouping works on what it leaves, so every count and
 * duration on screen is about the capsules found. Parts with a name fold away and open by
 * themselves during a search, and a press on a capsule leads to the group's report on it.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { LessonImage } from '@/common/cards/lessons/LessonImage';
import { goToTeamDistributedLessonStats } from '@/common/navigation/navigationThunks';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { getSumDurationForLessons } from '@/core/model/lesson/getters';
import { getSortedLessonsArrayGroupBySubtracks, type SubTrackGroup } from '@/core/model/lesson/groupings';
import { filterLessonByTextSearch } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Id } from '@/core/model/records/common';
import type { Track } from '@/core/model/records/tracks';
import { useAppDispatch } from '@/core/store/hooks';
import { Accordion } from '@/design-system/controls/Accordion';
import { CaretRightIcon } from '@/design-system/icons/general/CaretRightIcon';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { Look } from '@/design-system/tokens/look';
import { humanizeDuration } from '@/i18n/durations';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';
import { ListHeader } from './ListHeader';

interface LessonRowProps {
  readonly lesson: DecoratedLesson;
  readonly groupId: Id;
}

/**
 * The row shows only the title, cut after two lines, so the spoken label says where the press
 * leads and carries the full title. The group id is needed because the report belongs to a capsule
 * and a group together.
 */
const LessonRow = ({ lesson, groupId }: LessonRowProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  return (
    <Pressable
      role="button"
      aria-label={t('global-user:team.managerCapsule.goingToTeamDistributedLessonStats', {
        name: lesson.title,
      })}
      onPress={() => dispatch(goToTeamDistributedLessonStats(groupId, lesson._id))}
      style={({ pressed }) => [styles.lesson, pressed && styles.pressed]}
    >
      <LessonImage lesson={lesson} width={48} />
      <Text numberOfLines={2} style={styles.title}>
        {lesson.title}
      </Text>
      <CaretRightIcon size={18} color={Look.color.hint} />
    </Pressable>
  );
};

interface PartProps {
  readonly part: SubTrackGroup;
  readonly groupId: Id;
  /** Whoever searches sees what was found. */
  readonly isSearching: boolean;
}

/** A part of the track opens and closes; capsules outside of every part always show. */
const TrackPart = ({ part: { name, lessons }, groupId, isSearching }: PartProps) => {
  const t = useTranslate();
  const language = useLanguage();
  // Each part remembers its own state and starts closed. This hook has to stay above the early
  // return for parts without a name, since React needs the same hooks in the same order on each
  // render.
  const [isOpen, setIsOpen] = useState(false);
  const rows = lessons.map((lesson) => <LessonRow key={lesson._id} lesson={lesson} groupId={groupId} />);
  if (!name) return rows;
  const duration = humanizeDuration(getSumDurationForLessons(lessons) * 1000, language);
  // A search holds the part open without touching isOpen, so clearing the text brings back the
  // earlier state. A press during the search still flips isOpen, which shows once the search ends.
  return (
    <Accordion
      title={name}
      description={`${t('global-user:track.capsule', { count: lessons.length })} · ${duration}`}
      isExpanded={isOpen || isSearching}
      onToggle={() => setIsOpen(!isOpen)}
    >
      {rows}
    </Accordion>
  );
};

interface TrackReportCapsulesProps {
  readonly track: Track;
  readonly lessons: readonly DecoratedLesson[];
  readonly groupId: Id;
  readonly searchText: string;
}

export const TrackReportCapsules = ({ track, lessons, groupId, searchText }: TrackReportCapsulesProps) => {
  const t = useTranslate();
  // With 12 lessons of which 3 match, the header counts 3, and the parts are built from those 3
  // alone.
  const shown = filterLessonByTextSearch(lessons, searchText);
  // With taps persisting as "handled", a press on a row works while the keyboard is open instead
  // of merely closing it. Parts are keyed by their id, and the one without an id gets an empty
  // key, which stays unique as long as there is only one such group.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.page} contentContainerStyle={styles.list}>
      <ListHeader
        Icon={TvlCapsuleIcon}
        text={t('global-user:team.listHeaders.capsules', { count: shown.length })}
      />
      {getSortedLessonsArrayGroupBySubtracks(shown, track).map((part) => (
        <TrackPart
          key={part.subTrackId ?? ''}
          part={part}
          groupId={groupId}
          isSearching={searchText !== ''}
        />
      ))}
      {shown.length === 0 && (
        <ListMessage
          Icon={TvlCapsuleIcon}
          title={t('global-user:team.tabs.emptyDistributedContentCapsuleList.title')}
        />
      )}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  page: { backgroundColor: 'white' },
  list: { gap: 10, padding: 16, paddingTop: 8, paddingBottom: 32 },
  pressed: { opacity: 0.6 },
  lesson: {
    minHeight: 68,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderTopColor: Look.color.softLine,
  },
  title: { flex: 1, ...Look.type.text, fontWeight: '600', color: Look.color.text },
});
