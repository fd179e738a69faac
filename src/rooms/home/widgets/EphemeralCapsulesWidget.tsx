/*
 * Shows the learner's unachieved ephemeral lessons, or nothing when there are none. Large windows
 * get a title above a grid of cards, small ones a titled list of rows. Both share the same
 * lessons, title and link, which opens the lesson list filtered to ephemeral capsules.
 */
import { StyleSheet, View } from 'react-native';
import { LessonCardGrid } from '@/common/cards/lessons/LessonCardGrid';
import { LessonListWithTitle } from '@/common/cards/lessons/LessonListWithTitle';
import { goToLessonList } from '@/common/navigation/navigationThunks';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { CONTENT_FILTERS } from '@/core/model/category/contentFilters';
import { listOf } from '@/core/model/collections';
import { getUnAchievedEphemeralLessons } from '@/core/model/lesson/lists';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * For small windows. The whole list is handed over along with this limit, so the list component
 * does the cutting itself.
 */
const ROWS = 3;
/**
 * For large windows, where the lessons are cut here before they reach the grid.
 */
const CARDS = 2;

/** Lessons that will be gone soon. */
export const EphemeralCapsulesWidget = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  // Turned into a list first, because the length check and the slice below need one.
  const lessons = listOf(useAppSelector(getUnAchievedEphemeralLessons));
  const title = t('global-user:widgets.ephemeralCapsules.title');
  const openList = () => dispatch(goToLessonList({ social: CONTENT_FILTERS.EPHEMERAL_CAPSULES }));
  // Comes before either layout, so no title stands above an empty place.
  if (!lessons.length) return null;
  return isLarge ? (
    <View style={styles.section}>
      <TitleWithShowMore title={title} color={mainColor} onShowMorePress={openList} />
      <LessonCardGrid lessons={lessons.slice(0, CARDS)} />
    </View>
  ) : (
    <LessonListWithTitle
      title={title}
      lessons={lessons}
      mainColor={mainColor}
      maxNbrOfItems={ROWS}
      onShowMorePress={openList}
      style={styles.list}
    />
  );
};

const styles = StyleSheet.create({
  section: { gap: 14, paddingHorizontal: 30 },
  list: { paddingHorizontal: 16 },
});
