/**
 * Builds a whole PDF as one string: numbered objects first, then the table of their positions,
 * then the trailer that points to that table.
 */
const LINE_HEIGHT = 34;
const TOP = 640;

/**
 * Brackets delimit a text in a PDF and the backslash escapes, so `a(b)` is written as `a\(b\)`.
 */
const write = (text: string): string => text.replace(/[\\()]/g, (letter) => `\\${letter}`);

const drawPage = (lines: readonly string[]): string =>
  lines
    .map((line, index) => {
      const size = index === 0 ? 30 : 17;
      return `BT /F1 ${size} Tf 72 ${TOP - index * LINE_HEIGHT} Td (${write(line)}) Tj ET`;
    })
    .join('\n');

/** A PDF of plain lines, page by page; the first line of each is its heading. */
export const createPdf = (pages: readonly (readonly string[])[]): Buffer => {
  const firstPage = 4;
  // Objects 1 to 3 are the catalogue, the page list and the font. Pages therefore get 4, 6, 8 and
  // their contents 5, 7, 9, and the order of `objects` has to agree.
  const pageIds = pages.map((_, index) => firstPage + index * 2);
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pageIds.map((page) => `${page} 0 R`).join(' ')}] >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
    ...pages.flatMap((lines, index) => {
      const content = drawPage(lines);
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents ${firstPage + index * 2 + 1} 0 R /Resources << /Font << /F1 3 0 R >> >> >>`,
        `<< /Length ${Buffer.byteLength(content, 'latin1')} >>\nstream\n${content}\nendstream`,
      ];
    }),
  ];
  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    // The length in characters is the position in bytes, because `latin1` writes one byte for
    // each.
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const table = file.length;
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}`;
  file += `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`;
  return Buffer.from(file, 'latin1');
};
