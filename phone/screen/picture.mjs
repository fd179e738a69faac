/*
 * Writes the laid-out boxes as one HTML page, opens it in Chromium at the size of the device and
 * saves a screenshot. `draw` goes down the boxes: each becomes a `div` with its style and place,
 * then its own content, then its children. The browser doesn't arrange the views, since their
 * places are already worked out. How far a view is scrolled and what was typed come from the
 * tree's memory.
 */
import fs from 'node:fs';
import path from 'node:path';
import { chromium } from '@playwright/test';
import { ensureChromium } from '../../scripts/lib/chromium.mjs';
import { isDrawing, isField, isPager, isText } from './layout.mjs';
import { toColor, toStyle } from './pictureStyle.mjs';

const SIGNS = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };
/**
 * Serves both texts and attributes in double quotes, so the quote is among the signs.
 */
const escapeText = (text) => String(text).replace(/[&<>"]/g, (sign) => SIGNS[sign]);

// Drawings

const SHAPES = {
  RNSVGGroup: 'g',
  RNSVGPath: 'path',
  RNSVGCircle: 'circle',
  RNSVGRect: 'rect',
  RNSVGLine: 'line',
  RNSVGEllipse: 'ellipse',
  RNSVGDefs: 'defs',
  RNSVGMask: 'mask',
  RNSVGClipPath: 'clipPath',
  RNSVGText: 'text',
};
/**
 * These have the same name in the props as in SVG and go over unchanged.
 */
const PLAIN = 'd x y cx cy r rx ry x1 x2 y1 y2 width height opacity'.split(' ');
/**
 * The props give a number that picks from these lists: 1 is `round` in both.
 */
const CAPS = ['butt', 'round', 'square'];
const JOINS = ['miter', 'round', 'bevel'];

/** Only what stands in `propList` was set; the rest comes from the shapes around. */
const drawShape = ({ viewName, props, children }) => {
  const name = SHAPES[viewName];
  // A shape that isn't in the table is left out with all that lies in it.
  if (!name) return '';
  // A fill that was set without a colour becomes `none`. One that was never set is left out, so
  // that the shape inherits it.
  const isFilled = props.fill !== undefined || props.propList?.includes('fill');
  const attributes = {
    ...Object.fromEntries(PLAIN.map((attribute) => [attribute, props[attribute]])),
    id: props.name,
    fill: isFilled ? (toColor(props.fill) ?? 'none') : undefined,
    stroke: props.stroke === undefined ? undefined : (toColor(props.stroke) ?? 'none'),
    'fill-opacity': props.fillOpacity,
    'stroke-opacity': props.strokeOpacity,
    'stroke-width': props.strokeWidth,
    'stroke-linecap': CAPS[props.strokeLinecap],
    'stroke-linejoin': JOINS[props.strokeLinejoin],
    mask: props.mask && `url(#${props.mask})`,
    maskUnits: props.maskUnits === 1 ? 'userSpaceOnUse' : undefined,
    'clip-path': props.clipPath && `url(#${props.clipPath})`,
    transform: props.matrix && `matrix(${props.matrix.join(' ')})`,
  };
  // Only null and undefined are dropped: an `x` or an opacity of 0 must be written.
  const written = Object.entries(attributes)
    .filter(([, value]) => value != null)
    .map(([attribute, value]) => `${attribute}="${escapeText(value)}"`);
  return `<${name} ${written.join(' ')}>${children.map(drawShape).join('')}</${name}>`;
};
const drawSvg = ({ node, props, frame: { width, height } }) => {
  // A view box of 24 in a frame of 48 doubles the shapes. A missing or zero size falls back to the
  // frame, which leaves them as they are.
  const view = [props.minX ?? 0, props.minY ?? 0, props.vbWidth || width, props.vbHeight || height];
  const shapes = node.children.map(drawShape).join('');
  // Browsers fill shapes with black unless told otherwise; shapes without a fill inherit `none`
  // from here.
  return `<svg fill="none" viewBox="${view.join(' ')}" width="${width}" height="${height}">${shapes}</svg>`;
};

// Texts, pictures, and what can't be drawn

const drawText = (node, isOutermost = true) => {
  if (node.viewName === 'RCTRawText') return escapeText(node.props.text ?? '');
  const inner = node.children.map((child) => drawText(child, false)).join('');
  // The outermost text has its style on the `div` around it, so only texts inside it need a
  // `span`.
  return isOutermost ? inner : `<span style="${toStyle(node.props, true)}">${inner}</span>`;
};
const drawField = ({ node, props }, { memoryOf }) => {
  const text = memoryOf(node.tag).text || props.text;
  const hint = `<i style="color:${toColor(props.placeholderTextColor) ?? '#999'}">${escapeText(props.placeholder ?? '')}</i>`;
  // The hint shows only when nothing was typed and the app set no text. A field of one line is
  // centred in its height.
  return `<p class="${props.multiline ? '' : 'middle'}">${text ? escapeText(text) : hint}</p>`;
};

const isPicture = ({ viewName }) => /ExpoImage|RCTImageView/.test(viewName);
const KINDS = [
  ['image/svg+xml', /^\s*</],
  ['image/png', /^.PNG/],
  ['image/jpeg', /^\xff\xd8/],
];
/** The browser may not read the device's files: they are put into the page. */
const toAddress = (uri, { service }) => {
  if (!uri.startsWith('file://')) return uri.replace('http://localhost:4010', service);
  const file = decodeURIComponent(uri.slice('file://'.length));
  // Reading a missing file would throw and cost the whole picture; this way only its own place
  // stays bare.
  if (!fs.existsSync(file)) return '';
  const data = fs.readFileSync(file);
  // Read as `latin1`, each byte is one character, so the patterns can match raw bytes. A file that
  // fits none of them is passed on as PNG.
  const start = data.subarray(0, 20).toString('latin1');
  const [kind] = KINDS.find(([, pattern]) => pattern.test(start)) ?? KINDS[1];
  return `data:${kind};base64,${data.toString('base64')}`;
};

const UNSEEN = /WebView|PDF|ExpoCamera|ExpoVideo|DateTimePicker/;
const drawUnseen = ({ node, props }) => {
  const address = props.newSource?.uri ?? props.source?.uri ?? props.path ?? '';
  const name = node.viewName.replace('ViewManagerAdapter_', '');
  return `<b class="unseen">${name}<br>${escapeText(address.slice(0, 80))}</b>`;
};

const drawOwn = (box, tree) => {
  if (isText(box.node)) return `<p>${drawText(box.node)}</p>`;
  if (isDrawing(box.node)) return drawSvg(box);
  if (isField(box.node)) return drawField(box, tree);
  return UNSEEN.test(box.node.viewName) ? drawUnseen(box) : '';
};

const placeOf = ({ frame, parent, ...box }, { memoryOf }) => {
  const { scroll = { x: 0, y: 0 }, page = parent?.props.initialPage ?? 0 } = parent
    ? memoryOf(parent.node.tag)
    : {};
  // Yoga counts from the outer edge of the parent, but CSS places an absolute child from inside
  // the border. With a border of 2, a frame at 12 becomes `left:10px`.
  const {
    borderWidth = 0,
    borderLeftWidth = borderWidth,
    borderTopWidth = borderWidth,
  } = parent?.props ?? {};
  // Outside a pager this equals `page`, so the term for pages below is zero. In a pager with page
  // 1 open, child 2 moves one width to the right. The child is found by its node, as `box` is a
  // copy here.
  const index =
    parent && isPager(parent.node) ? parent.children.findIndex(({ node }) => node === box.node) : page;
  // The frame holds no shift from a transform: `toStyle` writes that one, and adding it here would
  // move the view twice.
  return [
    `left:${frame.x - scroll.x - borderLeftWidth + (index - page) * frame.width}px`,
    `top:${frame.y - scroll.y - borderTopWidth}px`,
    `width:${frame.width}px`,
    `height:${frame.height}px`,
  ];
};

const draw = (box, tree) => {
  const { node, props } = box;
  if (props.display === 'none') return '';
  // A source may stand alone or in a list, of which the first counts.
  const uri = isPicture(node) && [props.source ?? props.src].flat()[0]?.uri;
  const fit = props.contentFit ?? props.resizeMode ?? 'cover';
  // The order matters, as the later of two CSS declarations wins: a picture's `background`
  // replaces colour and gradient, and the place comes last.
  const style = [
    toStyle(props, isText(node) || isField(node)),
    uri && `background:url('${toAddress(uri, tree.device)}') center/${fit} no-repeat`,
    /Scroll(View)?$|ViewPager|RNSScreen$/.test(node.viewName) && 'overflow:hidden',
    ...placeOf(box, tree),
  ].filter(Boolean);
  const children = box.children.map((child) => draw(child, tree)).join('');
  return `<div style="${style.join(';')}">${drawOwn(box, tree)}${children}</div>`;
};

/**
 * Texts get one pixel more than their box, so that rounding doesn't wrap a line that just fits.
 * `isolation` keeps the `zIndex` of children within their parent.
 */
const PAGE = `<!doctype html><style>
* { box-sizing: border-box; margin: 0; padding: 0 }
body { overflow: hidden; font: 14px 'Liberation Sans' }
div { position: absolute; isolation: isolate }
p { white-space: pre-wrap; overflow-wrap: anywhere; width: calc(100% + 1px) }
i { font-style: normal }
.middle { position: relative; top: 50%; transform: translateY(-50%) }
.unseen { position: absolute; inset: 0; padding: 8px; background: #dde; color: #446; font-size: 12px }
.bar { left: 0; right: 0; background: #0003; z-index: 99999 }
</style>`;

/** Draws what the phone shows with a browser. The bars of the system and the keyboard lie over it. */
export const createCamera = () => {
  // One browser serves all pictures and starts with the first. It is kept only once it has
  // started, so pictures are taken one after another.
  let browser;
  const take = async ({ device, tree, views }, file) => {
    browser ??= await chromium.launch({ executablePath: ensureChromium(), args: ['--no-sandbox'] });
    const { width, height, insets } = device;
    const page = await browser.newPage({ viewport: { width, height } });
    // The keyboard and the lower bar are drawn as one strip.
    const bottom = insets.bottom + views.getKeyboardHeight();
    const bars = `<div class="bar" style="top:0;height:${insets.top}px"></div><div class="bar" style="bottom:0;height:${bottom}px"></div>`;
    const roots = tree.getLayout().roots.map((root) => draw(root, tree));
    await page.setContent(PAGE + roots.join('') + bars);
    fs.mkdirSync(path.dirname(file), { recursive: true });
    await page.screenshot({ path: file });
    await page.close();
  };
  // Without a picture there is no browser, and closing does nothing.
  return { take, close: () => browser?.close() };
};
