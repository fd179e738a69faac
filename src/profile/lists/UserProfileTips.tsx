/*
 * Shows the tips of a profile as wrapping, centred cards inside the shared list page. The refresh
 * goes to useProfileList, and the tips are read from the store by the profile id that it returns.
 */
import { StyleSheet, View } from 'react-native';
import { TipsVerticalCardItem } from '@/catalog/lists/tips/TipsVerticalCardItem';
import { TvlTipsIcon } from '@/design-system/icons/product/TvlTipsIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { useAppSelector } from '@/store/hooks';
import { refreshUserProfileTips } from '../profileRefreshes';
import { getProfileTips } from '../profileSelectors';
import { getListTitleKey } from './listTitles';
import { ProfileListPage } from './ProfileListPage';
import { useProfileList } from './useProfileList';

export default function UserProfileTips() {
  const t = useTranslate();
  const { profileId, isOwn, isLoading } = useProfileList(refreshUserProfileTips);
  // May be undefined. The optional chaining below then makes isEmpty true and skips the map, so a
  // missing list and an empty one look the same to the page.
  const tips = useAppSelector((state) => getProfileTips(state, profileId));
  return (
    <ProfileListPage
      title={t(getListTitleKey('tips', isOwn))}
      Icon={TvlTipsIcon}
      isEmpty={!tips?.length}
      emptyTextKey="userProfile.noContent.title"
      isLoading={isLoading}
    >
      <View style={styles.cards}>
        {tips?.map((tip) => (
          <TipsVerticalCardItem key={tip.cid} tip={tip} />
        ))}
      </View>
    </ProfileListPage>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 16 },
});
