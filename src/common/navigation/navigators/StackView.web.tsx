import { StyleSheet, View, type ViewStyle } from 'react-native';
import { isMotionReduced } from '@/platform/reducedMotion/reducedMotion';
import type { StackViewProps } from './stackViewTypes';

/**
 * The screens of a stack, each on top of the one before. Those beneath stay as they are, out of sight and out of reach
 * of keyboard and screen reader, so that going back is immediate.
 */
export const StackView = ({ state, descriptors }: StackViewProps) => (
  <View style={styles.stack}>
    {state.routes.map((route, position) => {
      const isOnTop = position === state.index;
      const { render, options } = descriptors[route.key] ?? {};
      const entrance = options?.animation === 'slide_from_bottom' ? styles.fromBottom : styles.fromRight;
      return (
        <View
          key={route.key}
          aria-hidden={!isOnTop}
          style={[
            styles.card,
            position > 0 && options?.animation !== 'none' && !isMotionReduced() && entrance,
            !isOnTop && styles.beneath,
            options?.contentStyle,
          ]}
        >
          {render?.()}
        </View>
      );
    })}
  </View>
);

/** The browser's own styles, which the phone's types do not know. */
const browserStyle = (style: Readonly<Record<string, unknown>>): ViewStyle => style as ViewStyle;

const entranceFrom = (transform: string): ViewStyle =>
  browserStyle({
    animationKeyframes: { from: { transform, opacity: 0 }, to: { transform: 'none', opacity: 1 } },
    animationDuration: '180ms',
    animationTimingFunction: 'ease-out',
  });

const styles = StyleSheet.create({
  stack: { flex: 1, overflow: 'hidden' },
  card: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0, backgroundColor: 'white' },
  beneath: browserStyle({ visibility: 'hidden' }),
  fromRight: entranceFrom('translateX(32px)'),
  fromBottom: entranceFrom('translateY(48px)'),
});
