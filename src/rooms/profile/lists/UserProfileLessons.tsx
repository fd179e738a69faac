/*
 * Shows the lessons that a profile has created, narrowed by filters from the store. The selectors
 * work in two stages, first the profile's available lessons, then those that pass the filters.
 * Without any created lesson the shared empty page appears; otherwise the filters stand in a
 * sidebar on desktop or behind a button elsewhere.
 */
import { StyleSheet, View } from 'react-native';
import { AllContents } from '@/common/cards/AllContents';
import { FiltersButton } from '@/common/cards/filters/FiltersButton';
import { FiltersSidebar } from '@/common/cards/filters/FiltersSidebar';
import { goBack } from '@/common/navigation/navigationService';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { PageHeader } from '@/common/page/PageHeader';
import { isDesktop, isLargeScreen } from '@/core/context/appContextSelectors';
import { resetFilters } from '@/core/context/filterActions';
import { FILTER_KEYS, MAIN_FILTERS } from '@/core/learner-api/lists/filterKeys';
import { filterLessonsWithFilters } from '@/core/model/lesson/lists';
import { getAvailableProfileLessons } from '@/core/model/user/profileSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { refreshUserProfileLessons } from '../profileRefreshes';
import { getListTitleKey } from './listTitles';
import { ProfileListPage } from './ProfileListPage';
import { useProfileList } from './useProfileList';

/**
 * One key ties the button, the sidebar, the filtering and the reset together. With different keys,
 * a choice made in the controls would not reach the list.
 */
const filterKey = FILTER_KEYS.PROFILE_LESSON_LIST;
/**
 * Given to both the button and the sidebar, so the two offer the same filters.
 */
const HIDDEN = [MAIN_FILTERS.CONTENT_TYPES, MAIN_FILTERS.CATEGORY, MAIN_FILTERS.SUBCATEGORY];

export default function UserProfileLessons() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { profileId, isOwn, refreshing } = useProfileList(refreshUserProfileLessons);
  const created = useAppSelector((state) => getAvailableProfileLessons(state, profileId));
  const lessons = useAppSelector((state) => filterLessonsWithFilters(state, filterKey, created));
  const hasSidebar = useAppSelector(isDesktop);
  const isLarge = useAppSelector(isLargeScreen);
  // The filters live in the store and outlast this page. They are reset before going back, or the
  // next visit would open with a list already narrowed.
  const leave = (): void => {
    dispatch(resetFilters({ filterKey }));
    goBack();
  };
  const title = t(getListTitleKey('lessons', isOwn));
  // Tests the list before filtering. If 5 lessons exist and the filters let none through, the page
  // below must stay, as it has the controls to loosen them again.
  if (!created.length)
    return (
      <ProfileListPage
        title={title}
        Icon={TvlCapsuleIcon}
        isEmpty
        emptyTextKey="userProfile.noContent.title"
        refreshing={refreshing}
      />
    );
  return (
    <View style={styles.page}>
      <PageHeader title={title} onBackPress={leave} />
      {!hasSidebar && (
        <FiltersButton
          filterKey={filterKey}
          hidden={HIDDEN}
          style={[styles.filters, isLarge && styles.largeFilters]}
        />
      )}
      <DesktopLayout renderSidebar={<FiltersSidebar filterKey={filterKey} hidden={HIDDEN} />}>
        <AllContents lessons={lessons} filterKey={filterKey} />
      </DesktopLayout>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.page },
  filters: { alignSelf: 'flex-start', marginStart: 16, marginTop: 8 },
  largeFilters: { marginStart: 30 },
});
