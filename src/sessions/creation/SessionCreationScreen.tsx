/*
 * Lets the user pick the lesson for a new session from a list that can be searched and filtered.
 * Eligible lessons come from the store and are narrowed by the typed text while rendering. A press
 * then takes one of two ways: a session lesson leads on to the screen for creating its session,
 * another lesson opens a modal. On desktop the search field and filters are handed to the sidebar;
 * elsewhere they stand in a bar above the list.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { isDesktop } from '@/app/context/appContextSelectors';
import { goToCreateLessonSession } from '@/app/navigation/navigationThunks';
import { DesktopLayout } from '@/app/page/DesktopLayout';
import { PageHeader } from '@/app/page/PageHeader';
import { LessonListItem } from '@/catalog/cards/LessonListItem';
import { FiltersButton } from '@/catalog/lists/filters/FiltersButton';
import { FiltersSidebar } from '@/catalog/lists/filters/FiltersSidebar';
import { ListMessage } from '@/catalog/lists/ListMessage';
import { hasLxpOption } from '@/config/memberConfig';
import { MagnifyingGlassIcon } from '@/design-system/icons/general/MagnifyingGlassIcon';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { useTranslate } from '@/i18n/useTranslate';
import { FILTER_KEYS, MAIN_FILTERS } from '@/learner-api/lists/filterKeys';
import { hidePortal, PORTALS, showPortal } from '@/modals/portals/portals';
import { listOf } from '@/model/collections';
import { isSessionLesson } from '@/model/lesson/getters';
import { filterLessonByCategoriesAndTextSearch } from '@/model/lesson/lists';
import type { DecoratedLesson } from '@/model/lesson/types';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getSessionCreationEligibleLessons } from './eligibleLessons';

/**
 * The filter button and the sidebar are given the same key, so both work on one set of filters
 * whichever of them is in use.
 */
const filterKey = FILTER_KEYS.LIVE_SESSION_CREATION;

/** On which lesson is the new session? */
export default function SessionCreationScreen() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const hasSidebar = useAppSelector(isDesktop);
  const hasTypes = useAppSelector(hasLxpOption);
  const eligible = useAppSelector(getSessionCreationEligibleLessons);
  // Kept in the screen and not in the field, so the text survives when the field moves between bar
  // and sidebar.
  const [search, setSearch] = useState('');

  // Handed to the rows as their press handler, which is called with the lesson itself.
  const open = (lesson: DecoratedLesson): void => {
    // Must return after navigating, or the modal would open on top of the new screen. The same
    // test decides on the note of a row, so the lessons marked as live only are those that open
    // the modal.
    if (isSessionLesson(lesson)) {
      dispatch(goToCreateLessonSession(lesson._id));
      return;
    }
    const portal = PORTALS.SESSION_LIVE_CREATION_MODAL;
    // The modal does not close by itself through this screen's state; it is given an onClose that
    // hides the very portal that was shown.
    dispatch(showPortal(portal, { lesson, onClose: () => dispatch(hidePortal(portal)) }));
  };
  // Content types are hidden in each case. Lesson types are hidden without the LXP option, and the
  // social filter when there is a sidebar: on desktop with that option, content types and social
  // are hidden.
  const hidden = [
    MAIN_FILTERS.CONTENT_TYPES,
    ...(hasTypes ? [] : [MAIN_FILTERS.LESSON_TYPES]),
    ...(hasSidebar ? [MAIN_FILTERS.SOCIAL] : []),
  ];
  // One element serves both places, so value, placeholder and handlers cannot drift apart. The
  // placeholder goes away once something is typed, so the same words are also given as the
  // accessibility label.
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
  // Filtering runs on each render, so the list follows each typed letter. The empty message covers
  // both no eligible lessons and no match.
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
          data={listOf(filterLessonByCategoriesAndTextSearch(eligible, search))}
          keyExtractor={({ _id }) => _id}
          style={hasSidebar && styles.cardList}
          contentContainerStyle={styles.list}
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
 * In the bar, field takes the width that the icon button leaves. With a sidebar, cardList rounds
 * the list to match the card around the search field.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 10 },
  field: { flex: 1 },
  card: { marginBottom: 16, padding: 16, borderRadius: 16, backgroundColor: 'white' },
  cardList: { borderRadius: 16, backgroundColor: 'white' },
  list: { paddingTop: 8, paddingHorizontal: 16, paddingBottom: 96 },
});
