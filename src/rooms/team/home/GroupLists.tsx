/*
 * Shows one group's learners, lessons or tracks in a single scrolling list whose first row holds
 * the tabs, so that they can stick. Each tab's hook supplies rows, filters, a row renderer and an
 * empty message, and the active tab feeds the list. The footer tells whether the rows are
 * complete, still coming or failed. The learners' refresh is handed in as a prop; those of the
 * other two tabs are started here. A ref follows the scroll offset, which decides where the list
 * starts after a change of tab or filter.
 */
import {
  type ReactElement,
  useDeferredValue,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { PillTabs } from '@/common/page/tabs/PillTabs';
import { type Refreshing, useRefreshes } from '@/common/page/useRefreshes';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Id } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { useLayout } from '@/design-system/hooks/useLayout';
import { useTranslate } from '@/i18n/useTranslate';
import { RemoveContentModal } from '../cards/RemoveContentModal';
import { refreshManagedGroupLessons, refreshManagedGroupTracks } from '../requests/refreshes';
import { TAB_PADDING, useLearnersTab, useLessonsTab, useTracksTab } from './groupTabs';

/**
 * The order here is the order of the pills. Each entry is also a key of the tabs object below and
 * the end of a translation key, so a new one needs all three.
 */
const TABS = ['Learners', 'Lessons', 'Tracks'] as const;
type TabKey = (typeof TABS)[number];

interface GroupListsProps {
  readonly groupId: Id;
  readonly searchText: string;
  readonly toBeDeactivatedUserIds: readonly Id[];
  readonly learners: Refreshing;
  /** Scrolls away above the tabs. */
  readonly header?: ReactElement;
}

const isTab = (key: string): key is TabKey => (TABS as readonly string[]).includes(key);

/** The first row stays on top while the others scroll. */
const TABS_ROW = 'tabs';

/** A group's learners, capsules and tracks. */
export const GroupLists = ({
  groupId,
  searchText: typedText,
  toBeDeactivatedUserIds,
  learners,
  header,
}: GroupListsProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const [activeKey, setActiveKey] = useState<TabKey>('Learners');
  // The lessons tab sets it through the setter it receives. A value opens the removal modal, and
  // closing puts undefined back.
  const [lessonToRemove, setLessonToRemove] = useState<Id>();
  // Whoever types in front of two thousand names sees the letters first.
  const searchText = useDeferredValue(typedText);

  const list = useRef<FlatList<string>>(null);
  // A ref and not state: onScroll writes it many times a second, and nothing is drawn from it.
  const offset = useRef(0);
  const { layout, onLayout } = useLayout();
  const { height: windowHeight } = useWindowDimensions();
  // Zero without a header, which also drops the minimum height of the content. With a header of
  // 300 and a window of 800 the content is at least 1100 high, so even an empty tab can stay
  // scrolled to 300.
  const headerHeight = header ? layout.height : 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: what was found, or another group, begins at the top
  useEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [groupId, searchText]);

  const group = { groupId, searchText };
  // All three hooks run on every render, whichever tab is shown, because hooks can't be called
  // conditionally.
  const tabs = {
    Learners: useLearnersTab(group, toBeDeactivatedUserIds),
    Lessons: useLessonsTab(group, setLessonToRemove),
    Tracks: useTracksTab(group),
  };
  // The key changes with the tab and the group. The learners' tab asks for nothing here, since its
  // refresh comes from the parent.
  const contents = useRefreshes('teamContents', `${activeKey} ${groupId}`, () => {
    if (activeKey === 'Lessons') return [refreshManagedGroupLessons({ groupId })];
    return activeKey === 'Tracks' ? [refreshManagedGroupTracks({ groupId })] : [];
  });
  const { filters, activeFilter, rows, isComplete, renderRow, empty } = tabs[activeKey];
  // An effect event reads the latest header height without making it a dependency, so a newly
  // measured header alone doesn't move the list.
  const startList = useEffectEvent((): void => {
    // It only ever moves up. With a header of 300, an offset of 900 goes back to 300, while 120
    // stays where it is with part of the header in view.
    if (offset.current > headerHeight)
      list.current?.scrollToOffset({ offset: headerHeight, animated: false });
  });
  // Another list begins at its beginning, under the tabs. It has to be there by then: the browser keeps the rows that
  // it sees in place when others leave above them.
  // biome-ignore lint/correctness/useExhaustiveDependencies: these make it another list
  useLayoutEffect(() => startList(), [activeKey, activeFilter]);
  const { hasFailed, isOffline, isRefused, retry } = activeKey === 'Learners' ? learners : contents;

  const renderState = () => {
    // Completeness is asked before failure: a complete list shows no error even if its refresh
    // failed. Rows of an incomplete list stay visible above the spinner or the failure.
    if (isComplete) return rows.length ? undefined : <ListMessage {...empty} />;
    if (hasFailed) return <LoadFailure isOffline={isOffline} isRefused={isRefused} onRetry={retry} />;
    return <ActivityIndicator size="large" color={mainColor} style={styles.loader} />;
  };
  // FlatList counts its header component as child 0, so the tabs row is sticky child 1 with a
  // header and 0 without one.
  return (
    <>
      <FlatList
        ref={list}
        data={[TABS_ROW, ...rows]}
        keyExtractor={(id) => id}
        stickyHeaderIndices={[header ? 1 : 0]}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.y;
        }}
        initialNumToRender={12}
        windowSize={7}
        style={styles.list}
        // A short list must not pull the header down again.
        contentContainerStyle={[styles.content, { minHeight: headerHeight && headerHeight + windowHeight }]}
        ListHeaderComponent={header ? <View onLayout={onLayout}>{header}</View> : undefined}
        ListFooterComponent={renderState()}
        renderItem={({ item }) =>
          item === TABS_ROW ? (
            <View style={styles.tabs}>
              <PillTabs
                tabs={TABS.map((key) => ({ key, title: t(`global-user:team.tabs.${key}`) }))}
                activeKey={activeKey}
                onChange={(key) => isTab(key) && setActiveKey(key)}
              />
              {filters}
            </View>
          ) : (
            <View style={styles.row}>{renderRow(item)}</View>
          )
        }
      />
      {lessonToRemove && (
        <RemoveContentModal
          groupId={groupId}
          lessonId={lessonToRemove}
          onClose={() => setLessonToRemove(undefined)}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: 32 },
  tabs: {
    gap: 4,
    paddingTop: 12,
    paddingBottom: 4,
    paddingHorizontal: TAB_PADDING,
    backgroundColor: 'white',
  },
  row: { paddingHorizontal: TAB_PADDING },
  loader: { height: 160 },
});
