/*
 * Turns the props of a view into the text of an inline CSS style. `toStyle` gathers it: the names
 * in `TAKEN` need only a conversion by kind, while gradients, shadows and transforms are put
 * together by their own helpers. A helper returns `undefined` to leave a property out, as empty
 * values are dropped at the end.
 */
import { isBold, lineHeightOf } from './textSize.mjs';

// Properties of native views as styles of a browser. Places and sizes come from the layout.

const byte = (value, shift) => (value >>> shift) & 255;

/** A number holds alpha, red, green and blue; drawings wrap it once more. */
export const toColor = (color) => {
  if (color == null || typeof color === 'string') return color ?? undefined;
  if (typeof color === 'object') return toColor(color.payload);
  // 0xff336699 becomes `rgba(51,102,153,1.000)`. Negative numbers work too, because `byte` shifts
  // without a sign: -1 is opaque white.
  const opacity = (byte(color, 24) / 255).toFixed(3);
  return `rgba(${byte(color, 16)},${byte(color, 8)},${byte(color, 0)},${opacity})`;
};

/**
 * Text such as `50%` brings its own unit and stays as it is.
 */
const px = (value) => (typeof value === 'number' ? `${value}px` : value);
const toCssName = (name) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

const SIDES = ['Top', 'Right', 'Bottom', 'Left'];
/**
 * The empty name must come first: `border-radius` written after `border-top-left-radius` would
 * overwrite that corner.
 */
const CORNERS = ['', 'TopLeft', 'TopRight', 'BottomLeft', 'BottomRight'];
const TAKEN = {
  color: ['backgroundColor', 'color', 'borderColor', ...SIDES.map((side) => `border${side}Color`)],
  length: ['fontSize', 'letterSpacing', ...CORNERS.map((corner) => `border${corner}Radius`)],
  word: ['opacity', 'zIndex', 'fontStyle', 'textAlign', 'textTransform', 'textDecorationLine'],
};
const CONVERT = { color: toColor, length: px, word: (value) => value };

const toTransform = (steps) =>
  steps
    .flatMap((step) => Object.entries(step))
    .map(([name, value]) => {
      // Lengths need a unit, also in pairs: `translate: [10, 20]` becomes `translate(10px,20px)`.
      // Angles and factors stay as they are.
      const isLength = /translate|perspective/.test(name);
      return `${name}(${isLength ? [value].flat().map(px).join() : value})`;
    })
    .join(' ');

/**
 * A point may be a pair or an object; an object that lacks a side takes the usual one.
 */
const toPoint = (point, usual) =>
  Array.isArray(point) ? { x: point[0], y: point[1] } : { ...usual, ...point };

const toGradient = ({ experimental_backgroundImage: images, colors, startPoint, endPoint }) => {
  const [image] = [images ?? []].flat();
  if (image?.colorStops) {
    // Without a position the browser spreads the stops by itself.
    const stops = image.colorStops.map(({ color, position }) => `${toColor(color)} ${px(position ?? '')}`);
    const { type, value = 'to bottom' } = image.direction ?? {};
    return `linear-gradient(${type === 'angle' ? `${value}deg` : value},${stops})`;
  }
  if (!Array.isArray(colors)) return undefined;
  const from = toPoint(startPoint, { x: 0.5, y: 0 });
  const to = toPoint(endPoint, { x: 0.5, y: 1 });
  // CSS counts angles clockwise from the top. From (0.5, 0) to (0.5, 1) this is atan2(0, -1), half
  // a turn, so the colours run downwards; from (0, 0) to (1, 0) it is a quarter, to the right.
  return `linear-gradient(${Math.atan2(to.x - from.x, from.y - to.y)}rad,${colors.map(toColor)})`;
};

/** Android lifts only what has a ground of its own. iPhones draw a shadow of their own kind. */
const toShadow = ({ elevation, backgroundColor, boxShadow, shadowOpacity, shadowRadius, shadowOffset }) => {
  if (shadowOpacity) {
    const { width = 0, height = 0 } = shadowOffset ?? {};
    return `${width}px ${height}px ${shadowRadius ?? 3}px rgba(0,0,0,${shadowOpacity})`;
  }
  // An elevation of 4 gives `0 2px 4px`, and `boxShadow` is then not looked at.
  if (elevation && backgroundColor) return `0 ${elevation / 2}px ${elevation}px #0004`;
  if (!Array.isArray(boxShadow)) return undefined;
  const shadows = boxShadow.map(
    ({ inset, offsetX = 0, offsetY = 0, blurRadius = 0, spreadDistance = 0, color }) =>
      `${inset ? 'inset ' : ''}${[offsetX, offsetY, blurRadius, spreadDistance].map(px).join(' ')} ${toColor(color) ?? '#000'}`,
  );
  return shadows.join();
};

/**
 * The closest name wins: `paddingTop`, then `paddingVertical`, then `padding`.
 */
const getPadding = (props, side) => {
  const axis = side === 'Top' || side === 'Bottom' ? 'Vertical' : 'Horizontal';
  return props[`padding${side}`] ?? props[`padding${axis}`] ?? props.padding;
};

export const toStyle = (props, hasText = false) => {
  const style = {
    'font-weight': props.fontWeight && (isBold(props.fontWeight) ? 700 : 400),
    'background-image': toGradient(props),
    'box-shadow': toShadow(props),
    'border-style': props.borderStyle ?? 'solid',
    overflow: props.overflow === 'hidden' ? 'hidden' : undefined,
    transform: Array.isArray(props.transform) ? toTransform(props.transform) : undefined,
  };
  for (const [kind, names] of Object.entries(TAKEN))
    for (const name of names) if (props[name] != null) style[toCssName(name)] = CONVERT[kind](props[name]);
  for (const side of SIDES) {
    const name = side.toLowerCase();
    // The 0 must be written, since a solid border without a width gets the browser's own.
    style[`border-${name}-width`] = px(props[`border${side}Width`] ?? props.borderWidth ?? 0);
    // Elsewhere the padding is already in the places of the children.
    if (hasText) style[`padding-${name}`] = px(getPadding(props, side));
  }
  if (hasText) {
    style['line-height'] = px(lineHeightOf(props));
    if (props.numberOfLines && !props.multiline) style.overflow = 'hidden';
  }
  // The style stands in double quotes in the page, so those inside it become single ones.
  return Object.entries(style)
    .filter(([, value]) => value != null)
    .map(([name, value]) => `${name}:${String(value).replaceAll('"', "'")}`)
    .join(';');
};
