/*
 * Turns touches, arrow keys and screen reader actions into spots on the grid and reports them with
 * the width of the picture; what a spot means is up to the parent. A finger is followed from grant
 * to release, then its page position is converted with a fresh measurement. The other two ways
 * share one cursor, which they move first and then press. Spots are reported in grid units, so
 * they don't depend on the size on the screen.
 */
import { useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  Platform,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import type { ResultPosition } from '@/core/model/records/progress';
import { Look } from '@/design-system/tokens/look';
import { GRID_SIZE } from './imageMapAnswer';
import { getCentredStyle } from './placement';

interface PictureSurfaceProps {
  readonly label: string;
  /** `size` is that of the picture on the screen. */
  readonly onTouch: (spot: ResultPosition, size: number) => void;
}

/** A finger that moved further than this wanted to scroll. */
const STILL = 10;
/**
 * 150 units of the grid: ten presses lead from the middle to an edge.
 */
const CURSOR_STEP = GRID_SIZE / 20;
/** A screen reader goes over the picture in rows of so many places. */
const COLUMNS = 6;

/**
 * Holds a value between 0 and 3000, so neither a touch on the border nor a cursor step can leave
 * the grid.
 */
const keepInside = (value: number): number => Math.min(GRID_SIZE, Math.max(0, value));

/**
 * Steps to the right and down for each key. A key that is missing here is no arrow, which the key
 * handler relies on.
 */
const ARROWS: Readonly<Record<string, readonly [number, number]>> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

/**
 * Gives the middle of a cell, counting from 0 along the rows. Index 7 is the second column of the
 * second row: 1.5 * 3000 / 6 = 750 both ways.
 */
const getPlaceInRows = (index: number): ResultPosition => ({
  left: (((index % COLUMNS) + 0.5) * GRID_SIZE) / COLUMNS,
  top: ((Math.floor(index / COLUMNS) + 0.5) * GRID_SIZE) / COLUMNS,
});

/** Takes touches on the picture. Without a finger, a cursor is moved over it: by arrow keys, or by a screen reader. */
export const PictureSurface = ({ label, onTouch }: PictureSurfaceProps) => {
  const surface = useRef<ViewInstance>(null);
  const start = useRef({ x: 0, y: 0 });
  // Width from the last layout, for cursor presses, which don't measure. It starts at 1 and a
  // width of 0 becomes 1, so dividing by it stays finite.
  const size = useRef(1);
  const [cursor, setCursor] = useState<ResultPosition>({ left: GRID_SIZE / 2, top: GRID_SIZE / 2 });
  const [isCursorShown, setIsCursorShown] = useState(false);
  const [index, setIndex] = useState(0);

  const touch = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): void => {
    // The distance is taken in a straight line: 6 across and 8 down make exactly 10 and still
    // count as a touch.
    if (Math.hypot(pageX - start.current.x, pageY - start.current.y) > STILL) return;
    // Measured at release, because scrolling may have moved the picture since the last layout. A
    // touch at 260 on a picture that starts at 60 and is 400 wide lands at 200 * 3000 / 400 =
    // 1500.
    surface.current?.measure((_x, _y, width, height, left, top) => {
      // A surface without a size would mean dividing by zero.
      if (!width || !height) return;
      onTouch(
        {
          left: keepInside(((pageX - left) * GRID_SIZE) / width),
          top: keepInside(((pageY - top) * GRID_SIZE) / height),
        },
        width,
      );
    });
  };
  const pressCursor = (): void => onTouch(cursor, size.current);

  const withoutFinger: ViewProps =
    Platform.OS === 'web'
      ? ({
          role: 'button',
          tabIndex: 0,
          'aria-keyshortcuts': 'ArrowUp ArrowDown ArrowLeft ArrowRight Enter',
          onBlur: () => setIsCursorShown(false),
          onKeyDown: (event: KeyboardEvent) => {
            const arrow = ARROWS[event.key];
            // Other keys pass untouched, so Tab can still move the focus on.
            if (!arrow && event.key !== 'Enter' && event.key !== ' ') return;
            // Arrows and space would otherwise scroll the page, and handlers further up would also
            // get the key.
            event.preventDefault();
            event.stopPropagation();
            setIsCursorShown(true);
            if (!arrow) pressCursor();
            else
              setCursor({
                left: keepInside(cursor.left + arrow[0] * CURSOR_STEP),
                top: keepInside(cursor.top + arrow[1] * CURSOR_STEP),
              });
          },
        } as object)
      : {
          accessible: true,
          accessibilityRole: 'adjustable',
          accessibilityValue: { text: `${(index % COLUMNS) + 1}, ${Math.floor(index / COLUMNS) + 1}` },
          accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }, { name: 'activate' }],
          onAccessibilityAction: ({ nativeEvent: { actionName } }) => {
            if (actionName === 'activate') {
              pressCursor();
              return;
            }
            // Goes round in both directions over 36 places: stepping back adds 35 instead of
            // subtracting 1, so 0 leads to 35 and no index turns negative.
            const places = COLUMNS * COLUMNS;
            const next = (index + (actionName === 'increment' ? 1 : places - 1)) % places;
            setIndex(next);
            setCursor(getPlaceInRows(next));
          },
        };

  return (
    <View
      ref={surface}
      aria-label={label}
      {...withoutFinger}
      onLayout={({ nativeEvent }) => {
        size.current = nativeEvent.layout.width || 1;
      }}
      onStartShouldSetResponder={() => true}
      onResponderGrant={({ nativeEvent }) => {
        // The starting point for the check at release. A finger needs no cursor, so that is
        // hidden.
        start.current = { x: nativeEvent.pageX, y: nativeEvent.pageY };
        setIsCursorShown(false);
      }}
      onResponderRelease={touch}
      style={[StyleSheet.absoluteFill, Platform.OS === 'web' && crosshair]}
    >
      {isCursorShown && <View style={[styles.cursor, getCentredStyle(cursor, 28)]} />}
    </View>
  );
};

const crosshair = { cursor: 'crosshair' } as unknown as ViewStyle;

const styles = StyleSheet.create({
  cursor: {
    borderWidth: 3,
    borderColor: 'white',
    borderRadius: Look.corner.field,
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
    pointerEvents: 'none',
  },
});
