/*
 * Shows a sample of what one category holds, under a tab for each type of content. The card
 * narrows the filtered catalogue to its category, counts each type and derives the tabs from these
 * counts and the design's default. The active tab selects one of three previews, which cut their
 * list to a few items depending on the screen. The title, and on large screens the square for
 * further lessons, lead to the whole category through onSeeMore.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LessonCardGrid } from '@/common/cards/lessons/LessonCardGrid';
import { LessonListItem } from '@/common/cards/lessons/LessonListItem';
import { TipCardRow } from '@/common/cards/tips/TipCardRow';
import { TipsVerticalCardItem } from '@/common/cards/tips/TipsVerticalCardItem';
import { TrackHorizontalCardItem } from '@/common/cards/tracks/TrackHorizontalCardItem';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { getDesign } from '@/core/context/design/designSelectors';
import { type CategoriesById, selectAllCategories } from '@/core/model/category/categories';
import { type Collection, listOf } from '@/core/model/collections';
import { getLessonsFromCategory } from '@/core/model/lesson/groupings';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Tip } from '@/core/model/records/tips';
import type { Track } from '@/core/model/records/tracks';
import { getTipsFromCategory } from '@/core/model/tip/storedTips';
import { getTracksFromCategory } from '@/core/model/track/rules';
import { useAppSelector } from '@/core/store/hooks';
import type { StoredCategory } from '@/core/store/state/lessons';
import { Chip } from '@/design-system/forms/Chip';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { type CategoryTab, getCategoryTabsArray, TAB_LABEL_KEYS } from './categoryTabs';
import { LessonSquares } from './LessonSquares';

/** What the filters leave of the catalogue. */
export interface CatalogContents {
  readonly lessons: Collection<DecoratedLesson>;
  readonly tracks: readonly Track[];
  readonly tips: readonly Tip[];
}

/** With what its sub-categories hold. */
const pickFromCategory = ({ lessons, tracks, tips }: CatalogContents, category: StoredCategory) => ({
  lessons: listOf(getLessonsFromCategory(lessons, category, true)),
  tracks: getTracksFromCategory(tracks, category, true),
  tips: getTipsFromCategory(tips, category, true),
});

/**
 * Goes by the same pick as the card itself, so the list of cards and the card agree on what a
 * category holds. One item of one type is enough.
 */
export const hasContents = (contents: CatalogContents, category: StoredCategory): boolean =>
  Object.values(pickFromCategory(contents, category)).some(({ length }) => length > 0);

interface CategoryCardProps {
  readonly category: StoredCategory;
  readonly contents: CatalogContents;
  readonly isLarge: boolean;
  readonly onSeeMore: (category: StoredCategory) => void;
}

/**
 * The previews get the full list and cut it themselves, so that they can tell how much is left
 * over.
 */
interface PreviewProps<Item> {
  readonly items: readonly Item[];
  readonly isLarge: boolean;
  readonly onSeeMore: () => void;
}

const LessonPreview = ({ items, isLarge, onSeeMore }: PreviewProps<DecoratedLesson>) => {
  const t = useTranslate();
  // Small screens get a plain list of at most four. The rest is reached through the title of the
  // card.
  if (!isLarge)
    return (
      <View>
        {items.slice(0, 4).map((lesson) => (
          <LessonListItem key={lesson._id} lesson={lesson} />
        ))}
      </View>
    );
  // Seven lessons give two cards and five squares, with 5 in the title. With two or fewer the
  // block of squares is left out.
  const further = items.slice(2);
  return (
    <View style={styles.column}>
      <LessonCardGrid lessons={items.slice(0, 2)} />
      {further.length > 0 && (
        <LessonSquares
          title={t('global-user:lesson.additionalLessonsTitle', { count: further.length })}
          lessons={further}
          onMorePress={onSeeMore}
        />
      )}
    </View>
  );
};

/**
 * A track's card also needs lessons and categories to draw itself. These are the whole
 * collections, not the ones picked for this category.
 */
interface TrackPreviewProps extends Omit<PreviewProps<Track>, 'onSeeMore'> {
  readonly lessons: Collection<DecoratedLesson>;
  readonly categories: CategoriesById;
}

/**
 * Up to eight on large screens, two on small ones. In the grid two cards share a row once it is at
 * least 2 * 280 + 12 = 572 wide; in a narrower one each card takes a row of its own.
 */
const TrackPreview = ({ items, isLarge, lessons, categories }: TrackPreviewProps) => (
  <View style={[styles.column, isLarge && styles.grid]}>
    {items.slice(0, isLarge ? 8 : 2).map((track) => (
      <TrackHorizontalCardItem
        key={track._id}
        track={track}
        lessons={lessons}
        categories={categories}
        showLessonImages
        style={isLarge && styles.half}
      />
    ))}
  </View>
);

/**
 * Tips are keyed by cid, unlike lessons and tracks, which use _id.
 */
const TipPreview = ({ items, isLarge }: Omit<PreviewProps<Tip>, 'onSeeMore'>) =>
  isLarge ? (
    <View style={styles.grid}>
      {items.slice(0, 8).map((tip) => (
        <TipsVerticalCardItem key={tip.cid} tip={tip} />
      ))}
    </View>
  ) : (
    <TipCardRow tips={items.slice(0, 4)} />
  );

/** A look into a category. */
export const CategoryCard = memo(({ category, contents, isLarge, onSeeMore }: CategoryCardProps) => {
  const t = useTranslate();
  const { mainColor, explorePageConfig } = useAppSelector(getDesign);
  const categories = useAppSelector(selectAllCategories);
  // Undefined until someone presses a tab, so that the order of the tabs decides what is shown
  // first.
  const [chosen, setChosen] = useState<CategoryTab>();
  const { lessons, tracks, tips } = pickFromCategory(contents, category);
  // Full numbers, not those of the shortened previews: with 12 lessons the tab says 12 even where
  // four are listed.
  const counts = { lessons: lessons.length, tracks: tracks.length, tips: tips.length };
  const tabs = getCategoryTabsArray(explorePageConfig?.defaultBlocksTab, counts);
  // Derived on each render rather than corrected in state. If filters take away the chosen tab,
  // the first one steps in; when the chosen one comes back, it is active again.
  const active = tabs.find((tab) => tab === chosen) ?? tabs[0];
  // No tab means nothing to show, so there is no card either. It has to come after the last hook.
  if (!active) return null;

  // Binds the category here, so the title and the squares can call it without knowing which one
  // they belong to.
  const seeMore = () => onSeeMore(category);
  return (
    <View style={[styles.card, isLarge && styles.largeCard]}>
      <TitleWithShowMore title={category.name ?? ''} color={mainColor} onShowMorePress={seeMore} />
      <View role="group" aria-label={category.name} style={styles.tabs}>
        {tabs.map((tab) => (
          <Chip
            key={tab}
            variant="client"
            color={mainColor}
            isSelected={tab === active}
            onPress={() => setChosen(tab)}
          >
            {`${t(TAB_LABEL_KEYS[tab])} (${counts[tab]})`}
          </Chip>
        ))}
      </View>
      {active === 'lessons' && <LessonPreview items={lessons} isLarge={isLarge} onSeeMore={seeMore} />}
      {active === 'tracks' && (
        <TrackPreview items={tracks} isLarge={isLarge} lessons={contents.lessons} categories={categories} />
      )}
      {active === 'tips' && <TipPreview items={tips} isLarge={isLarge} />}
    </View>
  );
});

/**
 * The half style reaches two columns through its growth: 45% twice leaves space for the gap, and
 * flexGrow fills up the row.
 */
const styles = StyleSheet.create({
  card: {
    gap: 8,
    marginBottom: 14,
    padding: 14,
    borderRadius: Tokens.radius.lg,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  largeCard: { marginBottom: 20, padding: 22 },
  tabs: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  column: { gap: 12 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  half: { flexBasis: '45%', flexGrow: 1, minWidth: 280 },
});
