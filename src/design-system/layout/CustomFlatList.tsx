/*
 * Wraps a list and lays arrow buttons over it that jump to its start and its end. A hook receives
 * the list's ref and its scroll, layout and content size events, and answers with which arrows to
 * show and what a press does. The component turns that into icons and corners to suit the
 * direction of the list.
 */
import { type ComponentType, type Ref, useRef } from 'react';
import { FlatList, type FlatListProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ArrowDownIcon } from '@/design-system/icons/general/ArrowDownIcon';
import { ArrowLeftIcon } from '@/design-system/icons/general/ArrowLeftIcon';
import { ArrowRightIcon } from '@/design-system/icons/general/ArrowRightIcon';
import { ArrowUpIcon } from '@/design-system/icons/general/ArrowUpIcon';
import { Tokens } from '@/design-system/tokens/tokens';
import { ScrollArrow, type ScrollArrowLook } from './ScrollArrow';
import { useScrollNavigationArrows } from './useScrollNavigationArrows';

interface CustomFlatListProps<Item> extends FlatListProps<Item>, ScrollArrowLook {
  readonly showArrow?: boolean;
  /** Between two items. */
  readonly gap?: number;
  /** Follows growing content to its end. */
  readonly shouldScrollToEndOnContentSizeChange?: boolean;
  /** A list with the same ways of scrolling, such as the one of a bottom sheet. */
  readonly FlatListComponent?: ComponentType<FlatListProps<Item> & { ref?: Ref<FlatList<Item>> }>;
  readonly mainContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Comes after the arrow's own corner in the style array, so it can move the arrow elsewhere.
   */
  readonly startArrowContainerStyle?: StyleProp<ViewStyle>;
  readonly endArrowContainerStyle?: StyleProp<ViewStyle>;
}

/** A list with a way back to its start, and one to its end, where these are out of sight. */
export const CustomFlatList = <Item,>({
  horizontal = false,
  showArrow = true,
  gap = Tokens.spacing.sm,
  shouldScrollToEndOnContentSizeChange = false,
  FlatListComponent = FlatList,
  mainContainerStyle,
  contentContainerStyle,
  startArrowContainerStyle,
  endArrowContainerStyle,
  arrowColor,
  arrowButtonStyle,
  ...listProps
}: CustomFlatListProps<Item>) => {
  // Shared with the hook, so a FlatListComponent must pass its ref on to something that scrolls
  // like a FlatList.
  const listRef = useRef<FlatList<Item>>(null);
  // horizontal may be null by its type, and the default fills in for undefined alone; Boolean
  // makes null a vertical list.
  const arrows = useScrollNavigationArrows({
    listRef,
    isHorizontal: Boolean(horizontal),
    showArrow,
    shouldScrollToEndOnContentSizeChange,
  });
  const look = { arrowColor, arrowButtonStyle };
  // listProps are spread last and win over what stands before them: a caller can replace the
  // throttle of 16, and its own onScroll, onLayout or onContentSizeChange would take the place of
  // the hook's handler. In the same way contentContainerStyle can override gap.
  return (
    <View style={[styles.area, mainContainerStyle]}>
      <FlatListComponent
        ref={listRef}
        horizontal={horizontal}
        scrollEventThrottle={16}
        onScroll={arrows.handleScroll}
        onContentSizeChange={arrows.onContentSizeChange}
        onLayout={arrows.onLayout}
        contentContainerStyle={[{ gap }, contentContainerStyle]}
        {...listProps}
      />
      {arrows.showScrollToStart && (
        <ScrollArrow
          {...look}
          Icon={horizontal ? ArrowLeftIcon : ArrowUpIcon}
          containerStyle={[horizontal ? styles.left : styles.top, startArrowContainerStyle]}
          onPress={arrows.scrollToStart}
        />
      )}
      {arrows.showScrollToEnd && (
        <ScrollArrow
          {...look}
          Icon={horizontal ? ArrowRightIcon : ArrowDownIcon}
          containerStyle={[horizontal ? styles.right : styles.bottom, endArrowContainerStyle]}
          onPress={arrows.scrollToEnd}
        />
      )}
    </View>
  );
};

/**
 * Vertical lists have both arrows on the right, at top and bottom; horizontal ones have both at
 * the top, left and right. So top and right may hold the same corner: one list doesn't use both.
 */
const styles = StyleSheet.create({
  area: { flexShrink: 1, width: '100%' },
  top: { top: 0, right: 0 },
  bottom: { bottom: 0, right: 0 },
  left: { top: 0, left: 0 },
  right: { top: 0, right: 0 },
});
