/*
 * Draws one part of a track as a heading that can be pressed and, below it, the lessons of that
 * part. Whether the part is open is not kept here: the caller passes isExpanded, learns of a press
 * through onToggle with the part's id, and hands a new value down. The heading counts completed
 * lessons from the group and takes the learner's active records from the store to work out the
 * results. Wide windows get a grid of cards and narrow ones a column of rows, with the same notes
 * and the same next lesson.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { LessonCardGrid } from '@/common/cards/lessons/LessonCardGrid';
import { LessonListItem } from '@/common/cards/lessons/LessonListItem';
import { getSubTrackProgressionInfos } from '@/core/learner-api/display/lessonDisplay';
import { getSumDurationFomUncompletedLessons } from '@/core/model/lesson/getters';
import { isCurrentLessonToValidate, type SubTrackGroup } from '@/core/model/lesson/groupings';
import { filterAchievedLessons } from '@/core/model/lesson/lists';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { selectAllActiveLessons } from '@/core/model/progress/ownRecords';
import type { Id } from '@/core/model/records/common';
import type { Track } from '@/core/model/records/tracks';
import { useAppSelector } from '@/core/store/hooks';
import { CaretDownIcon } from '@/design-system/icons/general/CaretDownIcon';
import { CaretUpIcon } from '@/design-system/icons/general/CaretUpIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { CompletedCapsules, TagSuccessFailed, TimeSubTrackLeft } from '../info/TrackTags';

interface SubTrackSectionProps {
  readonly track: Track;
  /**
   * A group without a label is drawn without a heading, and one without an id cannot be toggled.
   */
  readonly group: SubTrackGroup;
  readonly isExpanded: boolean;
  /** A chosen filter shows plain lessons. */
  readonly isFiltered: boolean;
  readonly isLarge: boolean;
  /** The lesson to go on with. */
  readonly nextId?: Id;
  readonly onToggle: (subTrackId: string) => void;
}

type HeaderProps = Pick<SubTrackSectionProps, 'group' | 'isExpanded' | 'isLarge' | 'onToggle'>;

const SubTrackHeader = ({ group, isExpanded, isLarge, onToggle }: HeaderProps) => {
  const t = useTranslate();
  const records = useAppSelector(selectAllActiveLessons);
  const { lessons, subTrackId, subTrackLabel } = group;
  // A lesson that was completed once and is being done again still counts as achieved, so this
  // number does not fall when a learner starts over.
  const nbCompleted = filterAchievedLessons(lessons).length;
  // The tag below takes the part as finished when successes and failures add up to the number of
  // lessons: of 3 lessons, 2 and 1 do, 2 and 0 do not.
  const status = getSubTrackProgressionInfos({ lessons, lessonsActive: records });
  const Caret = isExpanded ? CaretUpIcon : CaretDownIcon;
  // HeaderTrackFilter uses the same two texts for all parts together and passes their number. Here
  // one part is meant, hence the count of 1.
  const action = t(isExpanded ? 'global-user:track.hideSubTrack' : 'global-user:track.showSubTrack', {
    count: 1,
  });
  // Built once and placed by width: before the result tag in a wide window, after it in a narrow
  // one.
  const timeLeft = <TimeSubTrackLeft timeLeft={getSumDurationFomUncompletedLessons(lessons)} />;
  // The caret shows the state to the eye; the label and aria-expanded give it to a screen reader.
  // A group without an id ignores the press, because the caller keeps the open parts by id.
  return (
    <Pressable
      role="button"
      aria-label={`${subTrackLabel} - ${action}`}
      aria-expanded={isExpanded}
      onPress={() => subTrackId && onToggle(subTrackId)}
      style={({ pressed }) => [styles.header, pressed && styles.pressed]}
    >
      <View style={styles.titleRow}>
        <Text style={[styles.title, isLarge && styles.largeTitle]}>{subTrackLabel}</Text>
        <Caret size={24} color={Look.color.hint} />
      </View>
      <View style={styles.tags}>
        <CompletedCapsules nbCapsules={lessons.length} nbCompletedCapsules={nbCompleted} />
        {isLarge && timeLeft}
        <TagSuccessFailed
          // One that runs again has no result yet.
          hasCompletedAllLessons={status.nbSuccessCapsules + status.nbFailedCapsules === lessons.length}
          statusTrack={status}
          isSmall={!isLarge}
        />
        {!isLarge && timeLeft}
      </View>
    </Pressable>
  );
};

/** A part of a track: its heading opens and closes it. Lessons outside of every part have none. */
export const SubTrackSection = memo(
  ({ track, group, isExpanded, isFiltered, isLarge, nextId, onToggle }: SubTrackSectionProps) => {
    const t = useTranslate();
    // A filter takes the heading away, and with it the means to open the part. Lessons are
    // therefore drawn whenever there is no heading, whatever isExpanded says. Testing isExpanded
    // alone would keep the matches of a closed part out of sight.
    const hasHeader = Boolean(group.subTrackLabel) && !isFiltered;
    // The card grid gets this as a function, while a row gets the finished text. Undefined means
    // that the lesson has no note.
    const getNote = ({ _id }: DecoratedLesson): string | undefined =>
      isCurrentLessonToValidate(track, _id) ? t('global-user:lesson.lessonToValidate') : undefined;
    return (
      <View style={styles.section}>
        {hasHeader && (
          <SubTrackHeader group={group} isExpanded={isExpanded} isLarge={isLarge} onToggle={onToggle} />
        )}
        {(isExpanded || !hasHeader) && (
          <View style={[styles.lessons, isLarge && styles.cards, hasHeader && styles.underHeader]}>
            {isLarge ? (
              <LessonCardGrid lessons={group.lessons} getNote={getNote} nextId={nextId} />
            ) : (
              group.lessons.map((lesson) => (
                <LessonListItem
                  key={lesson._id}
                  lesson={lesson}
                  note={getNote(lesson)}
                  isNext={lesson._id === nextId}
                />
              ))
            )}
          </View>
        )}
      </View>
    );
  },
);

/**
 * The dividing line belongs to underHeader and not to lessons, so a section without a heading has
 * no border at its top.
 */
const styles = StyleSheet.create({
  section: { borderRadius: Tokens.radius.lg, backgroundColor: 'white', ...Tokens.shadow.soft },
  header: { gap: 4, padding: 14 },
  pressed: { opacity: 0.6 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1, ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  largeTitle: Look.type.title,
  tags: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 14, rowGap: 4 },
  lessons: { paddingHorizontal: 14, paddingVertical: 8 },
  cards: { gap: 12, padding: 14 },
  underHeader: { borderTopWidth: 1, borderTopColor: Look.color.softLine },
});
