/*
 * Offers lessons, tips or people that match the text of a search, and turns the chosen one into a
 * link. The outer component picks the list by kind and holds the number of rows, which grows while
 * scrolling. Lessons and tips are filtered from the store during rendering; people are asked for
 * through a query, so that only their list has to deal with waiting and failure. All three lists
 * report their count to be spoken and pass a finished link to the same callback.
 */
import { useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { map } from 'rxjs';
import { LessonImage } from '@/common/cards/lessons/LessonImage';
import { useSpokenResults } from '@/common/page/useSpokenResults';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { getMainColor } from '@/core/context/design/designSelectors';
import { filterLessonByCategoriesAndTextSearch } from '@/core/model/lesson/lists';
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import type { Person } from '@/core/model/records/people';
import { getTipTitle } from '@/core/model/tip/getters';
import { filterTipsFromSearch, getFilteredTips } from '@/core/model/tip/learnerTips';
import { getUserAlias, getUserDisplayName } from '@/core/model/user/names';
import { getUserName } from '@/core/model/user/profileFields';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { TvlTipsIcon } from '@/design-system/icons/product/TvlTipsIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import type { PeopleSearch } from '../peopleSearch';
import { createLink, type LinkedContent, type LinkKind } from './links';
import { useSearchQuery } from './useSearchQuery';

interface SuggestionProps {
  readonly searchText: string;
  /**
   * Limits the rows drawn, not the matches: the spoken count is taken from the whole list.
   */
  readonly mostRows: number;
  readonly onSelect: (link: LinkedContent) => void;
}

/** Few read further: one more letter finds it sooner. */
const ROWS_AT_ONCE = 30;
/** The next rows come before the end is in sight. */
const NEAR_END = 200;
/**
 * Used both for the query and for the note that asks for more characters. The two have to agree,
 * or a short text would show the spinner or a wrong note.
 */
const SHORTEST_NAME = 2;

const Row = ({
  picture,
  title,
  onPress,
}: {
  readonly picture: React.ReactNode;
  readonly title: string;
  readonly onPress: () => void;
}) => (
  <Pressable
    role="button"
    aria-label={title}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    {picture}
    <Text numberOfLines={1} style={styles.title}>
      {title}
    </Text>
  </Pressable>
);

const Note = ({ text }: { readonly text: string }) => (
  <Text role="status" style={styles.note}>
    {text}
  </Text>
);

/**
 * The kind becomes part of the translation keys, as in "global-user:lesson.noResultsTitle", so
 * each kind accepted here needs its own three texts.
 */
const NoResults = ({ kind }: { readonly kind: 'lesson' | 'tips' }) => {
  const t = useTranslate();
  return (
    <View role="status" style={styles.noResults}>
      <Text style={styles.noResultsTitle}>{t(`global-user:${kind}.noResultsTitle`)}</Text>
      <Text style={styles.noResultsTitle}>{t(`global-user:${kind}.noResultsSubtitle`)}</Text>
      <Text style={styles.advice}>{t(`global-user:${kind}.noResultsAdvice`)}</Text>
    </View>
  );
};

const Lessons = ({ searchText, mostRows, onSelect }: SuggestionProps) => {
  const lessons = useAppSelector((state) =>
    filterLessonByCategoriesAndTextSearch(getAllAvailableLessons(state), searchText),
  );
  // The values are spread into an array, since slice and length are needed below.
  const found = [...lessons.values()];
  const shown = found.slice(0, mostRows);
  // Stands before the early return because hooks have to run in the same order on every render,
  // also when nothing was found.
  useSpokenResults(searchText, found.length);
  if (!shown.length) return <NoResults kind="lesson" />;
  return shown.map((lesson) => (
    <Row
      key={lesson._id}
      picture={<LessonImage lesson={lesson} width={32} radius={8} type="tiny" />}
      title={lesson.title ?? ''}
      onPress={() => onSelect(createLink('lesson', lesson._id, lesson.title ?? ''))}
    />
  ));
};

const Tips = ({ searchText, mostRows, onSelect }: SuggestionProps) => {
  const mainColor = useAppSelector(getMainColor);
  const tips = useAppSelector((state) => filterTipsFromSearch(getFilteredTips(state), searchText));
  useSpokenResults(searchText, tips.length);
  if (!tips.length) return <NoResults kind="tips" />;
  // A tip without an _id is linked by its cid, while the row key is the cid in both cases.
  return tips
    .slice(0, mostRows)
    .map((tip) => (
      <Row
        key={tip.cid}
        picture={<TvlTipsIcon size={24} color={mainColor} />}
        title={getTipTitle(tip) ?? ''}
        onPress={() => onSelect(createLink('tips', tip._id ?? tip.cid, getTipTitle(tip) ?? ''))}
      />
    ));
};

const People = ({
  searchText,
  mostRows,
  onSelect,
  search,
}: SuggestionProps & { readonly search: PeopleSearch }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // State keeps one and the same function for as long as the list is mounted, so the hook below
  // does not get a new query on each render. The outer arrow is needed because React calls a
  // function passed to useState to get the first value. A different search passed in later is not
  // picked up.
  const [query] = useState(
    () => (text: string) => dispatch(search(text)).pipe(map(({ body }) => body?.results ?? [])),
  );
  const { answer, isPending, isLost } = useSearchQuery<readonly Person[]>(query, searchText, SHORTEST_NAME);
  // While an answer is pending the text is passed as empty, so that the count of an earlier answer
  // is not tied to the new text.
  useSpokenResults(isPending ? '' : searchText, answer?.length ?? 0);
  // Found people come before all other cases, so rows that the hook still holds stay visible
  // whatever the pending and lost flags say.
  if (answer?.length)
    return answer.slice(0, mostRows).map((person) => {
      // The row shows the display name, but the link prefers the user name, then the alias, and
      // takes the display name only if both are missing.
      const name = getUserDisplayName(person);
      return (
        <Row
          key={person._id}
          picture={<ProfilePictureButton profile={person} size={32} fallbackToAvatar disableAccessibility />}
          title={name}
          onPress={() =>
            onSelect(createLink('user', person._id, getUserName(person) ?? getUserAlias(person) ?? name))
          }
        />
      );
    });
  // The order of these checks matters. A text of one letter gets the hint first, then a lost
  // connection is told, then the spinner covers waiting and the time before any answer. Only an
  // answer that came back empty is left to mean that there is nobody.
  if (searchText.length < SHORTEST_NAME)
    return <Note text={t('global-user:chat.linkContent.userMention.moreCharacters')} />;
  if (isLost) return <Note text={t('global-user:connection.noInternet')} />;
  return isPending || !answer ? (
    <ActivityIndicator color={Look.color.hint} style={styles.loader} />
  ) : (
    <Note text={t('global-user:chat.linkContent.userMention.noUsers')} />
  );
};

interface LinkSuggestionsProps extends Omit<SuggestionProps, 'mostRows'> {
  readonly kind: LinkKind;
  readonly onKindChange: (kind: LinkKind) => void;
  readonly canLinkTips: boolean;
  readonly searchPeople?: PeopleSearch;
}

/**
 * People are missing here because their list has a heading in place of tabs.
 */
const TABS = [
  { kind: 'lesson', label: 'global-user:chat.linkContent.capsule.tabTitle' },
  { kind: 'tips', label: 'global-user:chat.linkContent.tips.tabTitle' },
] as const;

/** What the text behind a "#" or an "@" may mean. */
export const LinkSuggestions = ({
  kind,
  onKindChange,
  canLinkTips,
  searchPeople,
  ...searchProps
}: LinkSuggestionsProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Only ever grows while mounted: a changed search text keeps the number already reached.
  const [mostRows, setMostRows] = useState(ROWS_AT_ONCE);
  const suggestionProps = { ...searchProps, mostRows };
  const showMoreAtEnd = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    // 30 rows of 44 are 1320 high, so the limit lies at 1120. In a view of 200 the next 30 rows
    // are added once the offset passes 920.
    if (contentOffset.y + layoutMeasurement.height > contentSize.height - NEAR_END)
      setMostRows(mostRows + ROWS_AT_ONCE);
  };
  // Called as a plain function. Used as a component it would be a new type on each render, and the
  // lists would lose their state, including the people query.
  const renderRows = () => {
    if (kind === 'lesson') return <Lessons {...suggestionProps} />;
    if (kind === 'tips') return <Tips {...suggestionProps} />;
    return searchPeople && <People {...suggestionProps} search={searchPeople} />;
  };
  // The rows accept taps with the keyboard open; otherwise the first tap would only close it, and
  // the composer ends the search when the keyboard hides.
  return (
    <View style={styles.box}>
      {kind === 'user' ? (
        <Text role="heading" aria-level={3} style={styles.heading}>
          {t('global-user:chat.linkContent.userMention.listHeader')}
        </Text>
      ) : (
        <View role="tablist" style={styles.tabs}>
          {TABS.filter((tab) => tab.kind === 'lesson' || canLinkTips).map((tab) => (
            <Pressable
              key={tab.kind}
              role="tab"
              aria-selected={tab.kind === kind}
              onPress={() => tab.kind !== kind && onKindChange(tab.kind)}
              style={[styles.tab, tab.kind === kind && { borderBottomColor: mainColor }]}
            >
              <Text style={[styles.tabText, tab.kind === kind && { color: mainColor }]}>{t(tab.label)}</Text>
            </Pressable>
          ))}
        </View>
      )}
      <ScrollView
        keyboardShouldPersistTaps="always"
        scrollEventThrottle={100}
        onScroll={showMoreAtEnd}
        style={styles.rows}
      >
        {renderRows()}
      </ScrollView>
    </View>
  );
};

/**
 * The rows take the height of their content and shrink when the box reaches 260, which is when
 * they begin to scroll.
 */
const styles = StyleSheet.create({
  box: {
    // Above the keyboard of a small phone there is less room, and the field comes first.
    flexShrink: 1,
    maxHeight: 260,
    paddingBottom: 6,
    borderRadius: Look.corner.field,
    backgroundColor: 'white',
    ...Tokens.shadow.medium,
  },
  heading: { padding: 12, ...Look.type.hint, fontWeight: '600', color: Look.color.text },
  tabs: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: Look.color.softLine },
  tab: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  tabText: { ...Look.type.hint, fontWeight: '600', color: Look.color.hint },
  rows: { flexGrow: 0, flexShrink: 1 },
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
    paddingVertical: 5,
  },
  pressed: { opacity: 0.6 },
  title: { flex: 1, ...Look.type.text, color: Look.color.text },
  note: { padding: 14, ...Look.type.hint, color: Look.color.hint },
  noResults: { gap: 8, padding: 14 },
  noResultsTitle: { ...Look.type.hint, fontWeight: 'bold', textAlign: 'center', color: Look.color.text },
  advice: { ...Look.type.hint, color: Look.color.hint },
  loader: { padding: 14 },
});
