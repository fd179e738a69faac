/*
 * Shows a profile's progress in each category that the selector lists, one card per category. The
 * hook gives the profile and its refresh, the selector reads the stored progressions, and the
 * shared frame shows either the grid or the empty message.
 */
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getProfileCategoryProgressionList } from '@/core/model/user/profileSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { TvlCategoryIcon } from '@/design-system/icons/product/TvlCategoryIcon';
import { Grid } from '@/design-system/layout/Grid';
import { useTranslate } from '@/i18n/useTranslate';
import { CategoryProgressionCard } from '../categories/CategoryProgressionCard';
import { refreshUserProfileCategoriesProgression } from '../profileRefreshes';
import { getListTitleKey } from './listTitles';
import { ProfileListPage } from './ProfileListPage';
import { useProfileList } from './useProfileList';

export default function UserProfileCategoriesProgression() {
  const t = useTranslate();
  const { profileId, isOwn, refreshing } = useProfileList(refreshUserProfileCategoriesProgression);
  const isLarge = useAppSelector(isLargeScreen);
  // Uses the id from the hook, not the one in the route, so that list, title and refresh speak of
  // the same profile.
  const progressions = useAppSelector((state) => getProfileCategoryProgressionList(state, profileId));
  // Cards are keyed by category, so a category may stand only once in the list.
  return (
    <ProfileListPage
      title={t(getListTitleKey('categories', isOwn))}
      Icon={TvlCategoryIcon}
      isEmpty={!progressions.length}
      emptyTextKey="category-list.empty"
      refreshing={refreshing}
    >
      <Grid
        items={progressions}
        keyOf={({ _categoryId }) => _categoryId}
        columns={isLarge ? 2 : 1}
        renderItem={(progression) => <CategoryProgressionCard progression={progression} />}
      />
    </ProfileListPage>
  );
}
