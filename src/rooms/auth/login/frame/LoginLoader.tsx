/*
 * Shows an optional label over a circle that swells and fades again and again, centred on a white
 * page. One animated value drives both the size and the fade, so they can't drift apart. The page
 * is announced as a busy progress bar under the label.
 */
import { useEffect } from 'react';
import { Animated, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { Body } from '@/design-system/typography/Body';

interface LoginLoaderProps {
  readonly label?: string;
  readonly labelStyle?: StyleProp<TextStyle>;
  readonly wrapperStyle?: StyleProp<ViewStyle>;
  readonly loaderSize?: number;
  readonly loaderColor?: string;
}

/**
 * Milliseconds for one swelling of the circle.
 */
const PULSE = 1200;

/**
 * Scale and opacity can run on the native driver, width and height can't. That is why the circle
 * keeps its full measures and is scaled.
 */
const PulsingCircle = ({ size, color }: { readonly size: number; readonly color: string }) => {
  const progress = useAnimationValue(0);
  useEffect(() => {
    // The loop sets the value back to 0 before every round. That jump can't be seen, because at 1
    // the circle is fully transparent.
    const pulse = Animated.loop(
      Animated.timing(progress, { toValue: 1, duration: PULSE, useNativeDriver: canUseNativeDriver }),
    );
    pulse.start();
    // The loop has no end of its own, so it must be stopped when the circle leaves the page.
    return () => pulse.stop();
  }, [progress]);
  // Fading runs against growing: at 0.25 the circle has a quarter of its size and an opacity of
  // 0.75.
  const opacity = progress.interpolate({ inputRange: [0, 1], outputRange: [1, 0] });
  return (
    <Animated.View
      style={{
        width: size,
        height: size,
        borderRadius: size / 2,
        backgroundColor: color,
        opacity,
        transform: [{ scale: progress }],
      }}
    />
  );
};

/** Fills a sign-in page while it waits. */
export const LoginLoader = ({
  label,
  labelStyle,
  wrapperStyle,
  loaderSize = 60,
  loaderColor = palette.tavolenBlue500,
}: LoginLoaderProps) => (
  <View role="progressbar" aria-label={label} aria-busy style={[styles.page, wrapperStyle]}>
    {label ? (
      <Body type="regular-2" style={[styles.label, labelStyle]}>
        {label}
      </Body>
    ) : null}
    <PulsingCircle size={loaderSize} color={loaderColor} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' },
  label: { marginBottom: 15, textAlign: 'center', color: palette.darkBlue500 },
});
