/*
 * Shows a profile's progress by category as a grid of cards inside the shared list page.
 * useProfileList receives the refresh and gives back the profile's id, whether it is the user's
 * own and whether it is loading. The cards are not taken from that hook: they come from the store,
 * selected by the same id.
 */
import { isLargeScreen } from '@/app/context/appContextSelectors';
import { TvlCategoryIcon } from '@/design-system/icons/product/TvlCategoryIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { useAppSelector } from '@/store/hooks';
import { CategoryProgressionCard } from '../categories/CategoryProgressionCard';
import { refreshUserProfileCategoriesProgression } from '../profileRefreshes';
import { getProfileCategoryProgressionList } from '../profileSelectors';
import { Grid } from './Grid';
import { getListTitleKey } from './listTitles';
import { ProfileListPage } from './ProfileListPage';
import { useProfileList } from './useProfileList';

export default function UserProfileCategoriesProgression() {
  const t = useTranslate();
  const { profileId, isOwn, isLoading } = useProfileList(refreshUserProfileCategoriesProgression);
  const isLarge = useAppSelector(isLargeScreen);
  // Its length is read without a null check, so the selector must give an array even when a
  // profile has nothing to list.
  const progressions = useAppSelector((state) => getProfileCategoryProgressionList(state, profileId));
  return (
    <ProfileListPage
      title={t(getListTitleKey('categories', isOwn))}
      Icon={TvlCategoryIcon}
      isEmpty={!progressions.length}
      emptyTextKey="category-list.empty"
      isLoading={isLoading}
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
