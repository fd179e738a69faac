import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { LessonHorizontalCardItem } from '@/common/cards/lessons/LessonHorizontalCardItem';
import { LessonListWithTitle } from '@/common/cards/lessons/LessonListWithTitle';
import { goToLessonList } from '@/common/navigation/navigationThunks';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { PageTabs } from '@/common/page/tabs/PageTabs';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getLessonFilterFromCarouselItem } from '@/core/model/lesson/lists';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import type { LessonBlock } from './widgetSelectors';

interface LessonBlocksWidgetProps {
  /** Key of the title; the blocks have their own where there is little room. */
  readonly titleKey: string;
  readonly select: (state: AppState) => readonly LessonBlock[];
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

const SHOWN_ON_A_PAGE = 3;
const SHOWN_IN_A_GRID = 4;
const GUTTER = 16;

const useOpenList = () => {
  const dispatch = useAppDispatch();
  return (block: LessonBlock) => () =>
    dispatch(goToLessonList({ social: getLessonFilterFromCarouselItem(block.type) ?? undefined }));
};

/** Phones: one page a block, side by side. */
const BlockCarousel = ({ blocks }: { readonly blocks: readonly LessonBlock[] }) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const openList = useOpenList();
  const { width } = useWindowDimensions();
  const pageWidth = blocks.length > 1 ? width * 0.88 - GUTTER : width - 2 * GUTTER;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      snapToInterval={pageWidth + GUTTER}
      decelerationRate="fast"
      scrollEnabled={blocks.length > 1}
      contentContainerStyle={styles.pages}
    >
      {blocks.map((block) => (
        <LessonListWithTitle
          key={block.type}
          title={t(`global-user:${TITLES[block.type] ?? 'widgets.lesson.title'}`)}
          lessons={block.lessons}
          mainColor={mainColor}
          maxNbrOfItems={SHOWN_ON_A_PAGE}
          onShowMorePress={openList(block)}
          style={{ width: pageWidth }}
        />
      ))}
    </ScrollView>
  );
};

/** Wider windows: one block at a time, under tabs. */
const BlockTabs = ({
  blocks,
  titleKey,
}: {
  readonly blocks: readonly LessonBlock[];
  readonly titleKey: string;
}) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const openList = useOpenList();
  const [chosen, setChosen] = useState<string>();
  const active = blocks.find(({ type }) => type === chosen) ?? blocks[0];
  if (!active) return null;
  const shown = active.lessons.slice(0, SHOWN_IN_A_GRID);
  return (
    <View style={styles.section}>
      <TitleWithShowMore
        title={t(`global-user:${titleKey}`)}
        color={mainColor}
        onShowMorePress={openList(active)}
        hideShowMore={shown.length === active.lessons.length}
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
      <View style={styles.grid}>
        {shown.map((lesson) => (
          <LessonHorizontalCardItem key={lesson._id} lesson={lesson} style={styles.card} />
        ))}
      </View>
    </View>
  );
};

/** Selections of lessons on the home page. Without a lesson it takes no room. */
export const LessonBlocksWidget = ({ titleKey, select }: LessonBlocksWidgetProps) => {
  const blocks = useAppSelector(select);
  const isLarge = useAppSelector(isLargeScreen);
  if (!blocks.length) return null;
  return isLarge ? <BlockTabs blocks={blocks} titleKey={titleKey} /> : <BlockCarousel blocks={blocks} />;
};

const styles = StyleSheet.create({
  pages: { paddingHorizontal: GUTTER, gap: GUTTER },
  section: { paddingHorizontal: 30, gap: 14 },
  tabs: { borderBottomWidth: 1, borderBottomColor: Look.color.line },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 14 },
  card: { flexBasis: '46%', flexGrow: 1, minWidth: 300 },
});
