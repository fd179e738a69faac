/*
 * Checks the screen classes on both sides of their limits. Width alone does not decide: at 751
 * wide, a height of 501 gives a large tablet and 500 gives no class at all.
 */
import { desktopScreen, largeScreen, mobileScreen, smallDesktopScreen, tabletScreen } from './screenSizes';

it.each([
  [751, 501, 'large tablet'],
  [1060, 501, 'large tablet'],
  [1061, 799, 'large desktop smallDesktop'],
  [1061, 800, 'large desktop'],
  [751, 500, ''],
  [750, 900, 'mobile'],
])('a window of %d by %d is: %s', (width, height, classes) => {
  const size = { width, height };
  const found = {
    large: largeScreen(size),
    mobile: mobileScreen(size),
    tablet: tabletScreen(size),
    desktop: desktopScreen(size),
    smallDesktop: smallDesktopScreen(size),
  };
  expect(
    Object.entries(found)
      .filter(([, holds]) => holds)
      .map(([name]) => name)
      .join(' '),
  ).toBe(classes);
});
