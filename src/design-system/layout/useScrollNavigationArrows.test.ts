/*
 * Drives the hook by hand, without a scroll view: layout, content size and scroll events are made
 * up, and the list is an object with a mocked scrollToEnd.
 */
import { act, renderHook } from '@testing-library/react';
import { useScrollNavigationArrows } from './useScrollNavigationArrows';

const render = (options = {}) => {
  const scrollToEnd = jest.fn();
  const { result } = renderHook(() =>
    useScrollNavigationArrows({ listRef: { current: { scrollToEnd } }, ...options }),
  );
  const show = (height: number) => act(() => result.current.onContentSizeChange(300, height));
  const scroll = (y: number, height: number) =>
    act(() =>
      result.current.handleScroll({
        nativeEvent: {
          contentOffset: { x: 0, y },
          contentSize: { width: 300, height },
          layoutMeasurement: { width: 300, height: 200 },
        },
      } as never),
    );
  // The visible height of 200 has to be known first, as every later sum subtracts it.
  act(() => result.current.onLayout({ nativeEvent: { layout: { width: 300, height: 200 } } } as never));
  const arrows = () => [result.current.showScrollToStart, result.current.showScrollToEnd];
  return { show, scroll, arrows, scrollToEnd };
};

it('shows an arrow where more than a little is hidden', () => {
  const { show, scroll, arrows } = render();
  // 220 - 0 - 200 = 20 is not more than the threshold of 20; one point more is.
  show(220);
  expect(arrows()).toEqual([false, false]);
  show(221);
  expect(arrows()).toEqual([false, true]);
  scroll(21, 500);
  expect(arrows()).toEqual([true, true]);
  // The end is 500 - 280 - 200 = 20 away, so only the arrow to the start stays.
  scroll(280, 500);
  expect(arrows()).toEqual([true, false]);
});

it('follows growing content, not the first', () => {
  const { show, scrollToEnd } = render({ shouldScrollToEndOnContentSizeChange: true });
  show(500);
  expect(scrollToEnd).not.toHaveBeenCalled();
  show(600);
  expect(scrollToEnd).toHaveBeenCalledTimes(1);
});
