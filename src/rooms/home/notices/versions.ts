/** Dotted numbers, with what marks a version that is not quite out yet. */
const VERSION = /^v?(\d+(?:\.\d+)*)(?:-([\w.-]+))?(?:\+.*)?$/;

const parse = (version: string | undefined) => {
  const [, numbers, suffix] = VERSION.exec(version?.trim() ?? '') ?? [];
  return numbers ? { numbers: numbers.split('.').map(Number), isEarly: Boolean(suffix) } : null;
};

/** False for what can't be read as a version. */
export const isOlderVersion = (version: string | undefined, other: string | undefined): boolean => {
  const mine = parse(version);
  const latest = parse(other);
  if (!mine || !latest) return false;
  const length = Math.max(mine.numbers.length, latest.numbers.length);
  for (let place = 0; place < length; place += 1) {
    const difference = (mine.numbers[place] ?? 0) - (latest.numbers[place] ?? 0);
    if (difference) return difference < 0;
  }
  return mine.isEarly && !latest.isEarly;
};
