import { StyleSheet, Text, View } from 'react-native';
import { getLessonTypeIcon, getLessonTypeLabel } from '@/core/learner-api/display/lessonDisplay';
import { selectAllCategories } from '@/core/model/category/categories';
import { getLessonCategories } from '@/core/model/lesson/groupings';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/** "Microlearning · Safety": the form of a lesson, and what it belongs to. */
export const LessonKind = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const t = useTranslate();
  const categories = useAppSelector(selectAllCategories);
  const Icon = getLessonTypeIcon(lesson.type);
  const typeLabel = getLessonTypeLabel(lesson.type);
  const [first] = getLessonCategories(lesson, categories);
  const words = [typeLabel && t(typeLabel), first?.name].filter(Boolean).join(' · ');
  if (!words) return null;
  return (
    <View style={styles.line}>
      {Icon && <Icon size={14} color={Look.color.hint} />}
      <Text numberOfLines={1} style={styles.text}>
        {words}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4, maxWidth: '100%' },
  text: { flexShrink: 1, ...Look.type.fact, color: Look.color.hint },
});
