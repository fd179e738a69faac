/*
 * Shows blocks of lessons, picked from the store by the selector it is given, in one of two forms.
 * Small windows get a carousel with a page per block and a title for each; large ones get one
 * block at a time under tabs, below a common title. The blocks are ordered before either form
 * receives them, and both open the full lesson list through the same hook. Only the chosen tab is
 * local state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LessonCardGrid } from '@/common/cards/lessons/LessonCardGrid';
import { LessonListItem } from '@/common/cards/lessons/LessonListItem';
import { goToLessonList } from '@/common/navigation/navigationThunks';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { PageTabs } from '@/common/page/tabs/PageTabs';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { isWidgetLessonFeaturedActive } from '@/core/context/configuration/homeConfig';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getLessonFilterFromCarouselItem } from '@/core/model/lesson/lists';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { PageRow } from './PageRow';
import { type LessonBlock, putFeaturedLast, sortPages } from './widgetSelectors';

interface LessonBlocksWidgetProps {
  /** Key of the title; the blocks have their own where there is little room. */
  readonly titleKey: string;
  /**
   * Handed straight to useAppSelector, so it should return the same array while nothing has
   * changed; a new one each time would make the widget render on every store update.
   */
  readonly select: (state: AppState) => readonly LessonBlock[];
  /** In wider windows. */
  readonly maxCards?: number;
}

/** Keys of the blocks' titles on small screens. */
const TITLES: Readonly<Record<string, string>> = {
  'lesson-featured': 'lessonFeatured.title',
  'lesson-most-recent': 'mostRecent.title',
  'lesson-most-view': 'mostViewed.title',
  'lesson-best-rating': 'lessonsBestScore.title',
  'ongoing-lessons': 'ongoing.title',
  'favorite-lessons': 'favoriteContent.title',
  'for-me': 'forMe.title',
  communities: 'catalog.filterBar.communities',
};

/**
 * The rest is only counted: a block of 10 lessons shows 3 and tells the page that 7 remain.
 */
const SHOWN_ON_A_PAGE = 3;

const useOpenList = () => {
  const dispatch = useAppDispatch();
  // Takes the block first and returns the press handler, so openList(block) can be passed directly
  // as a prop. A type without a lesson filter yields null, which becomes undefined and opens the
  // list with no social filter.
  return (block: LessonBlock) => () =>
    dispatch(goToLessonList({ social: getLessonFilterFromCarouselItem(block.type) ?? undefined }));
};

/** Phones: one page a block, side by side. */
const BlockCarousel = ({ blocks }: { readonly blocks: readonly LessonBlock[] }) => {
  const t = useTranslate();
  const openList = useOpenList();
  return (
    <PageRow
      pages={blocks.map((block) => {
        const shown = block.lessons.slice(0, SHOWN_ON_A_PAGE);
        // A type that TITLES does not know falls back to the general lesson title.
        return {
          title: t(`global-user:${TITLES[block.type] ?? 'widgets.lesson.title'}`),
          content: shown.map((lesson) => <LessonListItem key={lesson._id} lesson={lesson} />),
          onShowMorePress: openList(block),
          nbrOfRemainingItems: block.lessons.length - shown.length,
        };
      })}
    />
  );
};

/** Wider windows: one block at a time, under tabs. */
const BlockTabs = ({
  blocks,
  titleKey,
  maxCards = 4,
}: Omit<LessonBlocksWidgetProps, 'select'> & { readonly blocks: readonly LessonBlock[] }) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const openList = useOpenList();
  // Holds the type of the block, not the block itself, so fresh lessons from the store show up
  // under the same tab.
  const [chosen, setChosen] = useState<string>();
  // Before the first press, or when the chosen block has disappeared from the list, the first
  // block is shown. The choice is kept, so that block becomes active again if it returns.
  const active = blocks.find(({ type }) => type === chosen) ?? blocks[0];
  // The parent already stops at an empty list; this also tells the type checker that there is a
  // block from here on.
  if (!active) return null;
  const shown = active.lessons.slice(0, maxCards);
  return (
    <View style={styles.section}>
      <TitleWithShowMore
        title={t(`global-user:${titleKey}`)}
        color={mainColor}
        onShowMorePress={openList(active)}
        nbrOfRemainingItems={active.lessons.length - shown.length}
      />
      <PageTabs
        tabs={blocks.map(({ type }) => ({
          id: type,
          title: t([
            `global-user:widgets.lessonTabsViewer.tabs.${type}`,
            'global-user:team.tabs.DistributedContents',
          ]),
        }))}
        activeId={active.type}
        onPress={setChosen}
        isLoose
        style={styles.tabs}
      />
      <LessonCardGrid lessons={shown} />
    </View>
  );
};

/** Selections of lessons on the home page. Without a lesson it takes no room. */
export const LessonBlocksWidget = ({ select, ...blockProps }: LessonBlocksWidgetProps) => {
  const found = useAppSelector(select);
  const isLarge = useAppSelector(isLargeScreen);
  const hasFeaturedRow = useAppSelector(isWidgetLessonFeaturedActive);
  // Has to come after the three selectors, as hooks may not be skipped between renders.
  if (!found.length) return null;
  const sorted = isLarge ? found : sortPages(found);
  // Runs after sortPages, so moving the featured block to the end has the last word. It applies
  // while FeaturedLessonsWidget is switched on, which has a row of its own for those lessons.
  const blocks = hasFeaturedRow ? putFeaturedLast(sorted) : sorted;
  // The carousel gets neither titleKey nor maxCards: its pages carry their own titles and show a
  // fixed number of lessons.
  return isLarge ? <BlockTabs blocks={blocks} {...blockProps} /> : <BlockCarousel blocks={blocks} />;
};

const styles = StyleSheet.create({
  section: { paddingHorizontal: 30, gap: 14 },
  tabs: { flexWrap: 'wrap', borderBottomWidth: 1, borderBottomColor: Look.color.line },
});
