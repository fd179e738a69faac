/** Texts that people write in a test. Each remembers what its author saw in its place. */
export interface Words {
  readonly write: (...seen: readonly string[]) => string;
  /** Whoever is asked which of two texts counts has read both. */
  readonly see: (word: string, other: string) => void;
  /** Did its author know the earlier text? */
  readonly follows: (word: string, earlier: string) => boolean;
}

export const createWords = (): Words => {
  const seen = new Map<string, Set<string>>();
  const follows = (word: string, earlier: string, passed: Set<string>): boolean => {
    if (word === earlier) return true;
    if (passed.has(word)) return false;
    passed.add(word);
    return [...(seen.get(word) ?? [])].some((before) => follows(before, earlier, passed));
  };
  return {
    write: (...before) => {
      const word = `word ${seen.size + 1}`;
      seen.set(word, new Set(before));
      return word;
    },
    see: (word, other) => seen.get(word)?.add(other),
    follows: (word, earlier) => follows(word, earlier, new Set()),
  };
};
