import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions, type ViewInstance } from 'react-native';
import { auditTime } from 'rxjs';
import { PageScrolls } from './pageScrolls';

const FIRST = 12;
/** Short enough that nobody who scrolls comes to the end of what is drawn. */
const PAUSE = 50;

/**
 * How many items of a long list on a scrolled page are drawn: the first ones, and more whenever the page's end is less
 * than a window away from the last. The list goes into a view with `onLayout`; a view with `rest` behind it keeps the
 * room of all others.
 */
export const useDrawnCount = (count: number, inRow: number) => {
  const scrolls = use(PageScrolls);
  const window = useWindowDimensions();
  const [drawn, setDrawn] = useState(FIRST);
  const [listHeight, setListHeight] = useState(0);
  const rest = useRef<ViewInstance>(null);
  const rows = Math.ceil(Math.min(drawn, count) / inRow);
  const rowHeight = rows ? listHeight / rows : 0;

  const drawWhatIsNear = useEffectEvent((): void => {
    if (drawn >= count || !rowHeight) return;
    rest.current?.measureInWindow((_left, top, width) => {
      const missing = 2 * window.height - top;
      // A page that lies beneath another one has no place.
      if (!width || missing <= 0) return;
      setDrawn(drawn + Math.max(FIRST, Math.ceil(missing / rowHeight) * inRow));
    });
  });

  useEffect(() => {
    const turns = scrolls.pipe(auditTime(PAUSE)).subscribe(() => drawWhatIsNear());
    return () => turns.unsubscribe();
  }, [scrolls]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what is new on the page may leave room
  useEffect(() => drawWhatIsNear(), [listHeight, count, window.height]);

  return {
    drawn,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setListHeight(nativeEvent.layout.height),
    rest: { ref: rest, style: { height: Math.ceil(Math.max(0, count - drawn) / inRow) * rowHeight } },
  };
};
