/*
 * Draws a small pill with a ranking icon and the reader's place among all ranked users, taken from
 * the store for the given profile. It renders nothing until both numbers are there, so it can be
 * placed before the ranking has arrived.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Id } from '@/core/model/records/common';
import { getProfileRanking } from '@/core/model/user/profileSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { TvlRankingIcon } from '@/design-system/icons/product/TvlRankingIcon';
import { Look } from '@/design-system/tokens/look';

/** "3 / 120" */
export const RankChip = ({ profileId }: { readonly profileId: Id | undefined }) => {
  const mainColor = useAppSelector(getMainColor);
  // The empty object keeps the destructuring from throwing when the store has no ranking for this
  // profile; both values are then undefined.
  const { rank, nbrOfUsers } = useAppSelector((state) => getProfileRanking(state, profileId)) ?? {};
  // Zero counts as missing too: rank 0 of 120 shows no chip. The check stands after both hooks,
  // which must run on every render.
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
    borderColor: Look.color.line,
    borderRadius: Look.corner.round,
    backgroundColor: 'white',
  },
  icon: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.round,
    backgroundColor: Look.color.gold,
  },
  text: { ...Look.type.text, fontWeight: 'bold' },
});
