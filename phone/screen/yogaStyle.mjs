/*
 * Turns a style object into a node of the Yoga layout engine. The tables of words, edges and
 * lengths are worked through once, on loading, to fill SETTERS with a function for each style name
 * they yield. createYogaNode then looks up each property there and calls what it finds, on a node
 * made with the shared config.
 */
import Yoga, {
  Align,
  Display,
  Edge,
  Errata,
  FlexDirection,
  Gutter,
  Justify,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout';

// Styles of the app as the layout engine of phones takes them.

export const config = Yoga.Config.create();
config.setUseWebDefaults(false);
// Positions and sizes are rounded to thirds of a point, as on a screen with three pixels to the
// point.
config.setPointScaleFactor(3);
// The app's framework keeps old ways of the engine that browsers never had.
config.setErrata(Errata.All);

const SHARED = {
  center: 'Center',
  'flex-start': 'FlexStart',
  'flex-end': 'FlexEnd',
  'space-between': 'SpaceBetween',
  'space-around': 'SpaceAround',
  'space-evenly': 'SpaceEvenly',
};
const pick = (source, names) =>
  Object.fromEntries(Object.entries(names).map(([word, name]) => [word, source[name]]));
const ALIGN = pick(Align, { ...SHARED, auto: 'Auto', stretch: 'Stretch', baseline: 'Baseline' });

const WORDS = {
  FlexDirection: pick(FlexDirection, {
    row: 'Row',
    column: 'Column',
    'row-reverse': 'RowReverse',
    'column-reverse': 'ColumnReverse',
  }),
  FlexWrap: pick(Wrap, { wrap: 'Wrap', nowrap: 'NoWrap', 'wrap-reverse': 'WrapReverse' }),
  AlignItems: ALIGN,
  AlignSelf: ALIGN,
  AlignContent: ALIGN,
  JustifyContent: pick(Justify, SHARED),
  PositionType: pick(PositionType, { absolute: 'Absolute', relative: 'Relative', static: 'Static' }),
  Display: pick(Display, { none: 'None', flex: 'Flex', contents: 'Contents' }),
  Overflow: pick(Overflow, { hidden: 'Hidden', scroll: 'Scroll', visible: 'Visible' }),
};
/**
 * The empty ending gives margin, padding, borderWidth and inset; Left gives marginLeft,
 * paddingLeft, borderLeftWidth and left.
 */
const EDGES = {
  '': 'All',
  Horizontal: 'Horizontal',
  Inline: 'Horizontal',
  Vertical: 'Vertical',
  Block: 'Vertical',
  Left: 'Left',
  Right: 'Right',
  Top: 'Top',
  BlockStart: 'Top',
  Bottom: 'Bottom',
  BlockEnd: 'Bottom',
  Start: 'Start',
  InlineStart: 'Start',
  End: 'End',
  InlineEnd: 'End',
};
const LENGTHS = ['width', 'height', 'minWidth', 'minHeight', 'maxWidth', 'maxHeight', 'flexBasis'];
const NUMBERS = ['flex', 'flexGrow', 'flexShrink'];

const lowerFirst = (word) => word[0].toLowerCase() + word.slice(1);
const upperFirst = (word) => word[0].toUpperCase() + word.slice(1);
/**
 * Takes 12, '50%' and 'auto'. Strings such as '12' or '12px' fail the test, and ofLength then
 * leaves the property unset.
 */
const isLength = (value) => typeof value === 'number' || /^(auto|-?[\d.]+%)$/.test(value);
const ofLength = (set) => (node, value) => isLength(value) && set(node, value);

const SETTERS = {
  aspectRatio: (node, value) => {
    // '16/9' gives 16 / 9 and 1.5 gives 1.5 / 1; 'auto' becomes NaN and sets nothing, as does a
    // zero.
    const [width, height = 1] = String(value).split('/').map(Number);
    if (width && height) node.setAspectRatio(width / height);
  },
  gap: ofLength((node, value) => node.setGap(Gutter.All, value)),
  rowGap: ofLength((node, value) => node.setGap(Gutter.Row, value)),
  columnGap: ofLength((node, value) => node.setGap(Gutter.Column, value)),
};
// Unknown words are passed over. The test is for undefined, not for a falsy value, because the
// engine has words whose number is 0, such as Display.Flex.
for (const [name, words] of Object.entries(WORDS))
  SETTERS[name === 'PositionType' ? 'position' : lowerFirst(name)] = (node, value) =>
    words[value] !== undefined && node[`set${name}`](words[value]);
for (const name of LENGTHS) SETTERS[name] = ofLength((node, value) => node[`set${upperFirst(name)}`](value));
for (const name of NUMBERS) SETTERS[name] = (node, value) => node[`set${upperFirst(name)}`](Number(value));
for (const [end, edgeName] of Object.entries(EDGES)) {
  const edge = Edge[edgeName];
  SETTERS[`margin${end}`] = ofLength((node, value) => node.setMargin(edge, value));
  SETTERS[`padding${end}`] = ofLength((node, value) => node.setPadding(edge, value));
  SETTERS[`border${end}Width`] = (node, value) => node.setBorder(edge, Number(value));
  const place = end ? lowerFirst(end) : 'inset';
  // Horizontal or InlineStart would give 'horizontal' and 'inlineStart', which are not in this
  // list and so get no setter for a position.
  if (/^(inset|left|right|top|bottom|start|end)$/.test(place))
    SETTERS[place] = ofLength((node, value) => node.setPosition(edge, value));
}

export const createYogaNode = (props) => {
  const node = Yoga.Node.create(config);
  // Names without a setter are skipped, so a whole style can be handed in, colours and all.
  // Freeing the node is left to the caller.
  for (const [name, value] of Object.entries(props)) if (value != null) SETTERS[name]?.(node, value);
  return node;
};
