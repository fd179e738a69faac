import { type RefObject, useRef } from 'react';
import type { FlatList, LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** So close to the end, one reads the latest message. */
const NEAR = 80;
/** A list rolls on after it was pushed. */
const ROLLING = 1500;
/** Rows are drawn as they come into view, and reach their height in steps. */
const SETTLING = 300;

/**
 * Brings what was just written into view; with `staysAtEnd` also what others write, except for those who read further
 * up. A new row has its place only after it was drawn: the list moves when it grows.
 */
export const useFollowedEnd = <Item>(list: RefObject<FlatList<Item> | null>, staysAtEnd: boolean) => {
  const target = useRef<'start' | 'end' | undefined>(staysAtEnd ? 'end' : undefined);
  const isReadingBack = useRef(false);
  const pushedAt = useRef(0);
  const lastOffset = useRef(0);
  const heights = useRef({ content: 0, frame: 0 });

  const showTarget = (): void => {
    if (!target.current || isReadingBack.current) return;
    // The list's own way to its end goes by where its rows stood when they were first drawn.
    const end = Math.max(0, heights.current.content - heights.current.frame);
    list.current?.scrollToOffset({ offset: target.current === 'end' ? end : 0, animated: !staysAtEnd });
  };
  const noticeHand = (): void => {
    pushedAt.current = Date.now();
  };
  const noticeScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const isNearEnd = contentOffset.y + layoutMeasurement.height >= contentSize.height - NEAR;
    // The list tells of its own moves as well.
    const isByHand = Date.now() - pushedAt.current < ROLLING;
    if (isNearEnd) isReadingBack.current = false;
    else if (isByHand && contentOffset.y < lastOffset.current) isReadingBack.current = true;
    lastOffset.current = contentOffset.y;
  };

  return {
    goTo: (place: 'start' | 'end'): void => {
      target.current = place;
      isReadingBack.current = false;
    },
    listProps: {
      onContentSizeChange: (_width: number, content: number): void => {
        heights.current.content = content;
        if (!target.current) return;
        showTarget();
        setTimeout(() => {
          showTarget();
          if (!staysAtEnd) target.current = undefined;
        }, SETTLING);
      },
      /** The keyboard takes its room from the messages. */
      onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent): void => {
        heights.current.frame = layout.height;
        if (staysAtEnd) showTarget();
      },
      onScroll: staysAtEnd ? noticeScroll : undefined,
      scrollEventThrottle: 16,
      onTouchMove: noticeHand,
      onWheel: noticeHand,
      // The bar at the side, and the keys that turn pages.
      onMouseDown: noticeHand,
      onKeyDown: noticeHand,
    },
  };
};
