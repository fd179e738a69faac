/*
 * Renders one row of the lesson summary: an icon for how the activity went, its label as plain
 * text, and a press that is handed back to the parent. The lock comes from the parent and outranks
 * the result, so a locked row shows the padlock even where an answer exists. Otherwise the state
 * from getActivityState picks the mark, its colour and the words added for screen readers.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { type ActivityListEntry, getActivityLabelToDisplay } from '@/core/learner-api/display/activityLists';
import { getContentTypeIcon } from '@/core/learner-api/display/contentTypes';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppSelector } from '@/core/store/hooks';
import { alpha } from '@/design-system/design/colorRules';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { LockSimpleIcon } from '@/design-system/icons/general/LockSimpleIcon';
import { XCircleIcon } from '@/design-system/icons/general/XCircleIcon';
import { alignStart } from '@/design-system/layoutDirection';
import { Look } from '@/design-system/tokens/look';
import type { KnownKey } from '@/i18n/textKeys';
import { useTranslate } from '@/i18n/useTranslate';
import { type ActivityState, getActivityState } from './activityState';

interface LessonSummaryActivityItemProps {
  readonly entry: ActivityListEntry;
  readonly lessonActive?: LessonActive | null;
  readonly isCurrent: boolean;
  readonly isLocked: boolean;
  readonly onPress: () => void;
}

const ICON = 22;

/**
 * 'open' is left out because its icon depends on the content type and the lock. A state added to
 * ActivityState fails type checking here until it has a mark.
 */
const MARKS: Readonly<Record<Exclude<ActivityState, 'open'>, readonly [typeof CheckCircleIcon, string]>> = {
  given: [CheckCircleIcon, Look.color.hint],
  right: [CheckCircleIcon, Look.color.success],
  wrong: [XCircleIcon, Look.color.danger],
};

/**
 * Being Partial, this table has no entry for 'open': the lookup gives undefined and the label is
 * read out alone. A new state without words here is not reported by the type check.
 */
const SPOKEN: Readonly<Partial<Record<ActivityState, KnownKey>>> = {
  given: 'global-user:completed',
  right: 'global-user:lesson.chapter.quizz.goodAnswerTitle',
  wrong: 'global-user:lesson.chapter.quizz.badAnswerTitle',
};

/** Texts of questions are markdown: a row shows their words. */
const toPlainText = (text: string): string => text.replace(/[*_#`]/g, '').trim();

/** One page or question in the summary. */
export const LessonSummaryActivityItem = ({
  entry,
  lessonActive,
  isCurrent,
  isLocked,
  onPress,
}: LessonSummaryActivityItemProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Forcing 'open' keeps a locked row away from MARKS and SPOKEN, so it neither shows nor
  // announces a result.
  const state = isLocked ? 'open' : getActivityState(entry, lessonActive);
  const TypeIcon = isLocked ? LockSimpleIcon : getContentTypeIcon(entry.activity.type);
  // A wrong answer gives the filled cross in the danger colour; an unlocked question without a
  // result gives its type icon in the text colour, at regular weight.
  const [Icon, iconColor] =
    state === 'open' ? [TypeIcon, isLocked ? Look.color.faint : Look.color.text] : MARKS[state];
  // Cleaned once for both the visible and the spoken label. Marks inside words go too: "**Why**
  // x_1?" becomes "Why x1?".
  const label = toPlainText(getActivityLabelToDisplay(entry));
  const spokenState = SPOKEN[state];
  return (
    <Pressable
      role="button"
      aria-label={spokenState ? `${label}, ${t(spokenState)}` : label}
      aria-disabled={isLocked}
      aria-current={isCurrent ? 'step' : undefined}
      disabled={isLocked}
      onPress={onPress}
      style={[styles.row, isCurrent && { backgroundColor: alpha(mainColor, 0.1) }]}
    >
      <Icon size={ICON} weight={state === 'open' ? 'regular' : 'fill'} color={iconColor} />
      <Text numberOfLines={2} style={[styles.label, isLocked && styles.locked, isCurrent && styles.current]}>
        {label}
      </Text>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: Look.corner.field,
  },
  label: { flex: 1, ...alignStart, ...Look.type.hint, color: Look.color.text },
  locked: { color: Look.color.hint },
  current: { fontWeight: 'bold' },
});
