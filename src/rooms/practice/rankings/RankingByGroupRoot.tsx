/*
 * Lets the learner choose a group and shows its leaderboard. The choice is local state, while
 * groups and scores come from the store. The leaderboard is keyed by group, so another choice
 * mounts a new one, which makes its own request; known scores show at once.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Chooser } from '@/common/page/choosers/Chooser';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { getRankedGroups, sortByScore } from '@/common/people/ranking/scoreSelectors';
import type { Id } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { TvlRankingIcon } from '@/design-system/icons/product/TvlRankingIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { fetchScoresForGroup } from './groupScoreRequest';
import { Leaderboard } from './Leaderboard';

/**
 * Ranking modes that get a line of explanation above the board. The translation key is built from
 * the mode's name, so a mode added here also needs a text under `global-user:rankingModes`.
 */
const DESCRIBED_MODES = new Set([
  'userGlobalScore',
  'accessibleTracksScore',
  'accessibleTracksFirstScore',
  'accessibleTracksLastScore',
  'accessibleTracksBestScore',
]);

export const RankingByGroupRoot = () => {
  const t = useTranslate();
  const groups = useAppSelector(getRankedGroups);
  const [chosenId, setChosenId] = useState<Id>();
  // Worked out on each render instead of being stored: before a choice, or when the chosen group
  // has left the list, the first group takes over.
  const group = groups.find(({ _id }) => _id === chosenId) ?? groups[0];
  const board = useAppSelector(({ score }) => (group ? score.scores.get(group._id) : undefined));
  // Only after the hooks may the component return early. From here on there is a group.
  if (!group) return <ListMessage Icon={TvlRankingIcon} title={t('global-user:ranking.noResult')} />;

  // A group without a mode gets an empty string, which isn't in the set, so no explanation is
  // shown.
  const { _id, rankingMode = '' } = group;
  return (
    <View style={styles.tab}>
      <View style={styles.chooser}>
        <Chooser
          items={groups}
          selectedId={_id}
          placeholder={t('global-user:ranking.selectGroup')}
          onChoose={setChosenId}
        />
      </View>
      <Leaderboard
        key={_id}
        scores={sortByScore(board?.scoreMap)}
        request={() => fetchScoresForGroup(_id)}
        header={
          DESCRIBED_MODES.has(rankingMode) ? (
            <View style={styles.mode}>
              <TvlRankingIcon size={20} color={Look.color.hint} />
              <Text style={styles.modeText}>{t(`global-user:rankingModes.${rankingMode}`)}</Text>
            </View>
          ) : undefined
        }
      />
    </View>
  );
};

const styles = StyleSheet.create({
  tab: { flex: 1 },
  chooser: { padding: 16 },
  mode: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 10, paddingBottom: 8 },
  modeText: { flex: 1, ...Look.type.hint, color: Look.color.hint },
});
