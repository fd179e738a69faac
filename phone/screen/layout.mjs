/*
 * Builds a Yoga node for each view, lets Yoga work out the whole screen, and reads the results
 * back as boxes. `build` goes down the views and gives texts and fields a function to measure
 * their words. `place` then goes down the boxes and turns places in a parent into places on the
 * screen. A box stays useful after that, but its `yoga` doesn't.
 */
import { Direction, Edge, MeasureMode } from 'yoga-layout';
import { lineHeightOf, measureText } from './textSize.mjs';
import { createYogaNode } from './yogaStyle.mjs';

export const isText = ({ viewName }) => /^(RCTText|RCTSelectableText)$/.test(viewName);
export const isField = ({ viewName }) => /TextInput/.test(viewName);
export const isDrawing = ({ viewName }) => /^RNSVGSvgView/.test(viewName);
export const isPager = ({ viewName }) => viewName === 'RNCViewPager';

/** The platform's own controls bring their size. */
const CONTROL_SIZES = { AndroidSwitch: [47, 27], AndroidProgressBar: [36, 36] };
const FIELD_HEIGHT = 20;

const asText = (text, props) => ({
  viewName: 'RCTText',
  props,
  children: [{ viewName: 'RCTRawText', props: { text }, children: [] }],
});
/**
 * In this mode Yoga sets no limit, and the width it passes is no number to reckon with.
 */
const limitOf = (width, mode) => (mode === MeasureMode.Undefined ? Infinity : width);

/**
 * Typed text goes before the text that the app set, then comes the hint, then a space. With three
 * lines of 20 points, a field of many lines is at least 60 high; a field of one line keeps its
 * fixed height.
 */
const measureField = (props, typed) => (width, mode) => {
  const text = asText(typed || props.text || props.placeholder || ' ', props);
  const needed = measureText(text, limitOf(width, mode));
  const lines = (props.numberOfLines ?? 1) * lineHeightOf(props);
  return {
    width: mode === MeasureMode.Undefined ? needed.width : width,
    height: props.multiline ? Math.max(needed.height, lines) : FIELD_HEIGHT,
  };
};

/**
 * A view that names no edges keeps clear on all four sides.
 */
const keepClearOfBars = (yoga, { edges = {}, mode }, insets) => {
  const set = mode === 'margin' ? 'setMargin' : 'setPadding';
  for (const side of ['Top', 'Bottom', 'Left', 'Right']) {
    const name = side.toLowerCase();
    if (edges[name] !== 'off') yoga[set](Edge[side], insets[name]);
  }
};

const build = (node, tree) => {
  const props = tree.propsOf(node);
  const yoga = createYogaNode(props);
  const box = { node, props, yoga, children: [] };
  const [width, height] = CONTROL_SIZES[node.viewName] ?? [];
  if (width && props.width == null) yoga.setWidth(width);
  if (height && props.height == null) yoga.setHeight(height);
  // Yoga allows no children in a node that measures itself, so the walk ends at texts and fields.
  // Drawings end it too, as their shapes aren't laid out.
  if (isText(node)) yoga.setMeasureFunc((limit, mode) => measureText(node, limitOf(limit, mode)));
  else if (isField(node)) yoga.setMeasureFunc(measureField(props, tree.memoryOf(node.tag).text));
  else if (!isDrawing(node)) {
    if (node.viewName === 'RNCSafeAreaView') keepClearOfBars(yoga, props, tree.device.insets);
    box.children = node.children.map((child) => build(child, tree));
    for (const [index, child] of box.children.entries()) yoga.insertChild(child.yoga, index);
  }
  return box;
};

/** How far a view's style moves it. Turns and sizes only matter to pictures. */
const shiftOf = ({ transform }, { width, height }) => {
  // `50%` of a width of 200 is 100. What can't be read as a number moves nothing.
  const toPoints = (value, whole) =>
    String(value).endsWith('%') ? (Number.parseFloat(value) / 100) * whole : Number(value) || 0;
  const shift = { x: 0, y: 0 };
  // A pair in `translate` serves both axes. Steps of other kinds add nothing.
  for (const { translate = [], translateX = translate[0], translateY = translate[1] } of Array.isArray(
    transform,
  )
    ? transform
    : []) {
    shift.x += toPoints(translateX ?? 0, width);
    shift.y += toPoints(translateY ?? 0, height);
  }
  return shift;
};

/** Reads each view's place in its parent (`frame`) and on the screen (`page`). */
const place = (box, origin, tree, boxes) => {
  const { left, top, width, height } = box.yoga.getComputedLayout();
  const shift = shiftOf(box.props, { width, height });
  box.frame = { x: left, y: top, width, height };
  // The shift goes into `page` alone, and the children inherit it from there; `frame` stays as
  // Yoga gave it.
  box.page = { x: origin.x + left + shift.x, y: origin.y + top + shift.y, width, height };
  boxes.set(box.node.tag, box);
  const { scroll = { x: 0, y: 0 }, page = box.props.initialPage ?? 0 } = tree.memoryOf(box.node.tag);
  for (const [index, child] of box.children.entries()) {
    child.parent = box;
    // A pager lays its pages side by side, whatever their style says.
    const aside = isPager(box.node) ? (index - page) * width : 0;
    // With page 1 open and a width of 390, page 2 begins at 390 and page 0 at -390.
    place(child, { x: box.page.x - scroll.x + aside, y: box.page.y - scroll.y }, tree, boxes);
  }
};

export const layOut = (tops, tree) => {
  const { width, height } = tree.device;
  const screen = createYogaNode({ width, height });
  const roots = tops.map((node) => build(node, tree));
  for (const [index, root] of roots.entries()) screen.insertChild(root.yoga, index);
  screen.calculateLayout(width, height, Direction.LTR);
  const boxes = new Map();
  for (const root of roots) place(root, { x: 0, y: 0 }, tree, boxes);
  // Yoga's nodes lie in memory that the garbage collector doesn't clear. They may go only now,
  // since `place` reads from them.
  screen.freeRecursive();
  return { roots, boxes };
};
