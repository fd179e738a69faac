/*
 * Shows a collection of battles as a scrolling list, or a message when there are none. The caller
 * chooses the battles and the words for the empty case; the order is decided here.
 */
import { FlatList, StyleSheet } from 'react-native';
import { EmptyList } from '@/common/page/messages/EmptyList';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { isDesktop } from '@/core/context/appContextSelectors';
import type { BattlesById } from '@/core/model/battle/rules';
import type { Battle } from '@/core/model/records/tracks';
import { useAppSelector } from '@/core/store/hooks';
import { TvlBattleIcon } from '@/design-system/icons/product/TvlBattleIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { BattleListItem } from '../BattleListItem';

interface BattleListViewProps {
  readonly battles: BattlesById;
  /** Which words stand in the place of a list without battles. */
  readonly placeholder: string;
}

/** The latest first. Those that are still to be sent are the newest. */
const getAge = ({ lastUpdate }: Battle): number =>
  lastUpdate ? -Date.parse(lastUpdate) : Number.NEGATIVE_INFINITY;

export const BattleListView = ({ battles, placeholder }: BattleListViewProps) => {
  const t = useTranslate();
  // On desktop the list leaves out its own page background.
  const isInCard = useAppSelector(isDesktop);
  if (battles.isEmpty()) {
    // The placeholder is a part of the translation key: 'inProgressPlaceholder' leads to
    // battlePlaceholder.inProgressPlaceholder.upperText and lowerText.
    const text = (name: string): string => t(`global-user:battlePlaceholder.${placeholder}.${name}`);
    return (
      <EmptyList>
        <ListMessage Icon={TvlBattleIcon} title={text('upperText')} text={text('lowerText')} />
      </EmptyList>
    );
  }
  // The sort is ascending, hence the negated times: 2000 becomes -2000 and stands before -1000. A
  // battle without lastUpdate gets minus infinity and comes before both. FlatList needs an array,
  // so the sorted values are spread into one.
  return (
    <FlatList
      data={[...battles.sortBy(getAge).values()]}
      keyExtractor={({ clientId }) => clientId}
      renderItem={({ item }) => <BattleListItem battle={item} />}
      style={!isInCard && styles.page}
      contentContainerStyle={styles.list}
    />
  );
};

const styles = StyleSheet.create({
  page: { backgroundColor: Look.color.page },
  list: { gap: 12, padding: 16 },
});
