import { largeScreen, smallDesktopScreen } from '@/core/context/screenSizes';
import { spacing } from '@/design-system/earlier/tokens';
import type { WindowDimensions } from '@/platform/windowSize/windowSize';

export const CAPSULE_CONTENT_WIDTH = 804;
export const CAPSULE_CONTENT_MARGIN_TOP = 56;
export const CAPSULE_SIMPLE_QUESTION_WIDTH = 528;
export const CAPSULE_MEDIUM_QUESTION_WIDTH = 665;
export const CAPSULE_BOTTOM_BAR_HEIGHT = 64;
export const CAPSULE_BOTTOM_BAR_HEIGHT_SMALL = 48;
export const CAPSULE_BOTTOM_BAR_HEIGHT_BIG = 130;
/** Before the page scrolls to the explanation of an answer. */
export const FEEDBACK_SCROLL_BOTTOM_DELAY = 100;

const isRoomy = (window: WindowDimensions): boolean => largeScreen(window) && !smallDesktopScreen(window);

export const getInnerHorizontalPaddings = (window: WindowDimensions): number =>
  largeScreen(window) ? spacing.$8 : spacing.$4;
export const getInnerVerticalPaddings = (window: WindowDimensions): number =>
  isRoomy(window) ? 52 : spacing.$7;
/** From the edge of a page of this width to its column, within the padding of a bar. */
export const getColumnMargin = (width: number): number =>
  Math.max(0, (width - 2 * spacing.$4 - CAPSULE_CONTENT_WIDTH) / 2);
export const getMediumSpacing = (window: WindowDimensions): number =>
  isRoomy(window) ? spacing.$8 : spacing.$6;
export const getBigSpacing = (window: WindowDimensions): number => (isRoomy(window) ? 90 : spacing.$8);
