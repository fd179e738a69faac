/** What could run, reach out or hide a page inside a drawing that came from outside. */
const DANGEROUS = [
  /<!(DOCTYPE|ENTITY)[^>]*>/gi,
  /<(\w+:)?(script|foreignObject|iframe|object|embed)\b(?:[^>]*\/>|[\s\S]*?(?:<\/\1?\2\s*>|$))/gi,
  /\son\w+\s*=\s*("[^"]*"|'[^']*')/gi,
  /\s([\w-]+:)?(href|src)\s*=\s*("(?!#|data:image\/(png|jpe?g|gif|webp))[^"]*"|'(?!#|data:image\/(png|jpe?g|gif|webp))[^']*')/gi,
  /@import[^;]*;?/gi,
  /url\(\s*(?!['"]?#)[^)]*\)/gi,
];

const removeDangers = (drawing: string): string => {
  const cleaned = DANGEROUS.reduce((text, pattern) => text.replace(pattern, ''), drawing);
  // What was taken out may have held the halves of something else apart.
  return cleaned === drawing ? cleaned : removeDangers(cleaned);
};

/** The drawing alone, or undefined for a text that is none. */
export const cleanSvg = (xml: string | null | undefined, fill?: string): string | undefined => {
  const start = xml?.indexOf('<svg') ?? -1;
  const end = xml?.lastIndexOf('</svg>') ?? -1;
  if (!xml || start < 0 || end < start) return undefined;
  const drawing = removeDangers(xml.slice(start, end + 6));
  if (!drawing.endsWith('</svg>')) return undefined;
  const root = drawing.slice(0, drawing.indexOf('>'));
  const additions = [
    !root.includes('xmlns=') && ' xmlns="http://www.w3.org/2000/svg"',
    fill && !/\sfill=/.test(root) && ` fill="${fill.replace(/[^\w#(),.% -]/g, '')}"`,
  ].filter(Boolean);
  return drawing.replace('<svg', `<svg${additions.join('')}`);
};
