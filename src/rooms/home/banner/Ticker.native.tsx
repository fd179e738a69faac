/*
 * Moves a row of content across a bar in an endless loop, with React Native's Animated. Both
 * widths are measured first; until they are known, or when motion is reduced, the row stands still
 * and can be scrolled by hand. Progress runs from 0 to 1, and each render maps it to a position
 * that fits the latest widths.
 */
import { useEffect } from 'react';
import { Animated, Easing, ScrollView, StyleSheet, View } from 'react-native';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { useLayout } from '@/design-system/hooks/useLayout';
import { isMotionReduced } from '@/platform/reducedMotion/reducedMotion';
import { ROUND_TRIP, type TickerProps, tickerRow } from './tickerLook';

/** Lets its content pass by, from left to right. It rests for people who want less motion. */
export const Ticker = ({ children }: TickerProps) => {
  const { layout: bar, onLayout: onBarLayout } = useLayout();
  const { layout: row, onLayout: onRowLayout } = useLayout();
  const progress = useAnimationValue(0);
  const isMoving = row.width > 0 && bar.width > 0 && !isMotionReduced();
  // The widths are no dependencies here: the loop only drives progress, so a new width changes the
  // mapping below without starting the loop again.
  useEffect(() => {
    if (!isMoving) return;
    const passing = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: ROUND_TRIP,
        easing: Easing.linear,
        useNativeDriver: true,
      }),
    );
    passing.start();
    return () => passing.stop();
  }, [progress, isMoving]);
  // At 0 the row is just outside the left edge, at 1 just outside the right one. A row of 600 in a
  // bar of 400 goes from -600 to 400, so 1000 points in 20 seconds. The time is fixed, so longer
  // rows pass faster.
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-row.width, bar.width] });
  return (
    <View onLayout={onBarLayout}>
      <ScrollView horizontal scrollEnabled={!isMoving} showsHorizontalScrollIndicator={false}>
        <Animated.View
          onLayout={onRowLayout}
          style={[styles.row, isMoving && { transform: [{ translateX }] }]}
        >
          {children}
        </Animated.View>
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({ row: tickerRow });
