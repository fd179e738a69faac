/*
 * Shows a profile's rank among the number of users in a small pill with an icon, or nothing when
 * there is no ranking to tell.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/design-system/design/designSelectors';
import { TvlRankingIcon } from '@/design-system/icons/product/TvlRankingIcon';
import type { Id } from '@/model/records/common';
import { useAppSelector } from '@/store/hooks';
import { getProfileRanking } from '../profileSelectors';

/** "3 / 120" */
export const RankChip = ({ profileId }: { readonly profileId: Id | undefined }) => {
  const mainColor = useAppSelector(getMainColor);
  // The empty object lets a missing ranking be taken apart without throwing; both values are then
  // undefined.
  const { rank, nbrOfUsers } = useAppSelector((state) => getProfileRanking(state, profileId)) ?? {};
  // Zero counts as missing too: rank 3 of 120 is drawn, while rank 0 of 120, or a rank without a
  // total, draws nothing.
  if (!nbrOfUsers || !rank) return null;
  return (
    <View style={styles.chip}>
      <View style={styles.icon}>
        <TvlRankingIcon size={18} color="white" />
      </View>
      <Text style={[styles.text, { color: mainColor }]}>
        {rank} / {nbrOfUsers}
      </Text>
    </View>
  );
};

/**
 * Each radius is half the height, 20 of 40 and 15 of 30, which rounds the chip's ends and makes
 * the icon's ground a circle.
 */
const styles = StyleSheet.create({
  chip: {
    minWidth: 100,
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingStart: 5,
    paddingEnd: 16,
    borderWidth: 1,
    borderColor: '#e2e5e9',
    borderRadius: 20,
    backgroundColor: 'white',
  },
  icon: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: '#ffb510',
  },
  text: { fontSize: 16, fontWeight: 'bold' },
});
