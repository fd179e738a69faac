import { StyleSheet, Text, View } from 'react-native';
import { isAdaptiveLesson } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { LessonActive } from '@/core/model/records/progress';
import { SmileyIcon } from '@/design-system/icons/general/SmileyIcon';
import { SmileySadIcon } from '@/design-system/icons/general/SmileySadIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { getValidationResultLabel } from './labels';

interface AchievementCardProps {
  readonly lesson: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  readonly isSucceeded: boolean;
}

export const AchievementCard = ({ lesson, lessonActive, isSucceeded }: AchievementCardProps) => {
  const t = useTranslate();
  const tone = isSucceeded ? 'success' : 'warning';
  const Icon = isSucceeded ? SmileyIcon : SmileySadIcon;
  const title = t(`global-user:lesson.finish.capsule${isSucceeded ? 'Validated' : 'Failed'}Small`);
  return (
    <View
      role="status"
      style={[
        styles.card,
        {
          borderColor: Tokens.color.border[tone].secondary,
          backgroundColor: Tokens.color.background[tone].default,
        },
      ]}
    >
      <Icon size={52} weight="fill" color={Tokens.color.icon[tone].secondary} />
      <View style={styles.texts}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {isSucceeded && !isAdaptiveLesson(lesson) && (
          <Text style={styles.text}>{getValidationResultLabel(lessonActive, lesson)}</Text>
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    minHeight: 84,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 18,
    borderWidth: 1,
    borderRadius: Tokens.radius.xl,
  },
  texts: { flex: 1, gap: 4 },
  title: { ...Look.type.title, fontWeight: 'bold' },
  text: Look.type.text,
});
