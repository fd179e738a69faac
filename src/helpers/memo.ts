interface CacheNode {
  /** Records and functions are held weakly: a refetched record takes its results with it. */
  byObject?: WeakMap<object, CacheNode>;
  byValue?: Map<unknown, CacheNode>;
  result?: unknown;
  hasResult?: boolean;
  computedAt?: number;
}

interface MemoOptions {
  /** Milliseconds after which a result is worked out anew at its next use. */
  readonly maxAge?: number;
  /** The most results that are kept. Beyond it goes the one that was not asked for the longest. */
  readonly max?: number;
  /**
   * How many leading arguments form the key. By default the parameters that the function declares: give it whenever
   * one has a default value or is a rest parameter, since JavaScript stops counting there.
   */
  readonly length?: number;
}

// A bundle knows no environment but what was written into it by its name.
const defaultMaxAge =
  Number(process.env.MEMO_DEFAULT_MAX_AGE || process.env.EXPO_PUBLIC_MEMO_DEFAULT_MAX_AGE) || undefined;
let isCacheDisabled = false;

/** Switches caching off for every function wrapped from now on. */
export const disableCache = (): void => {
  isCacheDisabled = true;
};

const isObject = (value: unknown): value is object =>
  (typeof value === 'object' && value !== null) || typeof value === 'function';

const childrenFor = (node: CacheNode, key: unknown): Pick<Map<unknown, CacheNode>, 'get' | 'set'> => {
  if (isObject(key)) {
    node.byObject ??= new WeakMap();
    return node.byObject as unknown as Map<unknown, CacheNode>;
  }
  node.byValue ??= new Map();
  return node.byValue;
};

const nextNode = (node: CacheNode, key: unknown): CacheNode => {
  const children = childrenFor(node, key);
  const known = children.get(key);
  if (known) return known;
  const made: CacheNode = {};
  children.set(key, made);
  return made;
};

/** Notes what was asked for last, and forgets the result that goes beyond the number kept. */
const keepLatest = (kept: Set<CacheNode>, node: CacheNode, max: number): void => {
  kept.delete(node);
  kept.add(node);
  const [oldest] = kept;
  if (kept.size <= max || !oldest) return;
  kept.delete(oldest);
  oldest.hasResult = false;
  oldest.result = undefined;
};

/** Remembers the result for each tuple of arguments, compared by identity (texts and numbers by value). */
export const memo = <Args extends readonly unknown[], Result>(
  compute: (...args: Args) => Result,
  { maxAge = defaultMaxAge, max, length = compute.length }: MemoOptions = {},
): ((...args: Args) => Result) => {
  if (isCacheDisabled) return compute;
  const root: CacheNode = {};
  const kept = new Set<CacheNode>();

  return (...args: Args): Result => {
    let node = root;
    for (let position = 0; position < length; position += 1) node = nextNode(node, args[position]);

    const isFresh = node.hasResult && (!maxAge || Date.now() - (node.computedAt ?? 0) < maxAge);
    if (!isFresh) {
      node.result = compute(...args);
      node.hasResult = true;
      if (maxAge) node.computedAt = Date.now();
    }
    const result = node.result as Result;
    if (max !== undefined) keepLatest(kept, node, max);
    return result;
  };
};

export default memo;
