import { StyleSheet, Text, View } from 'react-native';
import { getLessonPoints, getReadableDuration, isBattle } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { StarIcon } from '@/design-system/icons/general/StarIcon';
import { TvlBattleIcon } from '@/design-system/icons/product/TvlBattleIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

const INK = Look.color.hint;

/** How long a lesson takes and what it gives. */
export const LessonFactsLine = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const t = useTranslate();
  const points = getLessonPoints(lesson);
  return (
    <View style={styles.line}>
      <ClockIcon size={14} color={INK} />
      <Text style={styles.text}>{getReadableDuration(lesson)}</Text>
      {points > 0 && (
        <>
          <StarIcon size={14} color={INK} />
          <Text style={styles.text}>{t('global-user:pointsWithCount', { count: points })}</Text>
        </>
      )}
      {isBattle(lesson) && (
        <>
          <TvlBattleIcon size={14} color={INK} />
          <Text style={styles.text}>{t('global-user:lesson.battle.battle')}</Text>
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  text: { ...Look.type.fact, color: INK, marginEnd: 8 },
});
