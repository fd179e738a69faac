// How much room a text takes. The widths are those of Liberation Sans, which the pictures are drawn with; the phone's own
// letters are some 3 % narrower, so what fits here fits there.

const FIRST_LETTER = 32;
const REGULAR = [
  278, 278, 355, 556, 556, 889, 667, 191, 333, 333, 389, 584, 278, 333, 278, 278, 556, 556, 556, 556, 556,
  556, 556, 556, 556, 556, 278, 278, 584, 584, 584, 556, 1015, 667, 667, 722, 722, 667, 611, 778, 722, 278,
  500, 667, 556, 833, 722, 778, 667, 778, 722, 667, 611, 722, 667, 944, 667, 667, 611, 278, 278, 278, 469,
  556, 333, 556, 556, 500, 556, 556, 278, 556, 556, 222, 222, 500, 222, 833, 556, 556, 556, 556, 333, 500,
  278, 556, 500, 722, 500, 500, 500, 334, 260, 334, 584,
];
const BOLD = [
  278, 333, 474, 556, 556, 889, 722, 238, 333, 333, 389, 584, 278, 333, 278, 278, 556, 556, 556, 556, 556,
  556, 556, 556, 556, 556, 333, 333, 584, 584, 584, 611, 975, 722, 722, 722, 722, 667, 611, 778, 722, 278,
  556, 722, 611, 833, 722, 778, 667, 778, 722, 667, 611, 722, 667, 944, 667, 667, 611, 333, 278, 333, 584,
  556, 333, 556, 611, 556, 611, 556, 333, 611, 611, 278, 278, 556, 278, 889, 611, 611, 611, 611, 389, 556,
  333, 611, 556, 778, 556, 556, 500, 389, 280, 389, 584,
];
const WIDE_SCRIPTS = 0x2e80;

export const isBold = (weight) => weight === 'bold' || Number(weight) >= 600;

const widthOf = (letter, { fontSize = 14, fontWeight, letterSpacing = 0 }) => {
  const code = letter.normalize('NFD').charCodeAt(0);
  const width =
    (isBold(fontWeight) ? BOLD : REGULAR)[code - FIRST_LETTER] ?? (code >= WIDE_SCRIPTS ? 1000 : 560);
  return (width * fontSize) / 1000 + letterSpacing;
};
export const lineHeightOf = ({ fontSize = 14, lineHeight }) => lineHeight ?? Math.ceil(fontSize * 1.172);

const PASSED_ON = ['fontSize', 'fontWeight', 'letterSpacing', 'lineHeight', 'textTransform'];

/** Every letter with its style: texts stand in texts. */
const spell = (node, outer = {}) => {
  const { viewName, props, children } = node;
  if (viewName === 'RCTRawText') {
    const text = String(props.text ?? '');
    const shown = outer.textTransform === 'uppercase' ? text.toUpperCase() : text;
    return Array.from(shown, (letter) => ({ letter, style: outer, width: widthOf(letter, outer) }));
  }
  const own = PASSED_ON.filter((name) => props[name] != null).map((name) => [name, props[name]]);
  const style = { ...outer, ...Object.fromEntries(own) };
  // A picture among the words takes the room that its style says.
  if (!/Text/.test(viewName)) return [{ letter: '', style, width: Number(props.width) || 0 }];
  return children.flatMap((child) => spell(child, style));
};

/** Lines break at blanks, and within a word only where the word alone is longer than a line. */
const breakLines = (letters, limit, height) => {
  const lines = [{ width: 0, height }];
  let word = 0;
  for (const { letter, style, width } of letters) {
    const line = lines.at(-1);
    if (letter === '\n') {
      lines.push({ width: 0, height: lineHeightOf(style) });
      word = 0;
      continue;
    }
    const isOver = letter !== ' ' && line.width > 0 && line.width + width > limit + 0.01;
    if (isOver) {
      const isMoved = word < line.width;
      if (isMoved) line.width -= word;
      lines.push({ width: isMoved ? word : 0, height });
    }
    const last = lines.at(-1);
    last.width += width;
    last.height = Math.max(last.height, lineHeightOf(style));
    word = letter === ' ' ? 0 : word + width;
  }
  return lines;
};

export const measureText = (node, limit = Infinity) => {
  const lines = breakLines(spell(node), limit, lineHeightOf(node.props));
  const shown = lines.slice(0, node.props.numberOfLines || Infinity);
  return {
    width: Math.min(limit, Math.ceil(Math.max(...shown.map(({ width }) => width)))),
    height: shown.reduce((total, { height }) => total + height, 0),
    isCut: shown.length < lines.length,
  };
};
