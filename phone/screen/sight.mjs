/*
 * Judges from a computed layout whether a text or label on the phone can be pressed, by working
 * out where a finger would land. createSight reads boxes and roots from the tree on each call and
 * keeps no copy of them. find picks a matching box, canReach aims at its middle and asks findAt
 * which view takes the touch there, and see and seeReady repeat find until it succeeds or the time
 * is up.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import { isText } from './layout.mjs';

// What a person sees on the phone, and what a finger gets to.

export const textOf = ({ viewName, props, children }) =>
  viewName === 'RCTRawText' ? String(props.text ?? '') : children.map(textOf).join('');

const contains = ({ x, y, width, height }, point) =>
  point.x >= x && point.x < x + width && point.y >= y && point.y < y + height;
const fits = (text, wanted) => (wanted instanceof RegExp ? wanted.test(text) : text === wanted);
export const middleOf = ({ x, y, width, height }) => ({ x: x + width / 2, y: y + height / 2 });

const clips = ({ node, props }) => /Scroll|Pager/.test(node.viewName) || props.overflow === 'hidden';
const ancestorsOf = (box) => (box ? [box, ...ancestorsOf(box.parent)] : []);

/** The topmost view under a point that takes touches. */
const findUnder = (box, point) => {
  const { pointerEvents, display } = box.props;
  if (pointerEvents === 'none' || display === 'none') return undefined;
  // A clipping box hides what lies outside it, so the search ends here; children that stick out of
  // a box that does not clip can still be found.
  if (clips(box) && !contains(box.page, point)) return undefined;
  if (pointerEvents !== 'box-only') {
    // Later siblings lie on top unless zIndex says otherwise. The sort is stable, so A (0), B (1),
    // C (0) are tried as B, C, A; toReversed makes a new array, which leaves the layout's order
    // alone.
    const topFirst = box.children
      .toReversed()
      .sort((one, other) => (other.props.zIndex ?? 0) - (one.props.zIndex ?? 0));
    for (const child of topFirst) {
      const found = findUnder(child, point);
      if (found) return found;
    }
  }
  return pointerEvents !== 'box-none' && contains(box.page, point) ? box : undefined;
};

export const createSight = ({ device, tree }) => {
  const boxes = () => [...tree.getLayout().boxes.values()];
  const screen = { x: 0, y: 0, width: device.width, height: device.height };

  const findAt = (point) => {
    for (const root of tree.getLayout().roots.toReversed()) {
      const found = findUnder(root, point);
      if (found) return found;
    }
    return undefined;
  };
  /** Would a finger that aims at it get there? */
  const canReach = (box) => {
    const point = middleOf(box.page);
    const frames = [
      screen,
      ...ancestorsOf(box.parent)
        .filter(clips)
        .map(({ page }) => page),
    ];
    if (!frames.every((frame) => contains(frame, point))) return false;
    const found = findAt(point);
    // The view that takes the touch may lie inside the box or around it: a text in a box-only
    // button counts as reached when the button is found.
    return Boolean(found) && (ancestorsOf(found).includes(box) || ancestorsOf(box).includes(found));
  };

  // A string has to equal the whole text, while a RegExp may match a part; of several reachable
  // matches the last wins.
  const find = (wanted) =>
    boxes()
      .filter(
        ({ node, props }) =>
          (isText(node) && fits(textOf(node), wanted)) || fits(props.accessibilityLabel ?? '', wanted),
      )
      .findLast(canReach);
  const readTexts = () =>
    boxes()
      .filter((box) => isText(box.node) && canReach(box))
      .map(({ node }) => textOf(node))
      .filter(Boolean);

  const waitFor = async (look, what, limit = 20_000) => {
    const end = Date.now() + limit;
    while (Date.now() < end) {
      const found = look();
      if (found) return found;
      await sleep(50);
    }
    throw new Error(`Waited in vain for ${what}. Seen: ${readTexts().slice(0, 40).join(' | ')}`);
  };
  /** Waits until a text or label can be reached. */
  const see = (wanted, limit) => waitFor(() => find(wanted), String(wanted), limit);
  /** Waits until something can be pressed: a button that shows a wheel takes nothing. */
  const seeReady = (wanted, limit) =>
    waitFor(
      () => {
        const box = find(wanted);
        // Without a box the list of ancestors is empty, so undefined comes back and the waiting
        // goes on.
        return ancestorsOf(box).some(({ props }) => props.accessibilityState?.busy) ? undefined : box;
      },
      `${wanted}, ready`,
      limit,
    );

  return { boxes, canReach, find, findAt, readTexts, see, seeReady, waitFor };
};
