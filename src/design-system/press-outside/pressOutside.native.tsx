/*
 * Reports touches that land outside given views, by watching them at the root of the app. The
 * provider's view is asked in the capture phase, before the views within it, and passes each
 * touch's page position to the listeners in a module-level set. An active hook keeps one listener
 * there, which measures its views and calls back if none was hit.
 */
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewInstance } from 'react-native';
import { useAndroidBackHandler } from '@/design-system/accessibility/useAndroidBackHandler';
import { arePressesResting } from '@/platform/userInput/pressRest';
import { noticeUserInput } from '@/platform/userInput/userInput';
import type { UsePressOutside } from './types';

interface Point {
  readonly x: number;
  readonly y: number;
}

const listeners = new Set<(point: Point) => void>();

/** Sees every touch on its way down to the views, and lets it pass unless a new step has just come. */
const noticeTouch = ({ nativeEvent }: GestureResponderEvent): boolean => {
  noticeUserInput();
  for (const listener of listeners) listener({ x: nativeEvent.pageX, y: nativeEvent.pageY });
  // True makes the root view claim the touch, so no button below it gets the press; the listeners
  // have heard of it either way.
  return arePressesResting();
};

export const PressOutsideProvider = ({ children }: { readonly children: ReactNode }) => (
  <View
    style={styles.fill}
    onStartShouldSetResponderCapture={noticeTouch}
    onMoveShouldSetResponderCapture={noticeMove}
  >
    {children}
  </View>
);

const noticeMove = (): boolean => {
  noticeUserInput();
  return false;
};

/** Small buttons take presses beside them too. */
const MARGIN = 10;

const isInView = (view: ViewInstance | null, { x, y }: Point): Promise<boolean> =>
  new Promise((resolve) => {
    // A view that is not mounted counts as missed, so the promise still settles and the others
    // decide.
    if (!view) {
      resolve(false);
      return;
    }
    // With the margin, a view at left 100 and 40 wide is hit from x 90 to 150.
    view.measureInWindow((left, top, width, height) =>
      resolve(
        x >= left - MARGIN && x <= left + width + MARGIN && y >= top - MARGIN && y <= top + height + MARGIN,
      ),
    );
  });

export const usePressOutside: UsePressOutside = (views, onPressOutside, isActive) => {
  // Measuring is asynchronous, so the callback comes after the touch was passed on. With an empty
  // list of views each touch counts as outside.
  const judge = useEffectEvent(async (point: Point) => {
    const hits = await Promise.all(views.map(({ current }) => isInView(current, point)));
    if (!hits.includes(true)) onPressOutside();
  });

  useAndroidBackHandler(() => {
    onPressOutside();
    return true;
  }, isActive);

  // Subscribes anew only when isActive changes; the effect event reads the latest views and
  // callback.
  useEffect(() => {
    if (!isActive) return;
    const listener = (point: Point) => void judge(point);
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  }, [isActive]);
};

const styles = StyleSheet.create({ fill: { flex: 1, height: '100%' } });
