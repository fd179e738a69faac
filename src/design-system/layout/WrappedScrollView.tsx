import { useEffect, useEffectEvent, useRef } from 'react';
import {
  Pressable,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { colors, shadows } from '@/design-system/earlier/tokens';
import { ArrowDownIcon } from '@/design-system/icons/general/ArrowDownIcon';
import { ArrowUpIcon } from '@/design-system/icons/general/ArrowUpIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { useScrollNavigationArrows } from './useScrollNavigationArrows';

interface WrappedScrollViewProps extends ScrollViewProps {
  readonly showArrow?: boolean;
  readonly arrowColor?: string;
  readonly arrowUpContainerStyle?: StyleProp<ViewStyle>;
  readonly arrowDownContainerStyle?: StyleProp<ViewStyle>;
  readonly arrowButtonStyle?: StyleProp<ViewStyle>;
  /** Turning true, it brings the end into view. */
  readonly triggerScrollDown?: boolean;
  /** Follows growing content to its end. */
  readonly allowAutoScroll?: boolean;
}

interface ArrowProps {
  readonly Icon: IconComponent;
  readonly color: string;
  readonly containerStyle: StyleProp<ViewStyle>;
  readonly style: StyleProp<ViewStyle>;
  readonly onPress: () => void;
}

/** For a pointer or a finger: keyboards and screen readers move through the content anyway. */
const Arrow = ({ Icon, color, containerStyle, style, onPress }: ArrowProps) => (
  <View aria-hidden importantForAccessibility="no-hide-descendants" style={[styles.arrow, containerStyle]}>
    <Pressable
      accessible={false}
      focusable={false}
      hitSlop={7}
      onPress={onPress}
      style={[styles.button, style]}
    >
      <Icon size={18} color={color} />
    </Pressable>
  </View>
);

/** Scrolls, and shows where there is more. */
export const WrappedScrollView = ({
  children,
  style,
  contentContainerStyle,
  showArrow = true,
  arrowColor = colors.neutral.$60,
  arrowUpContainerStyle,
  arrowDownContainerStyle,
  arrowButtonStyle,
  triggerScrollDown = false,
  allowAutoScroll = true,
  ...scrollProps
}: WrappedScrollViewProps) => {
  const listRef = useRef<ScrollView>(null);
  const arrows = useScrollNavigationArrows({
    listRef,
    showArrow,
    shouldScrollToEndOnContentSizeChange: allowAutoScroll,
  });
  const scrollDown = useEffectEvent(() => arrows.scrollToEnd());
  useEffect(() => {
    if (triggerScrollDown) scrollDown();
  }, [triggerScrollDown]);

  const look = { color: arrowColor, style: arrowButtonStyle };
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
        <Arrow
          {...look}
          Icon={ArrowUpIcon}
          containerStyle={[styles.top, arrowUpContainerStyle]}
          onPress={arrows.scrollToStart}
        />
      )}
      {arrows.showScrollToEnd && (
        <Arrow
          {...look}
          Icon={ArrowDownIcon}
          containerStyle={[styles.bottom, arrowDownContainerStyle]}
          onPress={arrows.scrollToEnd}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  area: { flex: 1, width: '100%' },
  content: { flexDirection: 'row', flexWrap: 'wrap' },
  arrow: { position: 'absolute', right: 0 },
  top: { top: 0 },
  bottom: { bottom: 0 },
  button: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
    ...shadows.soft,
  },
});
