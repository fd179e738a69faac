import { type ReactNode, useRef } from 'react';
import { Animated, type GestureResponderEvent } from 'react-native';
import { useOwnSwipes } from '@/common/page/useOwnSwipes';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { spring } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { isRTL } from '@/design-system/typography/fontTokens';

interface ItemSwipeProps {
  readonly count: number;
  readonly position: number;
  readonly onSelect: (position: number) => void;
  readonly children: ReactNode;
}

/** A finger that moved less than this wanted to press. */
const STILL = 12;
const FAR_ENOUGH = 50;
/** From where the next item comes in. */
const ENTRY = 120;

/** Items one after the other: a swipe leads to the neighbours of the one that shows. */
export const ItemSwipe = ({ count, position, onSelect, children }: ItemSwipeProps) => {
  useOwnSwipes();
  const offset = useAnimationValue(0);
  const start = useRef({ x: 0, y: 0 });
  const getPull = ({ nativeEvent }: GestureResponderEvent) => ({
    x: nativeEvent.pageX - start.current.x,
    y: nativeEvent.pageY - start.current.y,
  });
  const getNeighbour = (pull: number): number | undefined => {
    const next = position + (pull < 0 === isRTL() ? -1 : 1);
    return next >= 0 && next < count ? next : undefined;
  };
  const settle = (): void =>
    spring(offset, { toValue: 0, friction: 9, tension: 60, useNativeDriver: canUseNativeDriver }).start();

  return (
    <Animated.View
      // The button that leads on keeps the focus: what came is read all the same.
      aria-live="polite"
      onStartShouldSetResponderCapture={({ nativeEvent }) => {
        start.current = { x: nativeEvent.pageX, y: nativeEvent.pageY };
        return false;
      }}
      onMoveShouldSetResponderCapture={(event) => {
        const { x, y } = getPull(event);
        return count > 1 && Math.abs(x) > STILL && Math.abs(x) > Math.abs(y);
      }}
      onResponderTerminationRequest={() => false}
      onResponderMove={(event) => {
        const { x } = getPull(event);
        // Where nothing follows, the item gives way a little only.
        offset.setValue(getNeighbour(x) === undefined ? x / 4 : x);
      }}
      onResponderRelease={(event) => {
        const { x } = getPull(event);
        const next = getNeighbour(x);
        if (next !== undefined && Math.abs(x) >= FAR_ENOUGH) {
          offset.setValue(-Math.sign(x) * ENTRY);
          onSelect(next);
        }
        settle();
      }}
      onResponderTerminate={settle}
      style={{ transform: [{ translateX: offset }] }}
    >
      {children}
    </Animated.View>
  );
};
