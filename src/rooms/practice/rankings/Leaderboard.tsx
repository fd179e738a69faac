import type { ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { useRefreshes } from '@/common/page/useRefreshes';
import { RankingItem } from '@/common/people/ranking/RankingItem';
import { areProfilePagesEnabled, getDesign } from '@/core/context/design/designSelectors';
import type { ScoreEntry } from '@/core/model/records/people';
import { useAppSelector } from '@/core/store/hooks';
import type { RequestThunk } from '@/core/store/request/requestAction';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { TvlRankingIcon } from '@/design-system/icons/product/TvlRankingIcon';
import { useTranslate } from '@/i18n/useTranslate';

interface LeaderboardProps {
  readonly scores: readonly ScoreEntry[];
  /** Asks for the board. The one that is known shows meanwhile. */
  readonly request: () => RequestThunk<unknown>;
  readonly header?: ReactElement;
}

/** One board. Another board is another component: give it a key. */
export const Leaderboard = ({ scores, request, header }: LeaderboardProps) => {
  const t = useTranslate();
  const design = useAppSelector(getDesign);
  const canOpenProfiles = useAppSelector(areProfilePagesEnabled);
  const userId = useAppSelector(({ userProfile }) => userProfile._id);
  const { isLoading, hasFailed, isOffline, retry } = useRefreshes('', () => [request()]);

  if (!scores.length) {
    if (isLoading) return <ActivityIndicator size="large" color={design.mainColor} style={styles.loader} />;
    if (hasFailed) return <LoadFailure isOffline={isOffline} onRetry={retry} />;
    return <ListMessage Icon={TvlRankingIcon} title={t('global-user:ranking.noResult')} />;
  }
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
  loader: { flexGrow: 1 },
  list: { gap: 4, paddingHorizontal: 16, paddingBottom: 24 },
});
