/*
 * Draws a wrapping row of small facts, each an icon with a text. The duration is there for each
 * lesson, while points, countdown and battle join only when they apply. LessonFactsLine picks the
 * facts and their words, and Fact gives them one look.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getLessonPoints, isBattle } from '@/core/model/lesson/getters';
import { getReadableDuration } from '@/core/model/lesson/readableDuration';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { CalendarBlankIcon } from '@/design-system/icons/general/CalendarBlankIcon';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { TrophyIcon } from '@/design-system/icons/general/TrophyIcon';
import { TvlBattleIcon } from '@/design-system/icons/product/TvlBattleIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';
import { useSessionCountdown } from './useSessionCountdown';

/**
 * Shared because the icon takes its colour as a prop and the text takes it from a style; the two
 * should match.
 */
const INK = Look.color.hint;

const Fact = ({ Icon, text }: { readonly Icon: IconComponent; readonly text: string }) => (
  <View style={styles.fact}>
    <Icon size={14} color={INK} />
    <Text numberOfLines={1} style={styles.text}>
      {text}
    </Text>
  </View>
);

/** How long a lesson takes, what it gives and when it is. Breaks only between facts. */
export const LessonFactsLine = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const t = useTranslate();
  const language = useLanguage();
  // Compared with 0 below, not used as a condition itself: a bare 0 would be handed to React
  // Native as text outside a Text element, which fails.
  const points = getLessonPoints(lesson);
  // An empty result leaves the calendar fact out.
  const countdown = useSessionCountdown(lesson);
  return (
    <View style={styles.line}>
      <Fact Icon={ClockIcon} text={String(getReadableDuration(lesson, language))} />
      {points > 0 && <Fact Icon={TrophyIcon} text={t('global-user:pointsWithCount', { count: points })} />}
      {countdown && <Fact Icon={CalendarBlankIcon} text={countdown} />}
      {isBattle(lesson) && <Fact Icon={TvlBattleIcon} text={t('global-user:lesson.battle.battle')} />}
    </View>
  );
};

/**
 * The gap of 12 between facts is wider than the 5 inside one, so each icon reads as part of its
 * own text.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 4 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  text: { ...Look.type.fact, color: INK },
});
