/*
 * Stacks all pages on top of each other and turns them as one animated `position` runs to
 * `pageIndex`. Each side works out its opacity and transforms from its distance to that value. A
 * swipe only asks through `onSwipe`; the turn begins when a new `pageIndex` comes in.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, StyleSheet, View, type ViewInstance } from 'react-native';
import { useOwnSwipes } from '@/common/page/useOwnSwipes';
import { useInert } from '@/design-system/accessibility/useInert';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';

interface StoryPagerProps {
  readonly pageIndex: number;
  readonly pages: readonly ReactNode[];
  /** Asks for the page that a swipe leads to. The pager stays where it is until `pageIndex` says otherwise. */
  readonly onSwipe: (index: number) => void;
  /** For pages whose own controls are dragged. */
  readonly isSwipeable: boolean;
}

const TURN = 380;
const SWIPE_DISTANCE = 50;
/** How much more a finger must move sideways than up or down. */
const SIDEWAYS = 1.6;
/**
 * A tiny step beside a whole index, within which a side goes from its hinge to lying flat.
 */
const FLAT = 0.001;

interface SideProps {
  readonly index: number;
  readonly position: Animated.Value;
  readonly width: number;
  readonly isShown: boolean;
  readonly children: ReactNode;
}

/** One side of the cube: it turns about the edge that it shares with its neighbour. */
const Side = ({ index, position, width, isShown, children }: SideProps) => {
  const side = useRef<ViewInstance>(null);
  // Pages out of view stay mounted, so their controls must be kept from being reached.
  useInert(side, !isShown);
  // Five stops: one page before, just before, at rest, just after, one page after. With a width of
  // 320, side 1 stands 320 to the right at 60 degrees for position 0, lies flat at 1 and is 320 to
  // the left at -60 degrees for 2. Clamping holds it there for pages further off.
  const follow = <Value extends string | number>(outputRange: Value[]) =>
    position.interpolate({
      inputRange: [index - 1, index - FLAT, index, index + FLAT, index + 1],
      outputRange,
      extrapolate: 'clamp',
    });
  // The shifts by half before and after the rotation move the hinge from the centre to an edge:
  // the left one for a side coming from the right, the right one once it has passed.
  const half = width / 2;
  return (
    <Animated.View
      ref={side}
      aria-hidden={!isShown}
      importantForAccessibility={isShown ? 'auto' : 'no-hide-descendants'}
      style={[
        styles.side,
        {
          pointerEvents: isShown ? 'auto' : 'none',
          opacity: position.interpolate({
            inputRange: [index - 1, index - 1 + FLAT, index + 1 - FLAT, index + 1],
            outputRange: [0, 1, 1, 0],
            extrapolate: 'clamp',
          }),
          transform: [
            { perspective: 1000 },
            { translateX: follow([width, 0, 0, 0, -width]) },
            { translateX: follow([-half, -half, 0, half, half]) },
            { rotateY: follow(['60deg', '0deg', '0deg', '0deg', '-60deg']) },
            { translateX: follow([half, half, 0, -half, -half]) },
          ],
        },
      ]}
    >
      {children}
    </Animated.View>
  );
};

/** Pages that turn like the sides of a cube. */
export const StoryPager = ({ pageIndex, pages, onSwipe, isSwipeable }: StoryPagerProps) => {
  const position = useAnimationValue(pageIndex);
  const [width, setWidth] = useState(0);
  const start = useRef({ x: 0, y: 0 });
  useOwnSwipes();

  useEffect(() => {
    const turn = timing(position, {
      toValue: pageIndex,
      duration: TURN,
      useNativeDriver: canUseNativeDriver,
    });
    turn.start();
    // Stopping the old turn lets a quick second change go on from the position reached so far.
    return () => turn.stop();
  }, [position, pageIndex]);

  const getMove = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => ({
    x: pageX - start.current.x,
    y: pageY - start.current.y,
  });
  const isSwipe = (event: GestureResponderEvent): boolean => {
    // A mouse selects text.
    const isMouse = String((event.nativeEvent as { readonly type?: string }).type).startsWith('mouse');
    const { x, y } = getMove(event);
    // Moving 30 sideways and 10 down is a swipe, as 30 is more than 16; with 20 down it would take
    // more than 32.
    return isSwipeable && !isMouse && Math.abs(x) > 12 && Math.abs(x) > SIDEWAYS * Math.abs(y);
  };
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponderCapture={({ nativeEvent: { pageX, pageY } }) => {
        // Noted in the capture phase, before a child can claim the touch. Returning false leaves
        // the press to the page's own buttons.
        start.current = { x: pageX, y: pageY };
        return false;
      }}
      onMoveShouldSetResponder={isSwipe}
      onResponderRelease={(event) => {
        const { x } = getMove(event);
        // A move to the left leads on, one to the right leads back. On the first page that can ask
        // for -1, so `onSwipe` must be able to refuse an index.
        if (Math.abs(x) >= SWIPE_DISTANCE) onSwipe(pageIndex + (x < 0 ? 1 : -1));
      }}
      style={styles.pager}
    >
      {pages.map((page, index) => (
        // Pages never change places.
        <Side
          key={String(index)}
          index={index}
          position={position}
          width={width}
          isShown={index === pageIndex}
        >
          {page}
        </Side>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  pager: { flex: 1, overflow: 'hidden' },
  side: { ...StyleSheet.absoluteFill, backfaceVisibility: 'hidden', backgroundColor: 'white' },
});
