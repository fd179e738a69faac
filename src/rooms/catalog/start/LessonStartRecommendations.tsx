/*
 * Lists a few recommended lessons under a heading and a short description. The list comes from the
 * store by lesson id, and a press on a row dispatches a navigation thunk with that row's id. It
 * keeps no state of its own.
 */
import { StyleSheet, Text, View } from 'react-native';
import { LessonListItem } from '@/common/cards/lessons/LessonListItem';
import { pushStartLessonPage } from '@/common/navigation/navigationThunks';
import { getRecommendedLessons } from '@/core/learner-api/lessons/recommendedLessons';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * Upper limit, not a fixed number: of six recommendations the first four appear in the selector's
 * order, and of two both do. The rest are not mentioned.
 */
const SHOWN = 4;

/** Lessons that belong to this one. Each opens a page of its own, so that the way back leads here. */
export const LessonStartRecommendations = ({ lessonId }: { readonly lessonId: Id }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const lessons = useAppSelector((state) => getRecommendedLessons(state, lessonId));
  // Without recommendations the heading and description go too, so no title stands over an empty
  // list. The check comes after the hooks, which have to run on each render.
  if (!lessons.length) return null;
  return (
    <View>
      <Text role="heading" aria-level={2} style={styles.title}>
        {t('global-user:recommendation.title')}
      </Text>
      <Text style={styles.description}>{t('global-user:recommendation.description')}</Text>
      {lessons.slice(0, SHOWN).map((lesson) => (
        <LessonListItem
          key={lesson._id}
          lesson={lesson}
          onPress={() => dispatch(pushStartLessonPage(lesson._id))}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  title: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  description: { marginTop: 4, marginBottom: 8, ...Look.type.hint, color: Look.color.hint },
});
