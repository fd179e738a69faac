/*
 * Shows the lessons that pass the current filters, under a title taken from one of those filters.
 * A single filter key ties the page together: the selectors read by it, and the button, the
 * sidebar and the list receive it, so a change made in one place shows in the others.
 */
import { StyleSheet, View } from 'react-native';
import { getFilters, isDesktop } from '@/app/context/appContextSelectors';
import { DesktopLayout } from '@/app/page/DesktopLayout';
import { PageHeader } from '@/app/page/PageHeader';
import { hasLxpOption } from '@/config/memberConfig';
import { getLessonFilterLabel } from '@/learner-api/display/lessonDisplay';
import { FILTER_KEYS, MAIN_FILTERS } from '@/learner-api/lists/filterKeys';
import { getAllFilteredLessons } from '@/model/lesson/lists';
import { useAppSelector } from '@/store/hooks';
import { AllContents } from './AllContents';
import { FiltersButton } from './filters/FiltersButton';
import { FiltersSidebar } from './filters/FiltersSidebar';

/**
 * Using another key in just one of the places below would let the filters and the list drift
 * apart.
 */
const filterKey = FILTER_KEYS.LESSON_LIST;

/** All capsules of a selection. */
export default function LessonList() {
  // The filter's value is cast, not checked; undefined stands for no such filter.
  const social = useAppSelector((state) => getFilters(state, filterKey).get('social')) as string | undefined;
  const lessons = useAppSelector((state) => getAllFilteredLessons(state, filterKey));
  const hasTypes = useAppSelector(hasLxpOption);
  const hasSidebar = useAppSelector(isDesktop);
  // Content types are hidden in any case, lesson types unless the option is on. Button and sidebar
  // get the same list, so both screen sizes offer the same filters.
  const hidden = [MAIN_FILTERS.CONTENT_TYPES, ...(hasTypes ? [] : [MAIN_FILTERS.LESSON_TYPES])];
  return (
    <View style={styles.page}>
      <PageHeader title={getLessonFilterLabel(social)} />
      {!hasSidebar && <FiltersButton filterKey={filterKey} hidden={hidden} style={styles.filters} />}
      <DesktopLayout renderSidebar={<FiltersSidebar filterKey={filterKey} hidden={hidden} />}>
        <AllContents lessons={lessons} filterKey={filterKey} />
      </DesktopLayout>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  filters: { alignSelf: 'flex-start', marginStart: 16, marginTop: 8 },
});
