/*
 * Moves a row of content across a bar in an endless loop, with the browser's own element.animate.
 * The effect starts the animation once both widths are measured and keeps it in a ref, through
 * which the pointer and focus handlers pause and resume it. While nothing moves, the row can be
 * scrolled by hand instead.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View, type ViewInstance } from 'react-native';
import { useLayout } from '@/design-system/hooks/useLayout';
import { isMotionReduced } from '@/platform/reducedMotion/reducedMotion';
import { ROUND_TRIP, type TickerProps, tickerRow } from './tickerLook';

/** Lets its content pass by, from left to right. It rests under the pointer and the keyboard, and for people who want less motion. */
export const Ticker = ({ label, children }: TickerProps) => {
  const row = useRef<ViewInstance>(null);
  // A ref and not state: pausing has to reach the running animation but needs no new render. It is
  // undefined until the first start, hence the optional calls in the handlers.
  const passing = useRef<Animation>(undefined);
  const { layout: bar, onLayout: onBarLayout } = useLayout();
  const { layout: content, onLayout: onContentLayout } = useLayout();
  const isMoving = content.width > 0 && bar.width > 0 && !isMotionReduced();

  useEffect(() => {
    // On the web the ref of a View holds its DOM element, which the React Native type doesn't
    // tell.
    const element = row.current as unknown as HTMLElement | null;
    if (!isMoving || !element) return;
    // The browser moves it without a script.
    const animation = element.animate(
      [{ transform: `translateX(${-content.width}px)` }, { transform: `translateX(${bar.width}px)` }],
      { duration: ROUND_TRIP, iterations: Number.POSITIVE_INFINITY },
    );
    passing.current = animation;
    // The keyframes hold fixed pixel values, so a changed width needs a new animation. The old one
    // must be cancelled first, or both would run on the same element. The new one starts again
    // from the left.
    return () => animation.cancel();
  }, [isMoving, content.width, bar.width]);

  return (
    <View
      onLayout={onBarLayout}
      onPointerEnter={() => passing.current?.pause()}
      onPointerLeave={() => passing.current?.play()}
    >
      <ScrollView
        horizontal
        scrollEnabled={!isMoving}
        showsHorizontalScrollIndicator={false}
        role="group"
        aria-label={label}
        tabIndex={0}
        onFocus={() => passing.current?.pause()}
        onBlur={() => passing.current?.play()}
      >
        <View ref={row} onLayout={onContentLayout} style={styles.row}>
          {children}
        </View>
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({ row: tickerRow });
