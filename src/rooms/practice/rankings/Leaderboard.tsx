/*
 * Shows one ranking as a list and asks for fresh scores through useRefreshes. The scores come from
 * the parent, so a result shows once the parent passes it down. While there are no scores, a
 * message takes the place of the whole list.
 */
import type { ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { EmptyList } from '@/common/page/messages/EmptyList';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { useRefreshes } from '@/common/page/useRefreshes';
import { RankingItem } from '@/common/people/ranking/RankingItem';
import { areProfilePagesEnabled, getDesign } from '@/core/context/design/designSelectors';
import type { ScoreEntry } from '@/core/model/records/people';
import { useAppSelector } from '@/core/store/hooks';
import type { RequestThunk } from '@/core/store/request/requestAction';
import { TvlRankingIcon } from '@/design-system/icons/product/TvlRankingIcon';
import { useTranslate } from '@/i18n/useTranslate';

interface LeaderboardProps {
  /**
   * Must arrive sorted, best first: the rank is simply the position plus one, so equal scores
   * still get different ranks.
   */
  readonly scores: readonly ScoreEntry[];
  /** Asks for the board. The one that is known shows meanwhile. */
  readonly request: () => RequestThunk<unknown>;
  /**
   * Shown only above a list with entries, not with the empty message.
   */
  readonly header?: ReactElement;
}

/** One board. Another board is another component: give it a key. */
export const Leaderboard = ({ scores, request, header }: LeaderboardProps) => {
  const t = useTranslate();
  const design = useAppSelector(getDesign);
  const canOpenProfiles = useAppSelector(areProfilePagesEnabled);
  const userId = useAppSelector(({ userProfile }) => userProfile._id);
  // Each board passes the same constant arguments, so nothing here tells the hook that the board
  // has changed. That is why another board needs another key.
  const refreshing = useRefreshes('rankings', '', () => [request()]);

  // Stands after the hooks, so they run in the same order on every render and an empty board is
  // requested too.
  if (!scores.length)
    return (
      <EmptyList refreshing={refreshing}>
        <ListMessage Icon={TvlRankingIcon} title={t('global-user:ranking.noResult')} />
      </EmptyList>
    );
  return (
    <FlatList
      data={scores}
      keyExtractor={({ _userId }, index) => _userId ?? String(index)}
      ListHeaderComponent={header}
      contentContainerStyle={styles.list}
      renderItem={({ item, index }) => (
        <RankingItem
          entry={item}
          rank={index + 1}
          isCurrentUser={item._userId === userId}
          disabled={!canOpenProfiles}
          design={design}
        />
      )}
    />
  );
};

const styles = StyleSheet.create({
  list: { gap: 4, paddingHorizontal: 16, paddingBottom: 24 },
});
