import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Animated, type ScrollViewInstance } from 'react-native';
import { keepFocus } from '@/design-system/accessibility/keepFocus';
import { getDropIndex, getDropOffset } from './reorderItems';

interface Row {
  readonly offset: Animated.Value;
  height: number;
}

interface Drag {
  readonly key: string;
  readonly from: number;
  readonly startScroll: number;
  readonly startY: number;
  pull: number;
  to: number;
}

interface DragSort {
  /** In the order in which they are drawn. */
  readonly keys: readonly string[];
  readonly scrollRef: RefObject<ScrollViewInstance | null>;
  readonly isDisabled: boolean;
  readonly onReorder: (from: number, to: number) => void;
}

const MAKE_ROOM = 160;
/** How near to an edge of the list a dragged row makes it scroll, and how far with each frame. */
const EDGE = 70;
const SCROLL_STEP = 8;
const FRAME = 16;

const settle = (offset: Animated.Value, toValue: number): void =>
  Animated.timing(offset, { toValue, duration: MAKE_ROOM, useNativeDriver: false }).start();

/** The rows' places while one of them is dragged. Rows move by script: their new order has to come in the same frame. */
export const useDragSort = ({ keys, scrollRef, isDisabled, onReorder }: DragSort) => {
  const [rows] = useState(() => new Map<string, Row>());
  const drag = useRef<Drag | undefined>(undefined);
  const landing = useRef<{ readonly key: string; readonly offset: number } | undefined>(undefined);
  const giveFocusBack = useRef<(() => void) | undefined>(undefined);
  const scrolling = useRef<ReturnType<typeof setInterval> | undefined>(undefined);
  const list = useRef({ scroll: 0, height: 0, contentHeight: 0, top: 0 });
  const [activeKey, setActiveKey] = useState<string | undefined>(undefined);

  const getRow = (key: string): Row => {
    const known = rows.get(key);
    if (known) return known;
    const row: Row = { offset: new Animated.Value(0), height: 0 };
    rows.set(key, row);
    return row;
  };

  // The rows stand in their new order now: what moved them there has done its work.
  const order = keys.join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: for each new order.
  useLayoutEffect(() => {
    for (const [key, { offset }] of rows) {
      offset.stopAnimation();
      offset.setValue(key === landing.current?.key ? landing.current.offset : 0);
    }
    if (landing.current) settle(getRow(landing.current.key).offset, 0);
    landing.current = undefined;
    giveFocusBack.current?.();
    giveFocusBack.current = undefined;
  }, [order]);

  const place = (): void => {
    const current = drag.current;
    if (!current) return;
    const distance = current.pull + list.current.scroll - current.startScroll;
    const { from, key } = current;
    const all = keys.map(getRow);
    getRow(key).offset.setValue(distance);
    const to = getDropIndex(all, from, distance);
    if (to === current.to) return;
    current.to = to;
    const { height } = getRow(key);
    for (const [index, row] of all.entries()) {
      if (index === from) continue;
      const makesRoom = index > from ? index <= to : index >= to;
      settle(row.offset, makesRoom ? (index > from ? -height : height) : 0);
    }
  };

  const stopScrolling = (): void => {
    clearInterval(scrolling.current);
    scrolling.current = undefined;
  };
  useEffect(() => () => clearInterval(scrolling.current), []);

  // The time may run out under the finger: nobody hears any more that it lets go, and the list would never scroll again.
  useEffect(() => {
    if (!isDisabled || !drag.current) return;
    clearInterval(scrolling.current);
    drag.current = undefined;
    setActiveKey(undefined);
    for (const { offset } of rows.values()) settle(offset, 0);
  }, [isDisabled, rows]);

  const scrollNearEdge = (pageY: number): void => {
    stopScrolling();
    const { top, height } = list.current;
    const direction = pageY < top + EDGE ? -1 : pageY > top + height - EDGE ? 1 : 0;
    if (!direction) return;
    scrolling.current = setInterval(() => {
      const { scroll, contentHeight } = list.current;
      const next = Math.min(
        Math.max(0, scroll + direction * SCROLL_STEP),
        Math.max(0, contentHeight - height),
      );
      if (next === scroll) return;
      list.current.scroll = next;
      scrollRef.current?.scrollTo({ y: next, animated: false });
      place();
    }, FRAME);
  };

  return {
    activeKey,
    list,
    getRow,
    start: (key: string, startY: number): void => {
      const from = keys.indexOf(key);
      drag.current = { key, from, to: from, pull: 0, startY, startScroll: list.current.scroll };
      setActiveKey(key);
    },
    move: (pageY: number): void => {
      if (!drag.current) return;
      drag.current.pull = pageY - drag.current.startY;
      place();
      scrollNearEdge(pageY);
    },
    end: (): void => {
      stopScrolling();
      const current = drag.current;
      drag.current = undefined;
      setActiveKey(undefined);
      if (!current) return;
      const { key, from, to, pull, startScroll } = current;
      if (from === to) {
        settle(getRow(key).offset, 0);
        return;
      }
      const distance = pull + list.current.scroll - startScroll;
      landing.current = { key, offset: distance - getDropOffset(keys.map(getRow), from, to) };
      onReorder(from, to);
    },
    /** One place up or down, for those who don't drag. */
    step: (key: string, by: 1 | -1): void => {
      const from = keys.indexOf(key);
      const to = from + by;
      if (!keys[to]) return;
      giveFocusBack.current = keepFocus();
      onReorder(from, to);
    },
  };
};
