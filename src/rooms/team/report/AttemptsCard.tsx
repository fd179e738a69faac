/*
 * Shows the completed attempts at one lesson, three of them until the list is expanded, and opens
 * an attempt in review mode when its row is pressed. The card filters the attempts it is given,
 * looks the lesson up in the store, and hands the outcome to the rows as isDisabled. An enabled
 * row dispatches the navigation with the ids that its own attempt carries. Whether the list is
 * expanded is local state of the card, so it is lost when the card unmounts.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { goToLesson } from '@/common/navigation/lesson/lessonNavigation';
import { getLessonFromId } from '@/core/model/lesson/sources';
import type { Id } from '@/core/model/records/common';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { CaretRightIcon } from '@/design-system/icons/general/CaretRightIcon';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { ProhibitIcon } from '@/design-system/icons/general/ProhibitIcon';
import { XCircleIcon } from '@/design-system/icons/general/XCircleIcon';
import { Alert } from '@/design-system/messages/Alert';
import { Look } from '@/design-system/tokens/look';
import dayjs from '@/i18n/dates';
import { humanizeDuration } from '@/i18n/durations';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';
import { FIGURE_COLORS } from '../cards/FigureCard';
import { ShowMoreButton } from '../cards/ShowMoreButton';
import { TeamCard } from '../cards/TeamCard';

interface AttemptProps {
  readonly attempt: LessonActive;
  readonly isDisabled: boolean;
}

const Attempt = ({ attempt, isDisabled }: AttemptProps) => {
  const t = useTranslate();
  const language = useLanguage();
  const dispatch = useAppDispatch();
  const { _id, _lessonId, _userId, startDate, timeSpent, score = 0, successRate = 0, stats } = attempt;
  // An attempt without stats gets the cross. The colour in the markup rests on the same
  // stats?.success test, so change both together or icon and colour will disagree.
  const ResultIcon = stats?.success ? CheckCircleIcon : XCircleIcon;
  const SideIcon = isDisabled ? ProhibitIcon : CaretRightIcon;
  // A missing score or success rate reads as 0 through the defaults above, and the rate is
  // rounded: 66.6 becomes "67%".
  const facts = [
    humanizeDuration(timeSpent, language),
    t('global-user:pointsWithCount', { count: score }),
    `${Math.round(successRate)}%`,
  ];
  // The reviewed user is the one recorded on the attempt, not the person who is signed in.
  const review = (): void => {
    dispatch(
      goToLesson({
        lessonId: _lessonId,
        soloMode: true,
        reviewMode: true,
        reviewedUserId: _userId,
        reviewedLessonActiveId: _id,
      }),
    );
  };
  return (
    <Pressable
      role="button"
      disabled={isDisabled}
      onPress={review}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <ResultIcon size={30} weight="fill" color={FIGURE_COLORS[stats?.success ? 'success' : 'danger']} />
      <View style={styles.texts}>
        <Text style={styles.date}>{dayjs(startDate).locale(language).format('LLL')}</Text>
        <Text style={styles.facts}>{facts.join(' · ')}</Text>
      </View>
      <SideIcon size={isDisabled ? 24 : 18} color={Look.color.hint} />
    </Pressable>
  );
};

/**
 * Counted after the filter: five completed attempts give three rows and the button, three give no
 * button.
 */
const SHOWN_AT_FIRST = 3;

/**
 * Either sign is enough, so an attempt with achieved at 100 passes without stats. With achieved at
 * 80 and no stats it is left out.
 */
const isCompleted = ({ achieved, stats }: LessonActive): boolean =>
  achieved === 100 || stats?.progressInPercent === 100;

interface AttemptsCardProps {
  readonly lessonId: Id;
  /**
   * The order is kept as given, so the caller decides which attempts are the first three.
   */
  readonly attempts: readonly LessonActive[];
}

/** The times that a learner went through a capsule. Managers look into those of capsules that they may do too. */
export const AttemptsCard = ({ lessonId, attempts }: AttemptsCardProps) => {
  const t = useTranslate();
  const canOpen = useAppSelector((state) => Boolean(getLessonFromId(state, lessonId)));
  const [areAllShown, setAreAllShown] = useState(false);
  const completed = attempts.filter(isCompleted);
  // This return must stay below the hooks, which React needs to run in the same order on each
  // render. It drops the whole card, title and warning included.
  if (!completed.length) return null;
  return (
    <TeamCard title={t('global-user:team.managerCapsule.allCompletedAttempts')}>
      {!canOpen && (
        <Alert
          type="warning"
          size="medium"
          label={t('global-user:team.managerCapsule.noAttempAccessWarning')}
        />
      )}
      {completed.slice(0, areAllShown ? undefined : SHOWN_AT_FIRST).map((attempt) => (
        <Attempt key={attempt._id ?? attempt.startDate} attempt={attempt} isDisabled={!canOpen} />
      ))}
      {completed.length > SHOWN_AT_FIRST && (
        <ShowMoreButton isExpanded={areAllShown} onToggle={() => setAreAllShown(!areAllShown)} />
      )}
    </TeamCard>
  );
};

const styles = StyleSheet.create({
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 12 },
  pressed: { opacity: 0.6 },
  texts: { flex: 1 },
  date: { ...Look.type.text, fontWeight: '600', color: Look.color.text },
  facts: { ...Look.type.hint, color: Look.color.hint },
});
