/*
 * Draws grey shapes in place of a title and `count` rows, each with a square and two lines. One
 * shared opacity makes them all pulse together for as long as they are mounted.
 */
import { useEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { Look } from '@/design-system/tokens/look';
import { isMotionReduced } from '@/platform/reducedMotion/reducedMotion';

/**
 * In ms, for one direction: a full pulse down and up takes 1200.
 */
const BREATH = 600;

/** Keeps the place of a list that is on its way, so that nothing jumps under the finger when it comes. */
export const GreyRows = ({ count }: { readonly count: number }) => {
  const opacity = useAnimationValue(1);
  useEffect(() => {
    // The opacity then stays at 1 and the shapes stand still.
    if (isMotionReduced()) return undefined;
    // An endless animation that counted as an interaction would hold up work waiting in
    // `InteractionManager`.
    const fade = (toValue: number) =>
      Animated.timing(opacity, {
        toValue,
        duration: BREATH,
        useNativeDriver: canUseNativeDriver,
        isInteraction: false,
      });
    // Each round ends at 1, where the next begins, so the loop has no visible jump.
    const pulse = Animated.loop(Animated.sequence([fade(0.5), fade(1)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity]);
  return (
    <Animated.View aria-hidden style={{ opacity }}>
      <View style={[styles.line, styles.title]} />
      {Array.from({ length: count }, (_, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
        <View key={row} style={styles.row}>
          <View style={styles.square} />
          <View style={styles.texts}>
            <View style={styles.line} />
            <View style={[styles.line, styles.short]} />
          </View>
        </View>
      ))}
    </Animated.View>
  );
};

const GREY = Look.color.softLine;

/**
 * These measures set the height that is kept: the title takes 18 + 2 * 9 = 36 and a row 64 + 2 * 8
 * = 80, so three rows come to 276. Change them together with the list they stand for.
 */
const styles = StyleSheet.create({
  title: { width: '45%', height: 18, marginVertical: 9 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 8 },
  square: { width: 64, height: 64, borderRadius: Look.corner.field, backgroundColor: GREY },
  texts: { flex: 1, gap: 10 },
  line: { height: 14, borderRadius: Look.corner.chip, backgroundColor: GREY },
  short: { width: '60%' },
});
