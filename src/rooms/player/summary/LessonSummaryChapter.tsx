/*
 * Draws one chapter of the summary: its card, a toggle with the number of activities, and the
 * activity rows while they are shown. The result on the card is worked out here from the progress
 * record, while a press on the card or a row first tells the parent and then dispatches a
 * navigation action. Whether the rows are open is local state that starts from the current chapter
 * and can be changed with the toggle. Adaptive lessons get no toggle, no rows and no press on the
 * card.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import {
  goToLessonActivitySimple,
  goToLessonChapterDiagnosticSimple,
  goToLessonChapterStartPageSimple,
} from '@/common/navigation/lesson/routeActions';
import { getMainColor } from '@/core/context/design/designSelectors';
import {
  type ActivityListEntry,
  getChapterActivityListData,
  getNumberOfActivitiesInChapter,
  getUnlockedChapterActivities,
} from '@/core/learner-api/display/activityLists';
import { isChapterCompleted, isChapterSuccess } from '@/core/model/chapter/progress';
import { isAdaptiveLesson } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Chapter } from '@/core/model/records/lessons';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { CaretDownIcon } from '@/design-system/icons/general/CaretDownIcon';
import { CaretUpIcon } from '@/design-system/icons/general/CaretUpIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { LessonSummaryActivityItem } from './LessonSummaryActivityItem';
import { type ChapterResult, LessonSummaryChapterCard } from './LessonSummaryChapterCard';

interface LessonSummaryChapterProps {
  readonly lesson: DecoratedLesson;
  readonly chapter: Chapter;
  readonly index: number;
  readonly currentChapterIndex: number;
  readonly isTitleHidden: boolean;
  readonly lessonActive?: LessonActive | null;
  readonly activityId?: string;
  readonly onItemPress?: () => void;
}

/**
 * Adaptive lessons are judged by position alone: with currentChapterIndex 2, chapters 0 and 1 are
 * 'success' and those from 2 on have no result, so 'failure' cannot occur there.
 */
const getResult = ({
  lesson,
  chapter,
  index,
  currentChapterIndex,
  lessonActive,
}: LessonSummaryChapterProps): ChapterResult => {
  // The service lets nobody on to the next level who has not passed the one before.
  if (isAdaptiveLesson(lesson)) return index < currentChapterIndex ? 'success' : undefined;
  // Has to come before the success check, or a chapter that is only half done could be shown as a
  // failure.
  if (!isChapterCompleted(chapter, lessonActive)) return undefined;
  return isChapterSuccess(chapter, lessonActive) ? 'success' : 'failure';
};

/** A chapter, and its activities: open for the one that is played. */
export const LessonSummaryChapter = (props: LessonSummaryChapterProps) => {
  const { lesson, chapter, index, currentChapterIndex, isTitleHidden, lessonActive, activityId } = props;
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const isCurrent = index === currentChapterIndex;
  const [isOpen, setIsOpen] = useState(isCurrent);
  // The value of isCurrent in the last render, kept so that a change can be noticed while
  // rendering.
  const [wasCurrent, setWasCurrent] = useState(isCurrent);
  // State is set during render, so React renders again before anything is shown. Updating
  // wasCurrent makes the condition false in that next pass; without it the component would loop. A
  // chapter that becomes current opens, while one that stops being current stays as the learner
  // left it.
  if (isCurrent !== wasCurrent) {
    setWasCurrent(isCurrent);
    if (isCurrent) setIsOpen(true);
  }
  const isAdaptive = isAdaptiveLesson(lesson);
  // With the title hidden there is no toggle either, so the rows must show whatever isOpen says.
  const hasRows = !isAdaptive && (isTitleHidden || isOpen);
  // Rows whose id is missing from this set are locked, except the one being played, which stays
  // open in any case.
  const unlocked = getUnlockedChapterActivities(chapter, lessonActive, activityId);
  // Decides only the toggle and its text: at zero there is no toggle.
  const count = getNumberOfActivitiesInChapter({ chapter, lessonActive });
  const Caret = isOpen ? CaretUpIcon : CaretDownIcon;

  const openChapter = (): void => {
    // Comes before the dispatch, so that a parent such as the drawer is asked to close before the
    // navigation starts.
    props.onItemPress?.();
    dispatch(goToLessonChapterStartPageSimple({ chapterIndex: index }));
  };
  const openActivity = ({ activity, activityIndex, contentType }: ActivityListEntry): void => {
    props.onItemPress?.();
    // A diagnostic is addressed by its contentType, passed as quizzName, and has no position.
    // Other activities need both their index and their contentType.
    dispatch(
      activity.type === 'diagnostic'
        ? goToLessonChapterDiagnosticSimple({ chapterIndex: index, quizzName: contentType })
        : goToLessonActivitySimple({ chapterIndex: index, contentIndex: activityIndex, contentType }),
    );
  };
  return (
    <View style={styles.chapter}>
      {!isTitleHidden && (
        <LessonSummaryChapterCard
          lesson={lesson}
          chapter={chapter}
          index={index}
          isCurrent={isCurrent}
          result={getResult(props)}
          lessonActive={lessonActive}
          onPress={isAdaptive ? undefined : openChapter}
        />
      )}
      {!isTitleHidden && !isAdaptive && count > 0 && (
        <Pressable
          role="button"
          aria-expanded={isOpen}
          onPress={() => setIsOpen(!isOpen)}
          style={styles.toggle}
        >
          <Text style={[styles.toggleText, { color: mainColor }]}>
            {t(`global-user:lesson.chapter.button.${isOpen ? 'close' : 'open'}`, { count })}
          </Text>
          <Caret size={16} color={mainColor} />
        </Pressable>
      )}
      {hasRows &&
        getChapterActivityListData(chapter, lessonActive).map((entry) => (
          <LessonSummaryActivityItem
            key={entry._id}
            entry={entry}
            lessonActive={lessonActive}
            isCurrent={entry._id === activityId}
            isLocked={entry._id !== activityId && !unlocked.has(entry._id)}
            onPress={() => openActivity(entry)}
          />
        ))}
    </View>
  );
};

const styles = StyleSheet.create({
  chapter: { gap: 4 },
  toggle: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
  toggleText: { ...Look.type.hint, fontWeight: '600' },
});
