import { StyleSheet } from 'react-native';
import { LessonListWithTitle } from '@/common/cards/lessons/LessonListWithTitle';
import { goToLessonList } from '@/common/navigation/navigationThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import { CONTENT_FILTERS } from '@/core/model/category/contentFilters';
import { listOf } from '@/core/model/collections';
import { getUnAchievedEphemeralLessons } from '@/core/model/lesson/lists';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';

const SHOWN = 3;

/** Lessons that will be gone soon. */
export const EphemeralCapsulesWidget = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const lessons = useAppSelector(getUnAchievedEphemeralLessons);
  return (
    <LessonListWithTitle
      title={t('global-user:widgets.ephemeralCapsules.title')}
      lessons={listOf(lessons)}
      mainColor={mainColor}
      maxNbrOfItems={SHOWN}
      onShowMorePress={() => dispatch(goToLessonList({ social: CONTENT_FILTERS.EPHEMERAL_CAPSULES }))}
      style={styles.list}
    />
  );
};

const styles = StyleSheet.create({ list: { paddingHorizontal: 16 } });
