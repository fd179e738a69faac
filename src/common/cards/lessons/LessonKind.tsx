/*
 * Writes one line about a lesson from up to three words, joined by dots: its form, its first
 * category and its authors. The form's icon stands in front. Parts that are missing fall out
 * before joining, so no stray dots appear.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getLessonTypeIcon, getLessonTypeLabel } from '@/core/learner-api/display/lessonDisplay';
import { selectAllCategories } from '@/core/model/category/categories';
import { isSessionLesson } from '@/core/model/lesson/getters';
import { getLessonCategories } from '@/core/model/lesson/groupings';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { useLessonAuthors } from './useLessonAuthors';

interface LessonKindProps {
  readonly lesson: DecoratedLesson;
  /** Names who made it, where the organisation wants that: the drawing alone then tells the form. */
  readonly hasAuthor?: boolean;
}

/** "Microlearning · Safety": the form of a lesson, and what it belongs to. */
export const LessonKind = ({ lesson, hasAuthor = false }: LessonKindProps) => {
  const t = useTranslate();
  const authors = useLessonAuthors(lesson)
    .map(({ alias }) => alias)
    .join(', ');
  // False or an empty string when no author is to be named; both are filtered out below. Session
  // lessons never name one here.
  const author = hasAuthor && !isSessionLesson(lesson) && authors;
  const categories = useAppSelector(selectAllCategories);
  const Icon = getLessonTypeIcon(lesson.type);
  const typeLabel = getLessonTypeLabel(lesson.type);
  // Only the first category is shown. The list may be empty, which is why its name is read with a
  // question mark.
  const [first] = getLessonCategories(lesson, categories);
  const type = typeLabel && t(typeLabel);
  // The form's word is dropped only when there is both an author and an icon to stand in for it.
  // With both the line reads "Safety · author"; without an icon it is "Microlearning · Safety ·
  // author".
  const words = [!(author && Icon) && type, first?.name, author].filter(Boolean).join(' · ');
  // Without words the icon is left out too.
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
