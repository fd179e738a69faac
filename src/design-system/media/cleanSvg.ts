/** What could run, reach out or hide a page inside a drawing that came from outside. */
const DANGEROUS = [
  /<script[\s\S]*?(<\/script>|\/>)/gi,
  /<foreignObject[\s\S]*?<\/foreignObject>/gi,
  /<(iframe|object|embed|image|use)\b[^>]*(href|src|data)\s*=\s*["']\s*(?!#|data:image\/)[^"']*["'][^>]*\/?>/gi,
  /\son\w+\s*=\s*("[^"]*"|'[^']*')/gi,
  /<!(DOCTYPE|ENTITY)[^>]*>/gi,
];

/** The drawing alone, or undefined for a text that is none. */
export const cleanSvg = (xml: string | null | undefined, fill?: string): string | undefined => {
  const start = xml?.indexOf('<svg') ?? -1;
  const end = xml?.lastIndexOf('</svg>') ?? -1;
  if (!xml || start < 0 || end < start) return undefined;
  const drawing = DANGEROUS.reduce((text, pattern) => text.replace(pattern, ''), xml.slice(start, end + 6));
  const root = drawing.slice(0, drawing.indexOf('>'));
  const additions = [
    !root.includes('xmlns=') && ' xmlns="http://www.w3.org/2000/svg"',
    fill && !/\sfill=/.test(root) && ` fill="${fill.replace(/[^\w#(),.% -]/g, '')}"`,
  ].filter(Boolean);
  return drawing.replace('<svg', `<svg${additions.join('')}`);
};
