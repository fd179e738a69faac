/*
 * Lists tracks, tips, product sheets and lessons as one scrolling page of results. The content
 * types set under filterKey decide which of the four lists stay, and what stays drives the counts,
 * the titles, the announcement and the empty message. Lessons are the FlatList's own data, so they
 * render in batches, while the other kinds sit in its header as rows of cards. The category
 * filters serve only the titles and the list's key here: the lists are not narrowed by category.
 */
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { LessonHorizontalCardItem } from '@/common/cards/lessons/LessonHorizontalCardItem';
import { LessonListItem } from '@/common/cards/lessons/LessonListItem';
import { TrackVerticalCardItem } from '@/common/cards/tracks/TrackVerticalCardItem';
import { getFilters, isDesktop, isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { selectAllCategories, selectCategory } from '@/core/model/category/categories';
import { type Collection, listOf } from '@/core/model/collections';
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Tip } from '@/core/model/records/tips';
import type { Track } from '@/core/model/records/tracks';
import { useAppSelector } from '@/core/store/hooks';
import { MagnifyingGlassIcon } from '@/design-system/icons/general/MagnifyingGlassIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { desktopCard } from '../page/desktopLayout';
import { ListMessage } from '../page/messages/ListMessage';
import { TitleWithShowMore } from '../page/TitleWithShowMore';
import { CardRow, useCardWidth } from './CardRow';
import { ActiveFilters } from './filters/ActiveFilters';
import { ContentType } from './filters/contentTypes';
import { TipCardRow } from './tips/TipCardRow';
import { useAnnouncedChange } from './useAnnouncedChange';

interface AllContentsProps {
  readonly lessons: Collection<DecoratedLesson>;
  /**
   * Left out, a kind counts as an empty list: no title, no row and no share in the announcement.
   */
  readonly tracks?: readonly Track[];
  readonly tips?: readonly Tip[];
  readonly productSheets?: readonly Tip[];
  /**
   * Names the set of filters in the store. ActiveFilters gets the same key, so a choice made there
   * comes back here through getFilters.
   */
  readonly filterKey: string;
  /** Whoever searches hears what comes of it. */
  readonly isAnnounced?: boolean;
  /**
   * Comes last in the style array, so it overrides the page's own padding and the desktop card.
   */
  readonly contentContainerStyle?: StyleProp<ViewStyle>;
}

const TRACK_WIDTH = 190;

/** Results of every kind in one list, on the page's ground: what comes in few cards first, then the capsules. */
export const AllContents = ({
  lessons,
  tracks = [],
  tips = [],
  productSheets = [],
  filterKey,
  isAnnounced = false,
  contentContainerStyle,
}: AllContentsProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const isCard = useAppSelector(isDesktop);
  const trackWidth = useCardWidth(TRACK_WIDTH);
  const mainColor = useAppSelector(getMainColor);
  const categories = useAppSelector(selectAllCategories);
  // Track cards get the available lessons from the store, not the `lessons` prop, which may hold
  // just the results and lack some of a track's lessons.
  const availableLessons = useAppSelector(getAllAvailableLessons);
  const filters = useAppSelector((state) => getFilters(state, filterKey));
  // A subcategory wins over its category, being the narrower of the two. With neither set the id
  // is undefined and the titles name no category.
  const categoryId = (filters.get('subCategoryId') || filters.get('categoryId')) as string | undefined;
  const category = useAppSelector((state) => selectCategory(state, categoryId));

  // The cast is unchecked: pick reads `length` and calls `includes`, so the store has to hold an
  // array of ContentType values here.
  const types = (filters.get('contentTypes') ?? []) as readonly string[];
  // No chosen type means every type. With ['tips'] chosen, tips pass unchanged and the other three
  // kinds become empty lists.
  const pick = <Item,>(type: string, items: readonly Item[]): readonly Item[] =>
    !types.length || types.includes(type) ? items : [];
  // Everything below reads these lists and not the props, so that counts, titles and rows agree
  // with the chosen types.
  const shown = {
    lessons: pick(ContentType.LESSONS, listOf(lessons)),
    tracks: pick(ContentType.TRACKS, tracks),
    tips: pick(ContentType.TIPS, tips),
    productSheets: pick(ContentType.PRODUCT_SHEET, productSheets),
  };
  // FlatList shows its empty component as soon as there are no lessons, even with tracks or tips
  // in the header. This check keeps the "no results" message for when all four kinds are empty.
  const isEmpty = Object.values(shown).every(({ length }) => length === 0);

  const countWith = (key: string, { length }: readonly unknown[]): string =>
    t(`global-user:${key}`, { count: length });
  // Same order as on the page. An empty kind yields false and is filtered out: 2 tracks and 5
  // lessons leave two texts, joined by a comma for the announcement.
  const counts = [
    shown.tracks.length > 0 && countWith('trackNbr', shown.tracks),
    shown.tips.length > 0 && countWith('tipNbr', shown.tips),
    shown.productSheets.length > 0 && countWith('productSheetNbr', shown.productSheets),
    shown.lessons.length > 0 && countWith('lessonNbr', shown.lessons),
  ].filter(Boolean);
  // With nothing shown the joined text is empty, and the "no results" text takes its place. The
  // hook runs on every render, as hooks must, and gets undefined when nothing is to be announced.
  useAnnouncedChange(isAnnounced ? counts.join(', ') || t('global-user:search.noResults') : undefined);

  const renderTitle = (key: string, items: readonly unknown[]) => (
    <TitleWithShowMore title={countWith(key, items)} narrowedTo={category?.name} color={mainColor} />
  );
  // FlatList can't change numColumns while mounted, so the column count is part of its key and a
  // resize across the limit mounts a new list. The category is in the key too, so another category
  // starts again from the top.
  const columns = isLarge ? 2 : 1;
  return (
    <FlatList
      key={`${categoryId} ${columns}`}
      numColumns={columns}
      columnWrapperStyle={isLarge && styles.pair}
      data={shown.lessons}
      keyExtractor={({ _id }) => _id}
      initialNumToRender={10}
      maxToRenderPerBatch={8}
      windowSize={5}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={[
        styles.content,
        isLarge && styles.large,
        isCard && desktopCard,
        contentContainerStyle,
      ]}
      ListHeaderComponent={
        <View style={styles.header}>
          {!isLarge && <ActiveFilters filterKey={filterKey} />}
          {shown.tracks.length > 0 && (
            <View>
              {renderTitle('trackNbr', shown.tracks)}
              <CardRow
                items={shown.tracks}
                keyOf={({ _id }) => _id}
                cardWidth={trackWidth}
                renderCard={(track) => (
                  <TrackVerticalCardItem
                    track={track}
                    lessons={availableLessons}
                    categories={categories}
                    small={!isLarge}
                  />
                )}
              />
            </View>
          )}
          {shown.tips.length > 0 && (
            <View>
              {renderTitle('tipNbr', shown.tips)}
              <TipCardRow tips={shown.tips} size="small" />
            </View>
          )}
          {shown.productSheets.length > 0 && (
            <View>
              {renderTitle('productSheetNbr', shown.productSheets)}
              <TipCardRow tips={shown.productSheets} size="small" />
            </View>
          )}
          {shown.lessons.length > 0 && renderTitle('lessonNbr', shown.lessons)}
        </View>
      }
      ListEmptyComponent={
        isEmpty ? (
          <ListMessage
            Icon={MagnifyingGlassIcon}
            title={t('global-user:search.noResults')}
            text={t('global-user:search.noResultsSubtitle')}
          />
        ) : undefined
      }
      renderItem={({ item, index }) =>
        isLarge ? (
          <LessonHorizontalCardItem lesson={item} style={styles.half} />
        ) : (
          <View
            style={[
              styles.row,
              index === 0 && styles.firstRow,
              index === shown.lessons.length - 1 && styles.lastRow,
            ]}
          >
            <LessonListItem lesson={item} />
          </View>
        )
      }
    />
  );
};

/**
 * On small screens the rows touch and share one background, so a gap between them would break up
 * the card. The first row rounds the top and the last one the bottom; a single lesson is both and
 * gets all four corners. On large screens `half` stops at 49%, so that a lone lesson in the last
 * pair does not stretch over both columns.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: 16 },
  large: { gap: 14, padding: 30 },
  header: { gap: 14 },
  // Together the rows are one card.
  row: { paddingHorizontal: 12, paddingVertical: 2, backgroundColor: Look.color.surface },
  firstRow: {
    paddingTop: 6,
    borderTopStartRadius: Look.corner.card,
    borderTopEndRadius: Look.corner.card,
  },
  lastRow: {
    paddingBottom: 6,
    borderBottomStartRadius: Look.corner.card,
    borderBottomEndRadius: Look.corner.card,
  },
  pair: { gap: 14 },
  half: { flex: 1, maxWidth: '49%' },
});
