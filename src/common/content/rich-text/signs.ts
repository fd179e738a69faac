// Texts that were pasted from web pages name signs that every browser knows: "caf&eacute;".

const number = (names: string, first: number): readonly (readonly [string, number])[] =>
  names.split(' ').map((name, index) => [name, first + index]);

/**
 * Names in one `number` call take consecutive codes, so their order counts: from 0xa0, `nbsp` is
 * 0xa0 and `iexcl` 0xa1. A name put in or left out shifts those after it. Greek capitals need two
 * runs because Rho ends at 0x3a1 and Sigma begins at 0x3a3; in the small letters `sigmaf` fills
 * that place.
 */
const CODES: ReadonlyMap<string, number> = new Map([
  ...number(
    'nbsp iexcl cent pound curren yen brvbar sect uml copy ordf laquo not shy reg macr deg plusmn sup2 sup3 acute micro para middot cedil sup1 ordm raquo frac14 frac12 frac34 iquest Agrave Aacute Acirc Atilde Auml Aring AElig Ccedil Egrave Eacute Ecirc Euml Igrave Iacute Icirc Iuml ETH Ntilde Ograve Oacute Ocirc Otilde Ouml times Oslash Ugrave Uacute Ucirc Uuml Yacute THORN szlig agrave aacute acirc atilde auml aring aelig ccedil egrave eacute ecirc euml igrave iacute icirc iuml eth ntilde ograve oacute ocirc otilde ouml divide oslash ugrave uacute ucirc uuml yacute thorn yuml',
    0xa0,
  ),
  ...number('Alpha Beta Gamma Delta Epsilon Zeta Eta Theta Iota Kappa Lambda Mu Nu Xi Omicron Pi Rho', 0x391),
  ...number('Sigma Tau Upsilon Phi Chi Psi Omega', 0x3a3),
  ...number(
    'alpha beta gamma delta epsilon zeta eta theta iota kappa lambda mu nu xi omicron pi rho sigmaf sigma tau upsilon phi chi psi omega',
    0x3b1,
  ),
  ...number('OElig oelig', 0x152),
  ...number('Scaron scaron', 0x160),
  ...number('ensp emsp', 0x2002),
  ...number('zwnj zwj lrm rlm', 0x200c),
  ...number('ndash mdash', 0x2013),
  ...number('lsquo rsquo sbquo', 0x2018),
  ...number('ldquo rdquo bdquo', 0x201c),
  ...number('dagger Dagger bull', 0x2020),
  ...number('prime Prime', 0x2032),
  ...number('lsaquo rsaquo', 0x2039),
  ...number('larr uarr rarr darr harr', 0x2190),
  ...number('lArr uArr rArr dArr hArr', 0x21d0),
  ...number('ne equiv', 0x2260),
  ...number('le ge', 0x2264),
  ['amp', 0x26],
  ['lt', 0x3c],
  ['gt', 0x3e],
  ['quot', 0x22],
  ['apos', 0x27],
  ['Yuml', 0x178],
  ['thinsp', 0x2009],
  ['hellip', 0x2026],
  ['permil', 0x2030],
  ['euro', 0x20ac],
  ['trade', 0x2122],
  ['sum', 0x2211],
  ['minus', 0x2212],
  ['radic', 0x221a],
  ['infin', 0x221e],
  ['asymp', 0x2248],
  ['hearts', 0x2665],
]);

/**
 * The highest code point of Unicode. String.fromCodePoint throws above it, and six hexadecimal
 * digits can go higher.
 */
const LAST = 0x10ffff;

/**
 * Called by `replace` for each match: for `&eacute;`, `written` is all of it and `name` is
 * `eacute`.
 */
const readSign = (written: string, name: string): string => {
  const [, hexadecimal, decimal] = /^#(?:x([\da-f]{1,6})|(\d{1,7}))$/i.exec(name) ?? [];
  // `#x26` is read in base 16 and gives 38, the same as `#38`. A name that the map lacks becomes
  // NaN.
  const code = hexadecimal ? Number.parseInt(hexadecimal, 16) : Number(decimal ?? CODES.get(name));
  // NaN fails the comparison, as zero does, so `&nosuch;` and `&#0;` stay as typed.
  return code > 0 && code <= LAST ? String.fromCodePoint(code) : written;
};

/** Turns the names and numbers of signs into the signs. What is none stays as typed. */
export const readSigns = (text: string): string => text.replace(/&(#?\w{1,8});/g, readSign);
