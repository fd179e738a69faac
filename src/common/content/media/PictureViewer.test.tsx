/*
 * Checks that what lies between two fingers stays under them through three quick pinches, while
 * the scroll events still report old places. The mocks fix the window, insets and ratio, so the
 * expected offsets can be worked out by hand.
 */
import { act, fireEvent, render } from '@testing-library/react';
import { PictureViewer } from './PictureViewer';
import type { Pinch } from './pinch';

/**
 * Replaced at each render: the callback multiplies the zoom of its own render, so an old one would
 * lose the pinches before it.
 */
let mockPinch: (pinch: Pinch) => void = () => {};
jest.mock('./usePinch', () => ({
  usePinch: (_view: unknown, onPinch: typeof mockPinch) => {
    mockPinch = onPinch;
    return {};
  },
}));
jest.mock('./usePictureRatio', () => ({ usePictureRatio: () => 1 }));
jest.mock('@/common/content/pictures/CachedImage', () => ({ CachedImage: () => null }));
jest.mock('@/design-system/accessibility/useDialogLayer', () => ({ useDialogLayer: () => {} }));
jest.mock('@/design-system/layout/layerRoom', () => ({ useLayerSize: () => ({ width: 400, height: 400 }) }));
// The top inset turns the pinch's y of 150 into 100 within the window.
jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ left: 0, right: 0, top: 50, bottom: 0 }),
}));

it('keeps what two fingers hold under them, though the lists tell late where they stood', () => {
  // All of it happens within one moment.
  jest.spyOn(Date, 'now').mockReturnValue(1000);
  // Smaller than the window's 400, so the picture starts 400 wide, with nothing to scroll.
  const place = { width: 300, height: 300 };
  const { getByRole } = render(<PictureViewer url="map.png" ratio={1} place={place} onClose={() => {}} />);
  const across = getByRole('dialog').firstElementChild as HTMLElement;
  const down = across.firstElementChild?.firstElementChild as HTMLElement;
  for (const factor of [2, 1.5, 1.2]) {
    // The old places are put back for the events, as a late list would tell them. Noting them
    // would spoil the next step's start.
    const before = [across.scrollLeft, down.scrollTop];
    act(() => mockPinch({ factor, x: 300, y: 150 }));
    const after = [across.scrollLeft, down.scrollTop];
    [across.scrollLeft, down.scrollTop] = before as [number, number];
    fireEvent.scroll(across);
    fireEvent.scroll(down);
    [across.scrollLeft, down.scrollTop] = after as [number, number];
  }
  // 3.6 times as large: 300 from the left and 100 from the top.
  expect([across.scrollLeft, down.scrollTop]).toEqual(
    [300 * 2.6, 100 * 2.6].map((length) => expect.closeTo(length)),
  );
});
