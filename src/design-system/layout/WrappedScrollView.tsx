/*
 * Puts a scroll view in an area and lays an arrow over its top and its bottom. The scroll view
 * reports its offset, content size and own size to useScrollNavigationArrows, which answers with
 * whether each arrow is due and with the functions that scroll. The ref ties the two together: the
 * hook scrolls through it.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import {
  ScrollView,
  type ScrollViewInstance,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { ArrowDownIcon } from '@/design-system/icons/general/ArrowDownIcon';
import { ArrowUpIcon } from '@/design-system/icons/general/ArrowUpIcon';
import { ScrollArrow, type ScrollArrowLook } from './ScrollArrow';
import { useScrollNavigationArrows } from './useScrollNavigationArrows';

interface WrappedScrollViewProps extends ScrollViewProps, ScrollArrowLook {
  readonly showArrow?: boolean;
  readonly arrowUpContainerStyle?: StyleProp<ViewStyle>;
  readonly arrowDownContainerStyle?: StyleProp<ViewStyle>;
  /** Turning true, it brings the end into view. */
  readonly triggerScrollDown?: boolean;
  /** Follows growing content to its end. */
  readonly allowAutoScroll?: boolean;
}

/** Scrolls, and shows where there is more. */
export const WrappedScrollView = ({
  children,
  style,
  contentContainerStyle,
  showArrow = true,
  arrowColor,
  arrowUpContainerStyle,
  arrowDownContainerStyle,
  arrowButtonStyle,
  triggerScrollDown = false,
  allowAutoScroll = true,
  ...scrollProps
}: WrappedScrollViewProps) => {
  const listRef = useRef<ScrollViewInstance>(null);
  const arrows = useScrollNavigationArrows({
    listRef,
    showArrow,
    shouldScrollToEndOnContentSizeChange: allowAutoScroll,
  });
  // An effect event calls the arrows of the latest render, so the effect below needn't list them
  // and doesn't run again with each render.
  const scrollDown = useEffectEvent(() => arrows.scrollToEnd());
  useEffect(() => {
    // It runs on a change only: to scroll down a second time, the flag has to turn false in
    // between.
    if (triggerScrollDown) scrollDown();
  }, [triggerScrollDown]);

  const look = { arrowColor, arrowButtonStyle };
  // The caller's props are spread first, so its own onScroll, onContentSizeChange, onLayout or
  // scrollEventThrottle would be replaced: the arrows depend on these.
  return (
    <View style={styles.area}>
      <ScrollView
        {...scrollProps}
        ref={listRef}
        scrollEventThrottle={16}
        onScroll={arrows.handleScroll}
        onContentSizeChange={arrows.onContentSizeChange}
        onLayout={arrows.onLayout}
        style={style}
        contentContainerStyle={[styles.content, contentContainerStyle]}
      >
        {children}
      </ScrollView>
      {arrows.showScrollToStart && (
        <ScrollArrow
          {...look}
          Icon={ArrowUpIcon}
          containerStyle={[styles.top, arrowUpContainerStyle]}
          onPress={arrows.scrollToStart}
        />
      )}
      {arrows.showScrollToEnd && (
        <ScrollArrow
          {...look}
          Icon={ArrowDownIcon}
          containerStyle={[styles.bottom, arrowDownContainerStyle]}
          onPress={arrows.scrollToEnd}
        />
      )}
    </View>
  );
};

/**
 * Children run in a row and wrap, unless contentContainerStyle, which comes later, says otherwise.
 */
const styles = StyleSheet.create({
  area: { flex: 1, width: '100%' },
  content: { flexDirection: 'row', flexWrap: 'wrap' },
  top: { top: 0, right: 0 },
  bottom: { bottom: 0, right: 0 },
});
