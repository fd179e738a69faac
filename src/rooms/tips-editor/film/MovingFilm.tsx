/*
 * Draws a strip of film that slides to the left in a window three pictures wide. One animated
 * value moves the whole row by two pictures and then starts over, and because the colours repeat
 * after two, the jump back can't be seen. The two extra pictures in the row fill the window at the
 * far end of the move.
 */
import { useEffect } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { layoutDirection } from '@/design-system/layoutDirection';
import { Look } from '@/design-system/tokens/look';
import { isMotionReduced } from '@/platform/reducedMotion/reducedMotion';

const PICTURE = 64;
const NB_SHOWN = 3;
/** Pictures of two colours take turns: after two of them the film looks as it did. */
const PERIOD = 2;
/**
 * Two pictures of 64 are 128 in 1800 ms, about 71 a second. Linear easing keeps that speed even
 * across the restart.
 */
const TIME_FOR_PERIOD = 1800;

const Holes = () => (
  <View style={styles.holes}>
    {[0, 1, 2].map((hole) => (
      <View key={hole} style={styles.hole} />
    ))}
  </View>
);

/** A film that runs by without an end, while a real one is made ready. */
export const MovingFilm = () => {
  const place = useAnimationValue(0);
  useEffect(() => {
    // With reduced motion the value stays at 0 and the strip stands still, with nothing to stop
    // afterwards.
    if (isMotionReduced()) return undefined;
    const run = Animated.loop(
      Animated.timing(place, {
        toValue: -PICTURE * PERIOD,
        duration: TIME_FOR_PERIOD,
        easing: Easing.linear,
        useNativeDriver: canUseNativeDriver,
      }),
    );
    run.start();
    // The loop has no end of its own, so it has to be stopped on unmount.
    return () => run.stop();
  }, [place]);
  return (
    <View aria-hidden style={styles.window}>
      <Animated.View style={[styles.film, { transform: [{ translateX: place }] }]}>
        {Array.from({ length: NB_SHOWN + PERIOD }, (_, picture) => (
          // The pictures never change.
          <View key={String(picture)} style={styles.frame}>
            <Holes />
            <View style={[styles.picture, picture % PERIOD === 1 && styles.other]} />
            <Holes />
          </View>
        ))}
      </Animated.View>
    </View>
  );
};

/**
 * The row is 320 wide in a window of 192 and moves left, so it must begin at the left edge in
 * right-to-left languages too.
 */
const styles = StyleSheet.create({
  window: {
    ...layoutDirection('ltr'),
    width: PICTURE * NB_SHOWN,
    overflow: 'hidden',
    borderRadius: Look.corner.field,
    backgroundColor: Look.color.text,
  },
  film: { width: PICTURE * (NB_SHOWN + PERIOD), flexDirection: 'row' },
  frame: { width: PICTURE, gap: 6, paddingVertical: 7 },
  holes: { flexDirection: 'row', justifyContent: 'space-around' },
  hole: { width: 8, height: 6, borderRadius: Look.corner.round, backgroundColor: 'white' },
  picture: {
    height: 44,
    marginHorizontal: 4,
    borderRadius: Look.corner.chip,
    backgroundColor: Look.color.gold,
  },
  other: { backgroundColor: 'white' },
});
