/*
 * Lays cards out in a horizontal list and sizes them for the reader's font scale. On large screens
 * the row follows its own scroll offset and measured width, and from these decides which arrows to
 * show and how far a press moves. On smaller ones it keeps no offset, so scrolling does not render
 * it again.
 */
import { type ReactElement, type ReactNode, useRef, useState } from 'react';
import { FlatList, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { CaretLeftIcon } from '@/design-system/icons/general/CaretLeftIcon';
import { CaretRightIcon } from '@/design-system/icons/general/CaretRightIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';

interface CardRowProps<Item> {
  readonly items: readonly Item[];
  readonly keyOf: (item: Item) => string;
  readonly cardWidth: number;
  readonly renderCard: (item: Item) => ReactElement;
  /** One more, as wide as the others. */
  readonly lastCard?: ReactNode;
}

const GAP = 12;
/** Room for the cards' shadows; on a phone the page's margin, so that the row runs to the edges of the screen. */
const EDGE = 4;
/**
 * Equal to the padding of the AllContents page. If the two differ, the row stops short of the
 * screen's edge or runs past it.
 */
const PAGE_MARGIN = 16;

const MOST_GROWTH = 1.6;
const LARGEST_SHARE = 0.7;

/** Large letters need wider cards. The next one still shows beside them. */
export const useCardWidth = (usualWidth: number): number => {
  // Growth stays between 1 and 1.6, and the grown width within 70% of the window, but never below
  // the usual width. 190 at font scale 1.5 wants 285; a window of 400 allows 280, so 280 it is. A
  // window of 250 would allow 175, and the card stays at 190.
  const { width, fontScale } = useWindowDimensions();
  const growth = Math.min(Math.max(1, fontScale), MOST_GROWTH);
  return Math.round(Math.max(usualWidth, Math.min(usualWidth * growth, width * LARGEST_SHARE)));
};

/** Cards side by side. A mouse can't swipe: wide windows get arrows where there is more. */
export const CardRow = <Item,>({ items, keyOf, cardWidth, renderCard, lastCard }: CardRowProps<Item>) => {
  const isLarge = useAppSelector(isLargeScreen);
  const list = useRef<FlatList<Item>>(null);
  const [offset, setOffset] = useState(0);
  // Zero until the first layout. The arrows wait for it, since `end` would come out too large.
  const [width, setWidth] = useState(0);
  // One card and the gap after it. getItemLayout counts in slots, so the card width and the gap in
  // the styles have to match it, or the list misplaces its cards.
  const slot = cardWidth + GAP;
  // The furthest useful offset, without the gap after the last card. Six cards of 190 take 6 * 202
  // - 12 = 1200; in a width of 800 that leaves 400. It is negative when all cards fit, and then no
  // next arrow shows.
  const end = (items.length + (lastCard ? 1 : 0)) * slot - GAP - width;
  const edge = isLarge ? EDGE : PAGE_MARGIN;

  const turnPage = (direction: 1 | -1): void => {
    // A page is the visible width less one slot, so a card seen before stays in view; in a narrow
    // row it is at least one slot. With a width of 800 and slots of 202 the step is 598, cut to
    // 400 where `end` is 400.
    const step = Math.max(slot, width - slot);
    list.current?.scrollToOffset({ offset: Math.max(0, Math.min(end, offset + direction * step)) });
  };
  const renderArrow = (direction: 1 | -1) => {
    const Icon = direction > 0 ? CaretRightIcon : CaretLeftIcon;
    return (
      <Pressable
        aria-hidden
        tabIndex={-1}
        onPress={() => turnPage(direction)}
        style={[styles.arrow, direction > 0 ? styles.next : styles.previous]}
      >
        <Icon size={20} color={Look.color.text} />
      </Pressable>
    );
  };
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <FlatList
        ref={list}
        horizontal
        data={items}
        keyExtractor={keyOf}
        initialNumToRender={6}
        maxToRenderPerBatch={6}
        windowSize={5}
        getItemLayout={(_items, index) => ({ length: slot, offset: edge + index * slot, index })}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => isLarge && setOffset(nativeEvent.contentOffset.x)}
        style={{ marginHorizontal: -edge }}
        contentContainerStyle={[styles.content, { paddingHorizontal: edge }]}
        ListFooterComponent={
          lastCard ? <View style={[styles.slot, styles.last]}>{lastCard}</View> : undefined
        }
        ListFooterComponentStyle={styles.last}
        renderItem={({ item }) => <View style={[styles.slot, { width: cardWidth }]}>{renderCard(item)}</View>}
      />
      {isLarge && width > 0 && offset > EDGE && renderArrow(-1)}
      {isLarge && width > 0 && offset < end - EDGE && renderArrow(1)}
    </View>
  );
};

const styles = StyleSheet.create({
  content: { paddingTop: EDGE, paddingBottom: 10 },
  slot: { marginEnd: GAP },
  last: { flexGrow: 1 },
  arrow: {
    position: 'absolute',
    top: '35%',
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.round,
    backgroundColor: 'white',
    ...Tokens.shadow.medium,
  },
  previous: { start: -10 },
  next: { end: -10 },
});
