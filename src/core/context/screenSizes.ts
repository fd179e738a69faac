/*
 * Sorts a window by fixed limits to its width and height. Up to a width of 750 it is mobile; above
 * that, it is large only if its height exceeds 500, and a large one is either tablet or desktop,
 * divided at a width of 1060.
 */
import { getWindowSize } from '@/platform/windowSize/windowSize';

export const MOBILE_MAX_WIDTH = 750;
export const TABLETTE_MAX_WIDTH = 1060;
const LARGE_MIN_HEIGHT = 500;
const SMALL_DESKTOP_MAX_HEIGHT = 800;
const WIDE_MIN_WIDTH = 1200;
const SMALL_MAX_WIDTH = 360;
const TINY_MAX_WIDTH = 320;
const ROTATION_MIN_SIDE = 700;

/** Height of the pages' headers. */
export const headerHeight = 50;

interface Size {
  readonly width: number;
  readonly height: number;
}

// Each takes a window's size, by default that of the present window.

export const largeScreen = ({ width, height }: Size = getWindowSize()): boolean =>
  width > MOBILE_MAX_WIDTH && height > LARGE_MIN_HEIGHT;

export const tabletScreen = (size: Size = getWindowSize()): boolean =>
  largeScreen(size) && size.width <= TABLETTE_MAX_WIDTH;

/**
 * Not the opposite of largeScreen: 900 by 400 is neither, and so neither tablet nor desktop.
 */
export const mobileScreen = ({ width }: Size = getWindowSize()): boolean => width <= MOBILE_MAX_WIDTH;

export const desktopScreen = (size: Size = getWindowSize()): boolean =>
  largeScreen(size) && !tabletScreen(size);

export const smallDesktopScreen = (size: Size): boolean =>
  desktopScreen(size) && size.height < SMALL_DESKTOP_MAX_HEIGHT;

export const wideScreen = ({ width }: Size = getWindowSize()): boolean => width > WIDE_MIN_WIDTH;

export const smallScreen = ({ width }: Size = getWindowSize()): boolean => width <= SMALL_MAX_WIDTH;

export const tinyScreen = ({ width }: Size = getWindowSize()): boolean => width <= TINY_MAX_WIDTH;

/**
 * Both sides must exceed the limit, so turning the window doesn't change the answer.
 */
export const allowRotation = (): boolean => {
  const { width, height } = getWindowSize();
  return width > ROTATION_MIN_SIDE && height > ROTATION_MIN_SIDE;
};

/**
 * A square window counts as landscape.
 */
export const isLandscape = (): boolean => {
  const { width, height } = getWindowSize();
  return width >= height;
};
