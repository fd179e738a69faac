/*
 * Covers its parent with a white layer, counts down from 4 to 1 in a bouncing disc and then calls
 * onEnd. The beat in state drives it all: each beat restarts the spring and sets the timer for the
 * next one. The component does not remove itself; that is up to its parent.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { spring } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { Look } from '@/design-system/tokens/look';

const BEAT = 1250;
/**
 * Four numbers of 1250 ms each: onEnd comes after about 5 seconds.
 */
const NUMBERS = [4, 3, 2, 1];

/** Everybody starts at the same time. */
export const LiveCountdown = ({ onEnd }: { readonly onEnd: () => void }) => {
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const [beat, setBeat] = useState(0);
  const scale = useAnimationValue(1);

  useEffect(() => {
    // At beat 4 no number is left and the disc is empty. Since onEnd is a dependency, it needs a
    // stable identity: a new function on each render would restart the running beat, or call again
    // after the end.
    if (beat >= NUMBERS.length) {
      onEnd();
      return undefined;
    }
    // Back to half size, so that each number springs up anew.
    scale.setValue(0.5);
    spring(scale, { toValue: 1, friction: 5, useNativeDriver: canUseNativeDriver }).start();
    const timer = setTimeout(() => setBeat((last) => last + 1), BEAT);
    // Unmounting early clears the timer, and onEnd is then not called.
    return () => clearTimeout(timer);
  }, [beat, scale, onEnd]);

  return (
    <View style={styles.layer}>
      <Animated.View style={[styles.disc, { backgroundColor: mainColor, transform: [{ scale }] }]}>
        <Text role="timer" style={[styles.number, { color: mainColorText }]}>
          {NUMBERS[beat]}
        </Text>
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  disc: {
    width: 180,
    height: 180,
    borderRadius: Look.corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  number: { ...Look.type.countdown, fontWeight: 'bold' },
});
