import { type ReactNode, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native';
import { useInert } from '@/design-system/accessibility/useInert';
import { isMotionReduced } from '@/platform/reducedMotion/reducedMotion';
import type { StackViewProps } from './stackViewTypes';

interface CardProps {
  readonly isOnTop: boolean;
  readonly style: StyleProp<ViewStyle>;
  readonly children: ReactNode;
}

/** Whoever comes back to a screen finds the focus where they left it. */
const Card = ({ isOnTop, style, children }: CardProps) => {
  const card = useRef<ViewInstance>(null);
  useInert(card, !isOnTop);
  return (
    <View ref={card} aria-hidden={!isOnTop} style={[styles.card, style, !isOnTop && styles.beneath]}>
      {children}
    </View>
  );
};

/**
 * The screens of a stack, each on top of the one before. Those beneath stay as they are, out of sight and out of reach
 * of keyboard and screen reader, so that going back is immediate.
 */
export const StackView = ({ state, descriptors }: StackViewProps) => (
  <View style={styles.stack}>
    {state.routes.map(({ key }, position) => {
      const { render, options } = descriptors[key] ?? {};
      const entrance = options?.animation === 'slide_from_bottom' ? styles.fromBottom : styles.fromRight;
      const enters = position > 0 && options?.animation !== 'none' && !isMotionReduced();
      return (
        <Card
          key={key}
          isOnTop={position === state.index}
          style={[enters && entrance, options?.contentStyle]}
        >
          {render?.()}
        </Card>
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
