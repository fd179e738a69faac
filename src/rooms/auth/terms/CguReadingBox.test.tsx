/*
 * Checks that the reading box compares both heights even when they arrive in one batch, before a
 * new render. The layout handlers that React Native Web leaves on the elements are called by hand,
 * with the heights of each case.
 */
import { act } from '@testing-library/react';
import { openPage } from '@/rooms/auth/testing/signInService';
import { CguReadingBox } from './CguReadingBox';

interface MeasuredView extends Element {
  readonly __reactLayoutHandler?: (event: object) => void;
}

it.each([
  ['read when it fits', 60, 240, true],
  ['unread when there is more of it', 900, 240, false],
])('a text is %s, though both are measured at once', (_, text, box, isRead) => {
  const onReadChange = jest.fn();
  const { container } = openPage(<CguReadingBox text="Terms" isUnread onReadChange={onReadChange} />);
  const measured = [...container.querySelectorAll<MeasuredView>('*')].filter(
    (view) => view.__reactLayoutHandler,
  );
  expect(measured).toHaveLength(2);
  act(() => {
    // Document order puts the scroll view before the view inside it, so the first handler gets the
    // height of the box and the second that of the text: 60 in 240 is read, 900 in 240 is not.
    for (const [index, height] of [box, text].entries())
      measured[index]?.__reactLayoutHandler?.({ nativeEvent: { layout: { height } } });
  });
  expect(onReadChange).toHaveBeenLastCalledWith(isRead);
});
