/*
 * Reads the unachieved ephemeral lessons from the store and passes them, as a plain list, to the
 * titled lesson list. "Show more" opens the lesson list with the matching content filter. An empty
 * collection is not handled here but passed on as an empty list.
 */
import { StyleSheet } from 'react-native';
import { goToLessonList } from '@/app/navigation/navigationThunks';
import { LessonListWithTitle } from '@/catalog/cards/LessonListWithTitle';
import { getMainColor } from '@/design-system/design/designSelectors';
import { useTranslate } from '@/i18n/useTranslate';
import { CONTENT_FILTERS } from '@/model/category/contentFilters';
import { listOf } from '@/model/collections';
import { getUnAchievedEphemeralLessons } from '@/model/lesson/lists';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/**
 * Only a limit for the list component: it receives all the lessons and this number beside them.
 */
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
