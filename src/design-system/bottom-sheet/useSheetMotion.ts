import { useEffect, useRef, useState } from 'react';
import { PanResponder, useWindowDimensions } from 'react-native';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { restPresses } from '@/platform/userInput/pressRest';

const MOVE = 250;
/** How far, or how fast, a finger must pull the sheet for it to leave its place. */
const FAR = 120;
const FAST = 0.8;
/** What a sheet yields when it is pulled further than it goes. */
const RESISTANCE = 10;

interface SheetMotionOptions {
  /** Where the sheet can rest; none when it is as high as its content. */
  readonly heights: readonly number[];
  readonly startIndex: number;
  readonly canSwipeAway: boolean;
  readonly canOverDrag: boolean;
  readonly onClose?: () => void;
}

/** Moves a sheet up from the bottom edge, between its heights, and away. `onClose` runs once, when it is gone. */
export const useSheetMotion = ({
  heights,
  startIndex,
  canSwipeAway,
  canOverDrag,
  onClose,
}: SheetMotionOptions) => {
  const { height: windowHeight } = useWindowDimensions();
  const offset = useAnimationValue(windowHeight);
  const [chosenHeight, setChosenHeight] = useState(heights[startIndex]);
  const [isClosed, setIsClosed] = useState(false);
  const isLeaving = useRef(false);
  // The heights change with the window and the keyboard.
  const height = heights.includes(chosenHeight ?? 0) ? chosenHeight : (heights.at(startIndex) ?? heights[0]);

  const move = (toValue: number, onArrival?: () => void) =>
    timing(offset, { toValue, duration: MOVE, useNativeDriver: canUseNativeDriver }).start(({ finished }) => {
      if (finished) onArrival?.();
    });

  const close = () => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    restPresses();
    move(windowHeight, () => {
      setIsClosed(true);
      onClose?.();
    });
  };

  const rest = (nextHeight: number | undefined) => {
    if (height === undefined || nextHeight === undefined) return move(0);
    move(height - nextHeight, () => {
      setChosenHeight(nextHeight);
      offset.setValue(0);
    });
  };

  const drag = (distance: number) => {
    const isFree = distance > 0 ? canSwipeAway || findLower() !== undefined : findHigher() !== undefined;
    if (isFree) offset.setValue(distance);
    else if (canOverDrag) offset.setValue(distance / RESISTANCE);
  };
  const findLower = () => heights.filter((other) => other < (height ?? 0)).sort((a, b) => b - a)[0];
  const findHigher = () => heights.filter((other) => other > (height ?? 0)).sort((a, b) => a - b)[0];

  const release = (distance: number, speed: number) => {
    if (distance > FAR || speed > FAST) {
      const lower = findLower();
      if (lower === undefined && canSwipeAway) close();
      else rest(lower);
    } else rest(distance < -FAR || speed < -FAST ? findHigher() : undefined);
  };

  const latest = useRef({ drag, release });
  useEffect(() => {
    latest.current = { drag, release };
  });
  const [pan] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => !isLeaving.current,
      onPanResponderMove: (_event, { dy }) => latest.current.drag(dy),
      onPanResponderRelease: (_event, { dy, vy }) => latest.current.release(dy, vy),
      onPanResponderTerminate: () => latest.current.release(0, 0),
    }),
  );

  useEffect(() => {
    const opening = timing(offset, {
      toValue: 0,
      duration: MOVE,
      useNativeDriver: canUseNativeDriver,
    });
    opening.start();
    // An owner that takes the sheet out on its way down knows that it is closed.
    return () => offset.stopAnimation();
  }, [offset]);

  const backdropOpacity = offset.interpolate({
    inputRange: [0, windowHeight],
    outputRange: [0.5, 0],
    extrapolate: 'clamp',
  });
  return { offset, backdropOpacity, height, close, isClosed, dragHandlers: pan.panHandlers };
};
