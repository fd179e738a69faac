/*
 * Lists the lessons on which a session can be created, narrowed by a typed search. The eligible
 * lessons come from the store, go through the text search kept in local state and reach the list
 * as `found`. The filter controls share one key with the selector that supplies the lessons, and
 * so act on the same list. Pressing a row either navigates away or opens a portal, depending on
 * the kind of lesson.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { FiltersButton } from '@/common/cards/filters/FiltersButton';
import { FiltersSidebar } from '@/common/cards/filters/FiltersSidebar';
import { LessonListItem } from '@/common/cards/lessons/LessonListItem';
import { hidePortal, PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import { goToCreateLessonSession } from '@/common/navigation/navigationThunks';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { desktopCard } from '@/common/page/desktopLayout';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { PageHeader } from '@/common/page/PageHeader';
import { useSpokenResults } from '@/common/page/useSpokenResults';
import { isDesktop } from '@/core/context/appContextSelectors';
import { hasLxpOption } from '@/core/context/configuration/memberConfig';
import { FILTER_KEYS, MAIN_FILTERS } from '@/core/learner-api/lists/filterKeys';
import { listOf } from '@/core/model/collections';
import { isSessionLesson } from '@/core/model/lesson/getters';
import { filterLessonByCategoriesAndTextSearch } from '@/core/model/lesson/lists';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { MagnifyingGlassIcon } from '@/design-system/icons/general/MagnifyingGlassIcon';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { getSessionCreationEligibleLessons } from './eligibleLessons';

/**
 * Has to stay the key that getSessionCreationEligibleLessons hands to getCreationLiveLessons. With
 * another one the filter controls would belong to a different list than the one shown.
 */
const filterKey = FILTER_KEYS.LIVE_SESSION_CREATION;

/** On which lesson is the new session? */
export default function SessionCreationScreen() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const hasSidebar = useAppSelector(isDesktop);
  const hasTypes = useAppSelector(hasLxpOption);
  const eligible = useAppSelector(getSessionCreationEligibleLessons);
  const [search, setSearch] = useState('');

  // One result serves both the spoken count and the list, so what is announced agrees with what is
  // shown.
  const found = listOf(filterLessonByCategoriesAndTextSearch(eligible, search));
  useSpokenResults(search, found.length);

  // Session lessons need just their id, as navigation takes over from here. For the others the
  // portal gets the whole lesson, and an `onClose` that hides the very portal that was shown.
  const open = (lesson: DecoratedLesson): void => {
    if (isSessionLesson(lesson)) {
      dispatch(goToCreateLessonSession(lesson._id));
      return;
    }
    const portal = PORTALS.SESSION_LIVE_CREATION_MODAL;
    dispatch(showPortal(portal, { lesson, onClose: () => dispatch(hidePortal(portal)) }));
  };
  // On desktop without the LXP option this gives CONTENT_TYPES, LESSON_TYPES and SOCIAL; on a
  // phone with the option, CONTENT_TYPES alone. The button and the sidebar take the same array, so
  // both leave out the same filters.
  const hidden = [
    MAIN_FILTERS.CONTENT_TYPES,
    ...(hasTypes ? [] : [MAIN_FILTERS.LESSON_TYPES]),
    ...(hasSidebar ? [MAIN_FILTERS.SOCIAL] : []),
  ];
  // Written once for two places, the bar and the sidebar. The text is state of the screen and not
  // of the input, so it survives when the layout changes and the field mounts elsewhere.
  const field = (
    <SearchInput
      size="medium"
      value={search}
      placeholder={t('global-user:session.creation.search')}
      accessibilityLabel={t('global-user:session.creation.search')}
      onChange={setSearch}
      onClear={() => setSearch('')}
    />
  );
  return (
    <View style={styles.page}>
      <PageHeader title={t('global-user:session.creation.header.creationListTitle')} />
      {!hasSidebar && (
        <View style={styles.bar}>
          <View style={styles.field}>{field}</View>
          <FiltersButton filterKey={filterKey} hidden={hidden} isIconOnly />
        </View>
      )}
      <DesktopLayout
        renderSidebar={
          <>
            <View style={styles.card}>{field}</View>
            <FiltersSidebar filterKey={filterKey} hidden={hidden} />
          </>
        }
      >
        <FlatList
          data={found}
          keyExtractor={({ _id }) => _id}
          style={hasSidebar && desktopCard}
          contentContainerStyle={[styles.list, !hasSidebar && styles.roomBelow]}
          ListEmptyComponent={
            <ListMessage Icon={MagnifyingGlassIcon} title={t('global-user:lesson.noLessons')} />
          }
          renderItem={({ item }) => (
            <LessonListItem
              lesson={item}
              onPress={open}
              note={isSessionLesson(item) ? undefined : t('global-user:session.liveOnly')}
            />
          )}
        />
      </DesktopLayout>
    </View>
  );
}

/**
 * `roomBelow` comes after `list` and sets only the bottom: the top padding stays 8, while the
 * bottom grows from 8 to 96.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 10 },
  field: { flex: 1 },
  // As wide as the filters below it.
  card: {
    width: 400,
    maxWidth: '100%',
    marginBottom: 16,
    padding: 16,
    borderRadius: Tokens.radius.lg,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  list: { paddingVertical: 8, paddingHorizontal: 16 },
  roomBelow: { paddingBottom: 96 },
});
