/*
 * Lays out a profile's tips as cards whose size follows from the measured width of their
 * container. The first render only measures; once the width is in state, the next one draws the
 * cards.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ITEM_WIDTH, TipsVerticalCardItem } from '@/common/cards/tips/TipsVerticalCardItem';
import { getProfileTips } from '@/core/model/user/profileSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { TvlTipsIcon } from '@/design-system/icons/product/TvlTipsIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { getGridLayout } from '@/rooms/tips/browse/gridLayout';
import { refreshUserProfileTips } from '../profileRefreshes';
import { getListTitleKey } from './listTitles';
import { ProfileListPage } from './ProfileListPage';
import { useProfileList } from './useProfileList';

export default function UserProfileTips() {
  const t = useTranslate();
  const { profileId, isOwn, refreshing } = useProfileList(refreshUserProfileTips);
  const tips = useAppSelector((state) => getProfileTips(state, profileId));
  // 0 stands for not yet measured. The cards wait for a real width, as sizes worked out from 0
  // would be of no use.
  const [width, setWidth] = useState(0);
  const { cardWidth, margin, side } = getGridLayout(width, ITEM_WIDTH);
  // Each card bears half the margin on every side, so two neighbours make up the whole: 12 becomes
  // 6 + 6. The measured width includes the side padding, so setting that padding does not set off
  // another measurement.
  return (
    <ProfileListPage
      title={t(getListTitleKey('tips', isOwn))}
      Icon={TvlTipsIcon}
      isEmpty={!tips?.length}
      emptyTextKey="userProfile.noContent.title"
      refreshing={refreshing}
    >
      <View
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={[styles.cards, { paddingHorizontal: side }]}
      >
        {width > 0 &&
          tips?.map((tip) => (
            <TipsVerticalCardItem key={tip.cid} tip={tip} width={cardWidth} style={{ margin: margin / 2 }} />
          ))}
      </View>
    </ProfileListPage>
  );
}

const styles = StyleSheet.create({
  // The grid keeps a margin of its own, where the page has one already.
  cards: { flexDirection: 'row', flexWrap: 'wrap', margin: -16, paddingVertical: 8 },
});
