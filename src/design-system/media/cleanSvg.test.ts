/*
 * Checks cleanSvg from both sides: what it takes out of a drawing, and what it leaves, adds or
 * refuses.
 */
import { cleanSvg } from './cleanSvg';

const svg = (content: string) => `<svg xmlns="http://www.w3.org/2000/svg">${content}</svg>`;

it.each([
  ['scripts', '<script>alert(1)</script><path d="M0 0"/>', '<path d="M0 0"/>'],
  ['scripts put together by the removal', '<scr<script></script>ipt>x</script>', ''],
  ['pages in the drawing', '<foreignObject><iframe src="a"/></foreignObject><g/>', '<g/>'],
  ['event attributes', '<path onload="x()" d="M0 0"/>', '<path d="M0 0"/>'],
  ['references to the outside', '<image title=">" xlink:href="https://a/b.png"/>', '<image title=">"/>'],
  ['styles from the outside', '<path style="fill:url(https://a/b)"/>', '<path style="fill:"/>'],
])('takes out %s', (_name, content, expected) => {
  // The root has its xmlns and no fill is passed, so nothing is added and only the removal shows.
  expect(cleanSvg(svg(content))).toBe(svg(expected));
});

it('keeps a harmless drawing and colours it, and refuses what is none', () => {
  const content = '<use href="#a"/><path fill="url(#b)" d="M0 0"/><image href="data:image/png;base64,AA"/>';
  // What stands before "<svg" is cut off; references to "#" and embedded images stay.
  expect(cleanSvg(`<?xml version="1.0"?>${svg(content)}`)).toBe(svg(content));
  expect(cleanSvg('<svg></svg>', 'red')).toBe('<svg xmlns="http://www.w3.org/2000/svg" fill="red"></svg>');
  // One has no "<svg", one no closing tag, and one is no text at all.
  expect([cleanSvg('an icon'), cleanSvg('<svg><path'), cleanSvg(null)]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});
