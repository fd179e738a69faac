/*
 * Shows the header of a lesson step in two layouts, chosen by hasSummaryButton. With it, the bar
 * is white, starts with the summary button and has a progress line below; without it, the bar has
 * the main color, a labelled way out and, in browsers, the keyboard help. The lesson, its record
 * and activityId give the position, the count and the list entry, which the title, the line, the
 * icon and the comment button share. Leaving goes through useLeaveLesson, whose leave serves both
 * the bar and the phone's back button.
 */
import { StyleSheet, Text, View } from 'react-native';
import { UnseenTitle } from '@/common/page/UnseenTitle';
import { getDesign } from '@/core/context/design/designSelectors';
import {
  getCurrentActivityIndexInLesson,
  getLessonActivityListData,
  getNumberOfActivitiesInLesson,
} from '@/core/learner-api/display/activityLists';
import { isAdaptiveLesson } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppSelector } from '@/core/store/hooks';
import { AccessibleTouchable } from '@/design-system/base/AccessibleTouchable';
import { ArrowLeftIcon } from '@/design-system/icons/general/ArrowLeftIcon';
import { ListIcon } from '@/design-system/icons/general/ListIcon';
import { Look } from '@/design-system/tokens/look';
import { BAR_MAX_FONT_MULTIPLIER } from '@/design-system/typography/fontTokens';
import { useTranslate } from '@/i18n/useTranslate';
import { isBrowserBuild } from '@/platform/isBrowserBuild';
import { QuizzTypeIcon } from '@/rooms/player/questions/QuizzTypeIcon';
import { useLeaveLesson } from '@/rooms/player/stack/leaveLesson';
import { useBackButton } from '@/rooms/player/stack/useBackButton';
import { ActivityProgress } from './ActivityProgress';
import { CommentButton } from './CommentButton';
import { HeaderLessonButtonHelp } from './HeaderLessonButtonHelp';

interface HeaderLessonChapterProps {
  readonly lesson?: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  /**
   * Handed on to CommentButton, which looks the chapter up with it; the position shown does not
   * depend on it.
   */
  readonly chapterIndex: number;
  /**
   * Without it, or with an id that is not in the lesson's list, no entry is found: the type icon
   * gets no content and CommentButton shows nothing.
   */
  readonly activityId?: string;
  /** The phone's back button then leads there, not out of the lesson. */
  readonly hasStepBehind: boolean;
  /** Phones and tablets open the summary from here; wider windows always show it. */
  readonly hasSummaryButton: boolean;
  readonly onToggleSummary: () => void;
}

/** Where the learner is in the lesson, and the way out or to the summary. */
export const HeaderLessonChapter = ({
  lesson,
  lessonActive,
  chapterIndex,
  activityId,
  hasStepBehind,
  hasSummaryButton,
  onToggleSummary,
}: HeaderLessonChapterProps) => {
  const t = useTranslate();
  // Both colors come from the design, mainColorText being the one used on top of mainColor.
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const { canLeave, leave, remainingText, confirmation } = useLeaveLesson({ lesson, lessonActive });
  // The back button is taken over only if three things hold: the lesson may be left, there is a
  // remaining time to show, and no earlier step is behind. Otherwise undefined is passed. The hook
  // itself runs on each render, as hooks have to.
  useBackButton(canLeave && remainingText && !hasStepBehind ? leave : undefined);
  // Must stay below the hooks. The lesson may come in a later render, and a return above them
  // would change how many hooks run between the two.
  if (!lesson) return null;

  // The service chooses what an adaptive lesson asks next: its questions have no order to be at a place in.
  const position = isAdaptiveLesson(lesson)
    ? -1
    : getCurrentActivityIndexInLesson({ lesson, lessonActive, activityId });
  // The position counts from 0 and the text from 1: position 2 with a count of 8 is shown as 3 of
  // 8. At -1 the visible heading gives way to UnseenTitle, and ActivityProgress draws an empty
  // line.
  const count = getNumberOfActivitiesInLesson({ lesson, lessonActive });
  const entry = getLessonActivityListData(lesson, lessonActive).find(({ _id }) => _id === activityId);
  // Has to match the background chosen below: the main color on white, or mainColorText on the
  // main color.
  const ink = hasSummaryButton ? mainColor : mainColorText;

  // In the layout with the summary button, the bar holds no way out even if canLeave is true; in
  // the other, the start of the bar stays empty if canLeave is false. The remaining time is shown
  // bare in the first and within a longer sentence in the second. The confirmation comes from the
  // same hook as leave and stands outside both branches, so it is mounted whichever way leave was
  // called.
  return (
    <View style={{ backgroundColor: hasSummaryButton ? 'white' : mainColor }}>
      <View style={styles.bar}>
        {hasSummaryButton ? (
          <AccessibleTouchable
            accessibilityRole="button"
            accessibilityLabel={t('global-user:summary')}
            accessibilityHint={t('global-user:summary')}
            onPress={onToggleSummary}
            customWrapperStyle={styles.button}
          >
            <ListIcon size={24} color={ink} />
          </AccessibleTouchable>
        ) : (
          canLeave && (
            <AccessibleTouchable
              accessibilityRole="button"
              accessibilityLabel={t('global-user:lesson.close.quit')}
              onPress={leave}
              customWrapperStyle={[styles.button, styles.leave]}
            >
              <ArrowLeftIcon size={20} color={ink} />
              <Text style={[styles.leaveText, { color: ink }]}>{t('global-user:lesson.close.quit')}</Text>
            </AccessibleTouchable>
          )
        )}
        <View style={styles.middle}>
          {position >= 0 ? (
            <Text
              role="heading"
              aria-level={1}
              aria-live="polite"
              maxFontSizeMultiplier={BAR_MAX_FONT_MULTIPLIER}
              style={[styles.title, { color: ink }]}
            >
              {t('global-user:lesson.chapter.activityProgress', {
                indexActivities: position + 1,
                countActivities: count,
              })}
            </Text>
          ) : (
            <UnseenTitle title={lesson.title ?? ''} />
          )}
          {/* In wide windows it stands above the question, with its name. */}
          {hasSummaryButton && <QuizzTypeIcon quizz={entry?.content} hideLabel />}
        </View>
        <View style={[styles.button, styles.end]}>
          {remainingText && (
            <Text maxFontSizeMultiplier={BAR_MAX_FONT_MULTIPLIER} style={[styles.title, { color: ink }]}>
              {hasSummaryButton
                ? remainingText
                : t('global-user:lesson.finish.timeRemainingLong', { duration: remainingText })}
            </Text>
          )}
          <CommentButton
            lesson={lesson}
            lessonActive={lessonActive}
            chapterIndex={chapterIndex}
            entry={entry}
            isLarge={!hasSummaryButton}
          />
          {!hasSummaryButton && isBrowserBuild && <HeaderLessonButtonHelp mainTextColor={ink} />}
        </View>
      </View>
      {/* Beside a wide window's header the summary shows the progress. */}
      {hasSummaryButton && <ActivityProgress position={position} count={count} color={mainColor} />}
      {confirmation}
    </View>
  );
};

/**
 * The middle takes what the two ends leave over, so the title is centered in the window only while
 * both ends are equally wide. The end group joins button and end: it keeps the least width of 60
 * but sets its children in a row.
 */
const styles = StyleSheet.create({
  bar: { minHeight: 50, flexDirection: 'row', alignItems: 'center' },
  button: { minWidth: 60, alignItems: 'center', justifyContent: 'center' },
  leave: { flexDirection: 'row', gap: 8, paddingHorizontal: 16 },
  leaveText: { ...Look.type.text, fontWeight: '600' },
  middle: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10 },
  title: { ...Look.type.text, fontWeight: '600' },
  end: { flexDirection: 'row', gap: 4, paddingEnd: 12 },
});
