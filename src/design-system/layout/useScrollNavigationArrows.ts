import { type RefObject, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** What a scroll view or a list can do here. */
interface Scrollable {
  readonly scrollTo?: (place: { x?: number; y?: number; animated?: boolean }) => void;
  readonly scrollToOffset?: (place: { offset: number; animated?: boolean }) => void;
  readonly scrollToEnd?: (options?: { animated?: boolean }) => void;
}

interface ScrollNavigationOptions {
  readonly listRef: RefObject<Scrollable | null>;
  readonly isHorizontal?: boolean;
  readonly showArrow?: boolean;
  readonly threshold?: number;
  /** Keeps the end in view while the content grows. */
  readonly shouldScrollToEndOnContentSizeChange?: boolean;
}

export const DEFAULT_THRESHOLD = 20;

/** Tells when there is more beyond the start and the end of what is seen, and goes there. */
export const useScrollNavigationArrows = ({
  listRef,
  isHorizontal = false,
  showArrow = true,
  threshold = DEFAULT_THRESHOLD,
  shouldScrollToEndOnContentSizeChange = false,
}: ScrollNavigationOptions) => {
  const place = useRef({ content: 0, visible: 0, offset: 0 });
  const [beyond, setBeyond] = useState({ start: false, end: false });
  const hasContent = useRef(false);

  /** Scrolling draws anew only when an arrow comes or goes. */
  const note = (change: Partial<typeof place.current>): void => {
    place.current = { ...place.current, ...change };
    const { content, visible, offset } = place.current;
    const start = offset > threshold;
    const end = content - offset - visible > threshold;
    setBeyond((known) => (known.start === start && known.end === end ? known : { start, end }));
  };

  const scrollToEnd = (): void => listRef.current?.scrollToEnd?.({ animated: true });
  return {
    showScrollToStart: showArrow && beyond.start,
    showScrollToEnd: showArrow && beyond.end,
    scrollToEnd,
    scrollToStart: (): void => {
      const list = listRef.current;
      if (list?.scrollToOffset) list.scrollToOffset({ offset: 0, animated: true });
      else list?.scrollTo?.({ [isHorizontal ? 'x' : 'y']: 0, animated: true });
    },
    handleScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void => {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      const length = isHorizontal ? 'width' : 'height';
      note({
        content: contentSize[length],
        visible: layoutMeasurement[length],
        offset: contentOffset[isHorizontal ? 'x' : 'y'],
      });
    },
    onContentSizeChange: (width: number, height: number): void => {
      note({ content: isHorizontal ? width : height });
      // The first content is read from its start.
      if (shouldScrollToEndOnContentSizeChange && hasContent.current) scrollToEnd();
      hasContent.current = true;
    },
    onLayout: ({ nativeEvent }: LayoutChangeEvent): void => {
      const { width, height } = nativeEvent.layout;
      note({ visible: isHorizontal ? width : height });
    },
  };
};
