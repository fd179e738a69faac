/*
 * Shows the capsules that pass the filters stored under one key, with the controls to change those
 * filters. The route's params do not reach the list directly: useFiltersInAddress brings them into
 * the store, and the selectors read them from there. The social filter also gives the page its
 * title and decides whether the list is narrowed once more.
 */
import { StyleSheet, View } from 'react-native';
import { AllContents } from '@/common/cards/AllContents';
import { FiltersButton } from '@/common/cards/filters/FiltersButton';
import { FiltersSidebar } from '@/common/cards/filters/FiltersSidebar';
import type { ScreenProps } from '@/common/navigation/screenParams';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { PageHeader } from '@/common/page/PageHeader';
import { getFilters, isDesktop, isLargeScreen } from '@/core/context/appContextSelectors';
import { hasLxpOption } from '@/core/context/configuration/memberConfig';
import { getLessonFilterLabel } from '@/core/learner-api/display/lessonDisplay';
import { FILTER_KEYS, MAIN_FILTERS } from '@/core/learner-api/lists/filterKeys';
import { CONTENT_FILTERS } from '@/core/model/category/contentFilters';
import { countItems } from '@/core/model/collections';
import { filterLessonsOnlyAvailableInTracks, getAllFilteredLessons } from '@/core/model/lesson/lists';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { useFiltersInAddress } from './useFiltersInAddress';

/**
 * The address hook, the selectors, the button, the sidebar and the list all share this key. With a
 * different one in any of them, a choice made there would not narrow this list.
 */
const filterKey = FILTER_KEYS.LESSON_LIST;
const { ACHIEVED, ACTIVE, COMMUNITIES, EPHEMERAL_CAPSULES, FAVORITE, FOR_ME } = CONTENT_FILTERS;
/** They hold what the learner has, was given or will lose, wherever it came from. */
const PERSONAL: readonly (string | undefined)[] = [
  ACHIEVED,
  ACTIVE,
  COMMUNITIES,
  EPHEMERAL_CAPSULES,
  FAVORITE,
  FOR_ME,
];

/** All capsules of a selection. */
export default function LessonList({ route }: ScreenProps<'LessonList'>) {
  // Takes the params over in a layout effect, so a first render may still use the former filters;
  // the change in the store renders the list again before it is painted.
  useFiltersInAddress(filterKey, route.params);
  const t = useTranslate();
  const social = useAppSelector((state) => getFilters(state, filterKey).get('social')) as string | undefined;
  const found = useAppSelector((state) => getAllFilteredLessons(state, filterKey));
  // With FAVORITE chosen, everything found stays. With no social filter the value is undefined,
  // which PERSONAL does not hold, so the narrowing applies.
  const lessons = PERSONAL.includes(social) ? found : filterLessonsOnlyAvailableInTracks(found);
  const hasTypes = useAppSelector(hasLxpOption);
  // Governs only the button here; the sidebar is handed to DesktopLayout either way.
  const hasSidebar = useAppSelector(isDesktop);
  const isLarge = useAppSelector(isLargeScreen);
  // Content types are hidden for everyone, lesson types only without the option: one entry with
  // it, two without.
  const hidden = [MAIN_FILTERS.CONTENT_TYPES, ...(hasTypes ? [] : [MAIN_FILTERS.LESSON_TYPES])];
  return (
    <View style={styles.page}>
      <PageHeader title={getLessonFilterLabel(social, t)} />
      {!hasSidebar && (
        <FiltersButton
          filterKey={filterKey}
          hidden={hidden}
          lessonCount={countItems(lessons)}
          style={[styles.filters, isLarge && styles.largeFilters]}
        />
      )}
      <DesktopLayout renderSidebar={<FiltersSidebar filterKey={filterKey} hidden={hidden} />}>
        <AllContents lessons={lessons} filterKey={filterKey} />
      </DesktopLayout>
    </View>
  );
}

/**
 * On large screens the start margin of 30 replaces the 16, and the top margin stays.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.page },
  filters: { alignSelf: 'flex-start', marginStart: 16, marginTop: 8 },
  largeFilters: { marginStart: 30 },
});
