import { keepInLayer } from '@/design-system/layout/layerRoom';
import type { WindowBox } from '@/design-system/layout/useWindowBox';

export type Side = 'top' | 'bottom' | 'left' | 'right';

type Size = Pick<WindowBox, 'width' | 'height'>;
type Place = Pick<WindowBox, 'left' | 'top'>;

/** Between the anchor and its bubble. */
const GAP = 10;

const OPPOSITE: Readonly<Record<Side, Side>> = { top: 'bottom', bottom: 'top', left: 'right', right: 'left' };

/** On that side of the anchor, with the middles of both in line. */
export const getBubblePlace = (side: Side, anchor: WindowBox, bubble: Size): Place => {
  const left = anchor.left + (anchor.width - bubble.width) / 2;
  const top = anchor.top + (anchor.height - bubble.height) / 2;
  switch (side) {
    case 'top':
      return { left, top: anchor.top - bubble.height - GAP };
    case 'bottom':
      return { left, top: anchor.top + anchor.height + GAP };
    case 'left':
      return { left: anchor.left - bubble.width - GAP, top };
    case 'right':
      return { left: anchor.left + anchor.width + GAP, top };
  }
};

/** As asked where there is room, else on the other side. It is shifted along the anchor until all of it can be seen. */
export const getSeenPlace = (side: Side, anchor: WindowBox, bubble: Size, layer: Size): Place => {
  const across = side === 'top' || side === 'bottom' ? 'top' : 'left';
  const wanted = getBubblePlace(side, anchor, bubble);
  const place = keepInLayer(wanted, bubble, layer);
  if (place[across] === wanted[across]) return place;

  const opposite = getBubblePlace(OPPOSITE[side], anchor, bubble);
  const otherPlace = keepInLayer(opposite, bubble, layer);
  return otherPlace[across] === opposite[across] ? otherPlace : place;
};
