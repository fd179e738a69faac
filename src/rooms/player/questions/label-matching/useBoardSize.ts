/*
 * Works out the size of the picture's frame from its proportions, the measured width and the
 * window's height. The caller must attach `onLayout` to the element that offers the room.
 */
import { useEffect, useState } from 'react';
import { Image } from 'react-native';
import { getWindowDimensions } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { useLayout } from '@/design-system/hooks/useLayout';
import { captureException } from '@/platform/crashReporting/crashReporting';

const LANDSCAPE_WIDTH = 700;
const START_WIDTH = 350;
/** The share of the window's height that the picture may take. */
const HEIGHT_SHARE = 0.55;

/**
 * A 2:1 picture in a room 1000 wide gets 700 by 350. One of 1:2 in a window 800 high may be 440
 * high, so at most 220 wide.
 */
const getBoardWidth = (ratio: number, room: { readonly width: number; readonly height: number }): number =>
  ratio > 1 ? Math.min(room.width, LANDSCAPE_WIDTH) : Math.min(room.width, room.height * ratio);

/** A box in the shape of the picture, as large as there is room for. */
export const useBoardSize = (url: string | undefined) => {
  const { height } = useAppSelector(getWindowDimensions);
  const { layout, onLayout } = useLayout();
  const [ratio, setRatio] = useState<number | undefined>(undefined);
  useEffect(() => {
    if (!url) return undefined;
    // Keeps a late answer for an earlier picture from setting the ratio of the present one.
    let isGone = false;
    Image.getSize(
      url,
      (width, height) => {
        if (!isGone && width && height) setRatio(width / height);
      },
      (error) => captureException(error, { url }),
    );
    return () => {
      isGone = true;
    };
  }, [url]);
  // Until a ratio is known, the frame is a square of at most 350.
  const width = ratio
    ? getBoardWidth(ratio, { width: layout.width, height: height * HEIGHT_SHARE })
    : Math.min(START_WIDTH, layout.width);
  return { width, height: width / (ratio ?? 1), onLayout };
};
