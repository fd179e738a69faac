/*
 * Lists the first rows of a lesson's ranking under a title, with an optional link to show more or
 * less. It keeps no state: the parent decides how many rows there are, what the link says and what
 * a press on it does. Ranks are counted from the position in the array, so the entries must come
 * sorted with the best first.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { areProfilePagesEnabled, getDesign } from '@/core/context/design/designSelectors';
import type { ScoreEntry } from '@/core/model/records/people';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { RankingItem } from './RankingItem';

interface LessonStartRankingContentProps {
  /**
   * An empty array leaves the title, and the link if asked for, with no rows below.
   */
  readonly rankings: readonly ScoreEntry[];
  /** How many rows; all when absent. */
  readonly numberOfRankings?: number;
  /**
   * Changes only the wording of the link: "show less" when true, "show more" when false. The
   * number of rows depends on numberOfRankings alone, so a parent has to change the two together.
   */
  readonly seeMoreRankings?: boolean;
  readonly showRankingLink?: boolean;
  /**
   * Used only when showRankingLink is set.
   */
  readonly onLinkPress?: () => void;
}

/** Who has most points in a lesson. */
export const LessonStartRankingContent = ({
  rankings,
  numberOfRankings,
  seeMoreRankings = false,
  showRankingLink = false,
  onLinkPress,
}: LessonStartRankingContentProps) => {
  const t = useTranslate();
  const design = useAppSelector(getDesign);
  const userId = useAppSelector(({ userProfile }) => userProfile._id);
  const canOpenProfiles = useAppSelector(areProfilePagesEnabled);
  // An absent numberOfRankings works because slice(0, undefined) runs to the end of the array. The
  // rank is index + 1, so the entry at index 2 shows 3, even if its score equals the one before
  // it; entry.rank is not read here.
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Text role="heading" style={styles.title}>
          {t('global-user:ranking.title')}
        </Text>
        {showRankingLink && (
          <Pressable role="button" hitSlop={12} onPress={onLinkPress}>
            <Text style={[styles.link, { color: design.mainColor }]}>
              {t(seeMoreRankings ? 'global-user:showLess' : 'global-user:showMore')}
            </Text>
          </Pressable>
        )}
      </View>
      {rankings.slice(0, numberOfRankings).map((entry, index) => (
        <RankingItem
          key={entry._userId}
          entry={entry}
          rank={index + 1}
          isCurrentUser={entry._userId === userId}
          disabled={!canOpenProfiles}
          design={design}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  section: { width: '100%', gap: 4 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 6 },
  title: { ...Look.type.text, fontWeight: 'bold' },
  link: { ...Look.type.hint, fontWeight: '600' },
});
