import { Errata } from 'yoga-layout';
import { isText } from './layout.mjs';
import { middleOf, textOf } from './sight.mjs';
import { measureText } from './textSize.mjs';
import { config } from './yogaStyle.mjs';

const SIDES = ['x', 'y', 'width', 'height'];
const NOTICED = 2;
/** Grids have negative margins of a few points. */
const OVERLAP = 8;

/** A view is found again in the code by the words in it or around it. */
const nameOf = (box) => {
  for (let outer = box; outer; outer = outer.parent) {
    const text = outer.props.accessibilityLabel || textOf(outer.node).slice(0, 40);
    if (text) return `${box.node.viewName} at "${text}"`;
  }
  return box.node.viewName;
};

/**
 * Phones keep old faults of the layout engine that browsers never had, above all with shares of a padded parent. What lies
 * elsewhere without them was drawn for browsers alone.
 */
const findBrowserOnly = ({ tree }) => {
  const onPhones = tree.getLayout().boxes;
  config.setErrata(Errata.None);
  tree.change();
  const inBrowsers = tree.getLayout().boxes;
  config.setErrata(Errata.All);
  tree.change();
  const isElsewhere = ({ node: { tag } }) => {
    const [here, there] = [onPhones.get(tag)?.frame, inBrowsers.get(tag)?.frame];
    return Boolean(here && there) && SIDES.some((side) => Math.abs(here[side] - there[side]) > NOTICED);
  };
  const show = (frame) => SIDES.map((side) => Math.round(frame[side])).join(' ');
  return [...onPhones.values()]
    .filter((box) => isElsewhere(box) && !(box.parent && isElsewhere(box.parent)))
    .map(
      (box) =>
        `lies at ${show(box.frame)}, in browsers at ${show(inBrowsers.get(box.node.tag).frame)}: ${nameOf(box)}`,
    );
};

const isHidden = ({ props, node }) => props.overflow === 'hidden' || /Scroll|Pager/.test(node.viewName);

/** Views that need more room than what holds them lie over their neighbours, or under the end of the screen. */
const findOverflowing = (box) => {
  const { parent, frame, props } = box;
  if (!parent || isHidden(parent) || props.position === 'absolute' || parent.frame.height < NOTICED)
    return [];
  const excess = frame.y + frame.height - parent.frame.height;
  return excess > OVERLAP ? [`${Math.round(excess)} higher than what holds it: ${nameOf(box)}`] : [];
};

const isPressable = ({ props }) =>
  Boolean(props.onClick) ||
  /^(button|link|tab|radio|checkbox|switch)$/.test(props.accessibilityRole ?? props.role);

const findAtBox = (box, { insets, width, height }) => {
  const { node, page, props } = box;
  const { y } = middleOf(page);
  const found = [];
  if (isPressable(box) && (y > height - insets.bottom || y < insets.top))
    found.push(`lies under a bar of the system: ${nameOf(box)}`);
  // What only screen readers hear is a point in size.
  if (!isText(node) || page.height < NOTICED) return found;
  const text = measureText(node, page.width + 0.5);
  const words = `"${textOf(node).slice(0, 60)}"`;
  if (text.isCut && props.ellipsizeMode !== undefined) found.push(`cut: ${words}`);
  if (text.height > page.height + 3) found.push(`higher than its box: ${words}`);
  if (page.x < -NOTICED || page.x + page.width > width + NOTICED) found.push(`leaves the screen: ${words}`);
  return found;
};

/** What a person would notice on this screen, and what only phones do. */
export const findFaults = (phone) => {
  const shown = phone.boxes().filter(phone.canReach);
  return [
    ...new Set([
      ...shown.flatMap((box) => [...findAtBox(box, phone.device), ...findOverflowing(box)]),
      ...findBrowserOnly(phone),
    ]),
  ];
};
