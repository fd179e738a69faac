/*
 * Lists the lessons of a profile with the catalogue's filters around them. The lessons come from
 * the store by profile id, are narrowed by the filters kept under one key, and are handed to the
 * catalogue's list. A profile without lessons gets the plain list page instead, with no filter
 * controls. Going back through the header clears the filters first.
 */
import { StyleSheet, View } from 'react-native';
import { isDesktop } from '@/app/context/appContextSelectors';
import { resetFilters } from '@/app/context/filterActions';
import { goBack } from '@/app/navigation/navigationService';
import { DesktopLayout } from '@/app/page/DesktopLayout';
import { PageHeader } from '@/app/page/PageHeader';
import { AllContents } from '@/catalog/lists/AllContents';
import { FiltersButton } from '@/catalog/lists/filters/FiltersButton';
import { FiltersSidebar } from '@/catalog/lists/filters/FiltersSidebar';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { FILTER_KEYS, MAIN_FILTERS } from '@/learner-api/lists/filterKeys';
import { filterLessonsWithFilters } from '@/model/lesson/lists';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { refreshUserProfileLessons } from '../profileRefreshes';
import { getAvailableProfileLessons } from '../profileSelectors';
import { getListTitleKey } from './listTitles';
import { ProfileListPage } from './ProfileListPage';
import { useProfileList } from './useProfileList';

/**
 * The button, the sidebar, the list, the filtering and the reset must all use this same key; with
 * a different one, a choice made in the sidebar would not reach the list.
 */
const filterKey = FILTER_KEYS.PROFILE_LESSON_LIST;
const HIDDEN = [MAIN_FILTERS.CONTENT_TYPES, MAIN_FILTERS.CATEGORY, MAIN_FILTERS.SUBCATEGORY];

export default function UserProfileLessons() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { profileId, isOwn, isLoading } = useProfileList(refreshUserProfileLessons);
  const created = useAppSelector((state) => getAvailableProfileLessons(state, profileId));
  // Starts from the unfiltered list above, which is kept apart because the empty check needs it.
  const lessons = useAppSelector((state) => filterLessonsWithFilters(state, filterKey, created));
  const hasSidebar = useAppSelector(isDesktop);
  const leave = (): void => {
    // Comes before goBack so that the next visit starts without the filters chosen on this one.
    dispatch(resetFilters({ filterKey }));
    goBack();
  };
  const title = t(getListTitleKey('lessons', isOwn));
  // Tests the unfiltered list on purpose: with 12 lessons and filters that match none, the page
  // below must stay, or the controls to undo those filters would vanish. The return sits after the
  // last hook, as React needs the same hooks on each render.
  if (!created.length)
    return (
      <ProfileListPage
        title={title}
        Icon={TvlCapsuleIcon}
        isEmpty
        emptyTextKey="userProfile.noContent.title"
        isLoading={isLoading}
      />
    );
  return (
    <View style={styles.page}>
      <PageHeader title={title} onBackPress={leave} />
      {!hasSidebar && <FiltersButton filterKey={filterKey} hidden={HIDDEN} style={styles.filters} />}
      <DesktopLayout renderSidebar={<FiltersSidebar filterKey={filterKey} hidden={HIDDEN} />}>
        <AllContents lessons={lessons} filterKey={filterKey} />
      </DesktopLayout>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  filters: { alignSelf: 'flex-start', marginStart: 16, marginTop: 8 },
});
