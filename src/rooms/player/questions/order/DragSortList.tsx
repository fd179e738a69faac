/*
 * Renders a scrolling list whose rows can be moved by dragging, by arrow keys, by screen reader
 * actions or by controls that the caller draws. `useDragSort` holds the state of a drag; the
 * components here feed it with finger positions, row heights and the list's measures, and draw the
 * offsets it gives back. The order itself belongs to the caller, who gets `onReorder` and passes
 * the items in again.
 */
import { type ReactNode, type RefObject, useRef } from 'react';
import {
  Animated,
  Platform,
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { announce } from '@/design-system/accessibility/screenReader';
import { Look } from '@/design-system/tokens/look';
import { useDragSort } from './useDragSort';

interface DragSortListProps<Item> {
  readonly items: readonly Item[];
  /** `step` moves the row by one place. */
  readonly renderItem: (item: Item, index: number, step: (by: 1 | -1) => void) => ReactNode;
  /**
   * Has to be unique within the list and stay with its item when the order changes: it serves both
   * as React's key and as the name under which `useDragSort` knows the row.
   */
  readonly keyOf: (item: Item, index: number) => string;
  /** What a screen reader says of a row. */
  readonly labelOf: (item: Item, index: number) => string;
  readonly isDragDisabled: boolean;
  /** One report for each drop. */
  readonly onReorder: (from: number, to: number) => void;
  readonly header: ReactNode;
  readonly footer: ReactNode;
  readonly scrollRef: RefObject<ScrollViewInstance | null>;
  readonly contentContainerStyle?: StyleProp<ViewStyle>;
}

type DragSort = ReturnType<typeof useDragSort>;

interface DragRowProps {
  readonly rowKey: string;
  readonly label: string;
  readonly place: string;
  readonly dragSort: DragSort;
  readonly isDragDisabled: boolean;
  readonly children: ReactNode;
}

const isBrowser = Platform.OS === 'web';

/** Rows can be sorted without dragging: with the arrow keys, or with the gestures that a screen reader has for it. */
const getStepProps = (label: string, place: string, step: (by: 1 | -1) => void): ViewProps => {
  if (!isBrowser)
    return {
      accessible: true,
      accessibilityRole: 'adjustable',
      accessibilityLabel: label,
      accessibilityValue: { text: place },
      accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
      // Incrementing moves a row up, towards place 1, just as the up arrow does in a browser. Only
      // two actions are offered, so whatever isn't an increment is a step down.
      onAccessibilityAction: ({ nativeEvent }) => step(nativeEvent.actionName === 'increment' ? -1 : 1),
    };
  return {
    role: 'group',
    'aria-label': `${label}, ${place}`,
    'aria-keyshortcuts': 'ArrowUp ArrowDown',
    tabIndex: 0,
    onKeyDown: (event: KeyboardEvent) => {
      // Other keys, such as Tab, keep their usual effect.
      if (event.key !== 'ArrowUp' && event.key !== 'ArrowDown') return;
      // Else the arrow key would scroll the list as well as move the row.
      event.preventDefault();
      event.stopPropagation();
      step(event.key === 'ArrowUp' ? -1 : 1);
    },
  } as object;
};

const DragRow = ({ rowKey, label, place, dragSort, isDragDisabled, children }: DragRowProps) => {
  // The row claims the touch as soon as it starts and refuses to give it up, so that scrolling
  // can't break off a drag. If the system takes the touch away all the same, the drag ends in the
  // same way as on release.
  const dragProps: ViewProps = {
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant: ({ nativeEvent }) => {
      dragSort.start(rowKey, nativeEvent.pageY);
      // Else a phone's own list around it takes the finger over.
      return true;
    },
    onResponderMove: ({ nativeEvent }) => dragSort.move(nativeEvent.pageY),
    onResponderRelease: dragSort.end,
    onResponderTerminate: dragSort.end,
  };
  // A record shared with `useDragSort`. Writing the height into it on layout causes no new render,
  // and `offset` moves the row while it is drawn.
  const row = dragSort.getRow(rowKey);
  // The dragged row is slightly enlarged and lies above its neighbours, which it would otherwise
  // slide under.
  const isActive = dragSort.activeKey === rowKey;
  return (
    <Animated.View
      onLayout={({ nativeEvent }) => {
        row.height = nativeEvent.layout.height;
      }}
      {...(isDragDisabled
        ? { accessible: true, role: isBrowser ? 'group' : undefined, 'aria-label': `${label}, ${place}` }
        : { ...dragProps, ...getStepProps(label, place, (by) => dragSort.step(rowKey, by)) })}
      style={[
        { transform: [{ translateY: row.offset }, { scale: isActive ? 1.03 : 1 }], zIndex: isActive ? 1 : 0 },
        isBrowser && !isDragDisabled && grabbable,
      ]}
    >
      {children}
    </Animated.View>
  );
};

/** A list whose rows are dragged to a new place. Its header and footer scroll with them. */
export const DragSortList = <Item,>({
  items,
  renderItem,
  keyOf,
  labelOf,
  isDragDisabled,
  onReorder,
  header,
  footer,
  scrollRef,
  contentContainerStyle,
}: DragSortListProps<Item>) => {
  const area = useRef<ViewInstance>(null);
  const dragSort = useDragSort({
    keys: items.map(keyOf),
    scrollRef,
    isDisabled: isDragDisabled,
    onReorder,
  });
  const { list, activeKey } = dragSort;
  return (
    <View
      ref={area}
      onLayout={({ nativeEvent }) => {
        // Height and top of the visible part of the list, taken again at each layout. The top is
        // measured in the window, because fingers are reported by `pageY` and not relative to the
        // list. It arrives in a callback, a little later than the height.
        list.current.height = nativeEvent.layout.height;
        area.current?.measureInWindow((_x, y) => {
          list.current.top = y;
        });
      }}
      style={styles.area}
    >
      <ScrollView
        ref={scrollRef}
        bounces={false}
        scrollEnabled={activeKey === undefined}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          // Kept in a ref, so scrolling doesn't render the rows again. While a row is active the
          // list can't be scrolled by finger.
          list.current.scroll = nativeEvent.contentOffset.y;
        }}
        onContentSizeChange={(_width, height) => {
          list.current.contentHeight = height;
        }}
        contentContainerStyle={contentContainerStyle}
      >
        {header}
        {items.map((item, index) => {
          const key = keyOf(item, index);
          return (
            <DragRow
              key={key}
              rowKey={key}
              label={labelOf(item, index)}
              place={`${index + 1} / ${items.length}`}
              dragSort={dragSort}
              isDragDisabled={isDragDisabled}
            >
              {renderItem(item, index, (by) => {
                dragSort.step(key, by);
                // `index` is still the place before the move. Row 3 of 4 going down is announced
                // as 4 / 4, and a first row sent further up stays at 1 / 4.
                const place = Math.min(items.length, Math.max(1, index + 1 + by));
                announce(`${labelOf(item, index)}, ${place} / ${items.length}`);
              })}
            </DragRow>
          );
        })}
        {footer}
      </ScrollView>
    </View>
  );
};

// The page must not scroll, nor text be marked, under a finger that drags.
const grabbable = {
  touchAction: 'none',
  userSelect: 'none',
  cursor: 'grab',
  // The mark of the row that the keyboard is at must not cut through its number.
  borderRadius: Look.corner.field,
  outlineOffset: 4,
} as unknown as ViewStyle;

/**
 * Fills the height its parent gives, so that the measured height is that of the visible part and
 * not of all rows.
 */
const styles = StyleSheet.create({ area: { flex: 1 } });
