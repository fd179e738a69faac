/** Of the letters' size: how wide a bold one is on average, and how high a line. */
const LETTER_WIDTH = 0.58;
const WIDE_LETTER_WIDTH = 1.05;
const LINE_HEIGHT = 1.35;
const SMALLEST = 11;
/** Chinese, Japanese and Korean: a letter fills its square, and a line ends anywhere. */
const WIDE_LETTER = /[\u2e80-\uffef]/u;

interface Room {
  readonly width: number;
  readonly height: number;
}

const measureWord = (word: string): number =>
  [...word].reduce((sum, letter) => sum + (WIDE_LETTER.test(letter) ? WIDE_LETTER_WIDTH : LETTER_WIDTH), 0);

/** How many lines the words take, `width` being counted in sizes of the letters. */
const countLines = (words: readonly number[], width: number): number => {
  let lines = 1;
  let used = 0;
  for (const word of words) {
    const needed = used ? used + LETTER_WIDTH / 2 + word : word;
    if (needed <= width) used = needed;
    else {
      lines += used ? Math.ceil(word / width) : Math.ceil(word / width) - 1;
      used = word % width;
    }
  }
  return lines;
};

/** The size of letters with which a text fits on its card: the wanted one, or as much smaller as it takes. */
export const getCardLetters = (text: string, wanted: number, { width, height }: Room) => {
  const words = text
    .split(/\s+|(?<=[\u2e80-\uffef])/u)
    .filter(Boolean)
    .map(measureWord);
  const longest = Math.max(0, ...words);
  let fontSize = wanted;
  while (
    fontSize > SMALLEST &&
    (longest * fontSize > width || countLines(words, width / fontSize) * fontSize * LINE_HEIGHT > height)
  )
    fontSize -= 1;
  return { fontSize, lineHeight: Math.ceil(fontSize * LINE_HEIGHT) };
};
