/*
 * Scales a PanelPage up from its top left corner when isOpen turns true, and down again when it
 * turns false. isOpen steers the animation, while isDrawn keeps the page mounted until the
 * shrinking is over; after that nothing is rendered.
 */
import { type ComponentProps, useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { PanelPage } from './PanelPage';

interface GrowingPanelProps extends ComponentProps<typeof PanelPage> {
  readonly isOpen: boolean;
}

/**
 * In milliseconds. PanelField waits as long before it takes the focus, so a change here moves
 * both.
 */
export const GROWTH = 500;

/** Grows out of the corner over the steps before it, and goes back into it. */
export const GrowingPanel = ({ isOpen, ...pageProps }: GrowingPanelProps) => {
  const [isDrawn, setIsDrawn] = useState(isOpen);
  const progress = useAnimationValue(0);
  // Set while rendering, so the page is mounted without waiting for an effect. The check of
  // isDrawn keeps this from looping.
  if (isOpen && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    const move = timing(progress, {
      toValue: isOpen ? 1 : 0,
      duration: GROWTH,
      useNativeDriver: canUseNativeDriver,
    });
    // A move stopped by the cleanup reports finished as false, so a panel reopened while it
    // shrinks stays drawn.
    move.start(({ finished }) => finished && !isOpen && setIsDrawn(false));
    return () => move.stop();
  }, [isOpen, progress]);

  if (!isDrawn) return null;
  // Nothing at all could not be drawn.
  const scale = progress.interpolate({ inputRange: [0, 1], outputRange: [0.01, 1] });
  return (
    <Animated.View style={[styles.panel, { transform: [{ scale }] }]}>
      <PanelPage {...pageProps} />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  panel: { ...StyleSheet.absoluteFill, transformOrigin: 'top left' },
});
