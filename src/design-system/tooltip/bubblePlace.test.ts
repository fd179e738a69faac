/*
 * Checks where a bubble lands in a window of 360 by 640: in line with its anchor, shifted, on the
 * opposite side, or over the anchor.
 */
import { getSeenPlace, type Side } from './bubblePlace';

/**
 * Below an anchor at left 320 the bubble would span 240 to 440; the expected 152 ends it at 352, 8
 * short of the edge.
 */
const layer = { width: 360, height: 640 };
const bubble = { width: 200, height: 50 };

it.each<[string, Side, number, number, object]>([
  ['stands beside the middle of its anchor', 'bottom', 160, 300, { left: 80, top: 350 }],
  ['is shifted into the window at its edges', 'bottom', 320, 300, { left: 152, top: 350 }],
  ['goes to the other side where there is no room', 'bottom', 160, 590, { left: 80, top: 530 }],
  ['covers its anchor only where neither side has room', 'right', 160, 300, { left: 152, top: 295 }],
])('a bubble %s', (_case, side, left, top, place) => {
  expect(getSeenPlace(side, { left, top, width: 40, height: 40 }, bubble, layer)).toEqual(place);
});
