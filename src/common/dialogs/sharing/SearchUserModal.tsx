/*
 * Draws a modal with a search field and a list of people, and hands the chosen person to the
 * caller. The typed text lives here, while useUserSearch decides when to fetch and reports the
 * users and the state of the search. From that state the list shows a spinner, rows, a failure
 * with a retry, or advice when nobody matches. Choosing somebody does not close the modal; that is
 * left to the caller, who also keeps the list of those already selected.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { SimpleModal } from '@/common/dialogs/SimpleModal';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { useSpokenResults } from '@/common/page/useSpokenResults';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Id } from '@/core/model/records/common';
import type { Person } from '@/core/model/records/people';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { useIsKeyboardCrowding } from '@/design-system/layout/layerRoom';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { ShareModalUserItem, UserItem } from './UserRows';
import { type FetchUsers, useUserSearch } from './useUserSearch';

interface SearchUserModalProps {
  /**
   * Gets the trimmed text. It may be a new function on each drawing without starting the search
   * again.
   */
  readonly fetchUserFunction: FetchUsers;
  readonly onUserChoosed: (user: Person) => void;
  readonly onClose: () => void;
  /** Those who have it already. */
  readonly selectedUsers?: readonly Id[];
  /** Read aloud after the title, for whoever does not see what lies behind. */
  readonly purpose?: string;
  /** An opponent is chosen, and nothing sent. */
  readonly isBattle?: boolean;
}

const NoUsers = () => {
  const t = useTranslate();
  // Puts the shared prefix before a name, so 'noResultTitle' becomes
  // 'global-user:modal.searchUser.noResultTitle'.
  const text = (name: string): string => t(`global-user:modal.searchUser.${name}`);
  return (
    <View role="status" style={styles.empty}>
      <Text style={styles.emptyTitle}>{text('noResultTitle')}</Text>
      <Text style={styles.advice}>{text('searchAdviceTitle')}</Text>
      <Text style={styles.advice}>{text('searchAdviceText')}</Text>
    </View>
  );
};

/** Finds a colleague by name. */
export const SearchUserModal = ({
  fetchUserFunction,
  onUserChoosed,
  onClose,
  selectedUsers = [],
  purpose,
  isBattle = false,
}: SearchUserModalProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Kept exactly as typed, blanks included, so that the field shows what was entered; the hook
  // trims its own copy.
  const [text, setText] = useState('');
  // When the keyboard leaves little room, the title and the close button give way to the field and
  // the list.
  const isCrowded = useIsKeyboardCrowding();
  const { users, isLoading, isSearched, isOffline, hasFailed, retry } = useUserSearch(
    text,
    fetchUserFunction,
  );
  // While a search runs, the users are still those of the previous text. The empty text keeps
  // their number from being announced for the new one.
  useSpokenResults(isLoading ? '' : text, users.length);
  const renderEmpty = () => {
    // This has to come first: isOffline is only true while a search is loading, so the next line
    // would otherwise swallow the message.
    if (isOffline) return <LoadFailure isOffline onRetry={retry} />;
    // Nothing is said before enough letters are typed or while an answer is awaited.
    if (!isSearched || isLoading) return undefined;
    // A failed search also has no users, so it is told apart here from one that matched nobody.
    return hasFailed ? <LoadFailure onRetry={retry} /> : <NoUsers />;
  };
  const placeholder = t('global-user:modal.searchUser.placeholder');
  // Battle mode changes this title and, further down, the kind of row. Its rows have no shared
  // state, so selectedUsers plays no part there.
  const title = t(`global-user:modal.searchUser.${isBattle ? 'chooseOpponent' : 'title'}`);
  return (
    <SimpleModal showCloseBtn={!isCrowded} onClose={onClose} containerStyle={styles.card}>
      {!isCrowded && (
        <Text
          role="heading"
          aria-level={2}
          aria-label={purpose && `${title} - ${purpose}`}
          style={styles.title}
        >
          {title}
        </Text>
      )}
      <SearchInput
        autoFocus
        size="large"
        value={text}
        onChange={setText}
        onClear={() => setText('')}
        placeholder={placeholder}
        accessibilityLabel={placeholder}
      />
      <FlatList
        data={users}
        keyExtractor={({ _id }) => _id}
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        ListHeaderComponent={
          isLoading && !isOffline ? <ActivityIndicator color={mainColor} style={styles.loader} /> : undefined
        }
        ListEmptyComponent={renderEmpty()}
        renderItem={({ item }) =>
          isBattle ? (
            <UserItem user={item} onPress={onUserChoosed} />
          ) : (
            <ShareModalUserItem
              user={item}
              isShared={selectedUsers.includes(item._id)}
              onPress={onUserChoosed}
            />
          )
        }
      />
    </SimpleModal>
  );
};

/**
 * The fixed height keeps the card from jumping as results come and go; the list takes the room
 * left by the title and the field.
 */
const styles = StyleSheet.create({
  card: { height: 450, maxHeight: 450, justifyContent: 'flex-start', gap: 12 },
  title: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  list: { flex: 1 },
  loader: { marginVertical: 16 },
  empty: { gap: 8, paddingVertical: 24 },
  emptyTitle: { ...Look.type.text, fontWeight: 'bold', textAlign: 'center', color: Look.color.hint },
  advice: { ...Look.type.text, color: Look.color.hint },
});
