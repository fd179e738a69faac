/*
 * Shows the top three of a lesson's ranking, the learner's own row below them when it is further
 * down, and a button that opens a side panel with everybody and a search by name. The entries must
 * arrive best first: rows are taken by position and nothing here sorts them, while the number
 * printed on a row comes from entry.rank. The short view and the panel draw their entries through
 * the same Row, which reads the design, the signed-in user and the access to profiles from the
 * store.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { AnimatedSidePanel } from '@/common/page/AnimatedSidePanel';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { SearchBarInput } from '@/common/page/SearchBarInput';
import { areProfilePagesEnabled, getDesign } from '@/core/context/design/designSelectors';
import type { Lesson } from '@/core/model/records/lessons';
import type { ScoreEntry } from '@/core/model/records/people';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { TvlRankingIcon } from '@/design-system/icons/product/TvlRankingIcon';
import { Look } from '@/design-system/tokens/look';
import { matchSearchValue } from '@/i18n/searchHelpers';
import { useTranslate } from '@/i18n/useTranslate';
import { RankingItem } from './RankingItem';

interface LessonRankingProps {
  /**
   * Needs a distinct _userId for each entry, since that is the key of the rows in both lists.
   */
  readonly rankings: readonly ScoreEntry[];
  /** What the points are. */
  readonly mode?: Lesson['rankingMode'];
}

/**
 * Used in three places that must agree: the rows at the top, the search for the learner's own row,
 * and the test for whether there is more to see.
 */
const FIRST_ROWS = 3;

/**
 * Takes only the entry, so the parents need not pass design or user down.
 */
const Row = ({ entry }: { readonly entry: ScoreEntry }) => {
  const design = useAppSelector(getDesign);
  // Selects a yes or no rather than the profile itself, so other changes to the profile do not
  // make each row render again.
  const isCurrentUser = useAppSelector(({ userProfile }) => userProfile._id === entry._userId);
  // With profile pages turned off the row still shows, but cannot be pressed.
  const canOpenProfiles = useAppSelector(areProfilePagesEnabled);
  return (
    <RankingItem
      entry={entry}
      rank={entry.rank}
      isCurrentUser={isCurrentUser}
      disabled={!canOpenProfiles}
      design={design}
    />
  );
};

/**
 * Filters the entries without renumbering them: someone with rank 12 still shows 12 when the
 * search leaves that row alone in the list.
 */
const WholeRanking = ({ rankings }: Pick<LessonRankingProps, 'rankings'>) => {
  const t = useTranslate();
  const [searchText, setSearchText] = useState('');
  // The header is given as an element, not as an inline component. An inline function would be a
  // new component type at each render, so the search field would be mounted afresh and lose its
  // focus after every letter.
  return (
    <FlatList
      data={rankings.filter((obj) => matchSearchValue({ obj, keyName: 'userName', searchText }))}
      keyExtractor={({ _userId }) => _userId}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.list}
      ListHeaderComponent={
        <SearchBarInput
          value={searchText}
          placeholder={t('global-user:ranking.searchUser')}
          onChange={setSearchText}
          onReset={() => setSearchText('')}
          style={styles.search}
        />
      }
      ListEmptyComponent={<ListMessage Icon={TvlRankingIcon} title={t('global-user:ranking.noUserFound')} />}
      renderItem={({ item }) => <Row entry={item} />}
    />
  );
};

/** Who has most points in a lesson, where the learner stands, and the way to everybody. */
export const LessonRanking = ({ rankings, mode }: LessonRankingProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getDesign).mainColor;
  const userId = useAppSelector(({ userProfile }) => userProfile._id);
  const [isWhole, setIsWhole] = useState(false);
  // The first three are skipped before searching, so a learner already shown there is not
  // repeated. Someone in second place gives undefined and no extra row; someone in eighth place
  // gives that entry. A learner without an entry gets no row either.
  const own = rankings.slice(FIRST_ROWS).find(({ _userId }) => _userId === userId);
  const title = t('global-user:ranking.title');
  // The line about the points is left out when the mode is missing or 'none'. The button needs
  // more than three entries, as with three or fewer the panel would hold nothing new.
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Text role="heading" aria-level={2} style={styles.title}>
          {title}
        </Text>
        {mode && mode !== 'none' && (
          <Text style={styles.mode}>{t(`global-user:ranking.lessonDescription.${mode}`)}</Text>
        )}
      </View>
      {rankings.slice(0, FIRST_ROWS).map((entry) => (
        <Row key={entry._userId} entry={entry} />
      ))}
      {own && (
        <View style={styles.own}>
          <Row entry={own} />
        </View>
      )}
      {rankings.length > FIRST_ROWS && (
        <APPLabelButtonDWQ
          size="medium"
          variant="secondary-default"
          color={mainColor}
          label={t('global-user:ranking.seeMore')}
          onPress={() => setIsWhole(true)}
          containerStyle={styles.more}
        />
      )}
      <AnimatedSidePanel isVisible={isWhole} title={title} onClose={() => setIsWhole(false)}>
        <WholeRanking rankings={rankings} />
      </AnimatedSidePanel>
    </View>
  );
};

/**
 * With flexGrow on the list content it fills the panel even when there are few rows, and it can
 * still grow past the panel and scroll.
 */
const styles = StyleSheet.create({
  section: { width: '100%', gap: 4 },
  head: { marginBottom: 6 },
  title: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  mode: { ...Look.type.hint, color: Look.color.hint },
  own: { marginTop: 4, paddingTop: 8, borderTopWidth: 1, borderTopColor: Look.color.line },
  more: { alignSelf: 'flex-start', marginTop: 8 },
  list: { flexGrow: 1, gap: 4, padding: 16 },
  search: { height: 44, marginBottom: 8 },
});
