/*
 * Renders a searchable list of learners with a completion tag on each row. The learners are
 * filtered by the search text, then sorted by name, and the result feeds both the rows and the
 * count in the header. Pressing a row reports the learner's id, taken from the same getLearnerId
 * that gives the list its keys.
 */
import type { ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { ListMessage } from '@/common/page/messages/ListMessage';
import type { Id } from '@/core/model/records/common';
import type { LearnerStatus } from '@/core/model/records/team';
import { UsersThreeIcon } from '@/design-system/icons/general/UsersThreeIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { CompletionStatusTag } from '../cards/CompletionStatusTag';
import { LearnerRow } from '../cards/LearnerRow';
import { getCompletionStatus } from '../contentLists';
import { getLearnerId } from '../learnerId';
import { getManagedUsersFiltered, sortByUsername } from '../userLists';
import { ListHeader } from './ListHeader';

interface LearnerStatusListProps {
  /**
   * May be undefined, which is handed on to the filter as it is.
   */
  readonly learners: readonly LearnerStatus[] | undefined;
  readonly searchText: string;
  /**
   * Gets the id from getLearnerId, so callers need not know where a learner record keeps it.
   */
  readonly onPress: (userId: Id) => void;
  /** Beside the status. */
  readonly renderMore?: (learner: LearnerStatus) => ReactNode;
}

/** The learners of a report, each with how far they came. */
export const LearnerStatusList = ({ learners, searchText, onPress, renderMore }: LearnerStatusListProps) => {
  const t = useTranslate();
  // The header counts this result, so its number follows the search and not the whole group.
  const shown = sortByUsername(getManagedUsersFiltered(learners, searchText));
  return (
    <FlatList
      data={shown}
      keyExtractor={getLearnerId}
      keyboardShouldPersistTaps="handled"
      initialNumToRender={12}
      windowSize={7}
      contentContainerStyle={styles.list}
      ListHeaderComponent={
        <ListHeader
          Icon={UsersThreeIcon}
          text={t('global-user:team.listHeaders.users', { count: shown.length })}
        />
      }
      ListEmptyComponent={
        <ListMessage Icon={UsersThreeIcon} title={t('global-user:team.distributedContent.emptyList')} />
      }
      renderItem={({ item }) => (
        <LearnerRow user={item} onPress={() => onPress(getLearnerId(item))}>
          <View style={styles.tags}>
            <CompletionStatusTag status={getCompletionStatus(item)} />
            {renderMore?.(item)}
          </View>
        </LearnerRow>
      )}
    />
  );
};

/**
 * With flexGrow the content fills the list's height even when rows are few, so the white
 * background reaches the bottom.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1, padding: 16, paddingTop: 8, paddingBottom: 32, backgroundColor: 'white' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
});
