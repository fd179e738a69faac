// The part of the package's types that the app uses. The whole is some 5,000 lines of them, and comparing collections by it
// takes the type checks most of their time. A method that is missing here is added with its next use.
declare module 'immutable' {
  // The value comes before the key, unlike in entries. The result is unknown because only its
  // truthiness counts.
  type Check<Key, Value> = (value: Value, key: Key) => unknown;
  // Below zero puts the first value ahead, above zero the second; zero keeps their order.
  type Compare<Value> = (one: Value, other: Value) => number;
  type Entries<Key, Value> = Iterable<readonly [Key, Value]>;
  type ById<Value> = { readonly [id: string]: Value };

  /** What all collections can do. */
  interface Collection<Key, Value> {
    readonly size: number;
    /**
     * With a fallback the result is never undefined for lack of the key, hence a signature of its
     * own.
     */
    get<Other>(key: Key, other: Other): Value | Other;
    get(key: Key): Value | undefined;
    /**
     * Tells a missing key from one that holds undefined, which get alone cannot do.
     */
    has(key: Key): boolean;
    isEmpty(): boolean;
    keys(): IterableIterator<Key>;
    values(): IterableIterator<Value>;
    entries(): IterableIterator<[Key, Value]>;
    some(check: Check<Key, Value>): boolean;
    every(check: Check<Key, Value>): boolean;
    find(check: Check<Key, Value>): Value | undefined;
    findLast(check: Check<Key, Value>): Value | undefined;
    count(check?: Check<Key, Value>): number;
    first(): Value | undefined;
    last(): Value | undefined;
    reduce<Result>(change: (result: Result, value: Value, key: Key) => Result, start: Result): Result;
    /**
     * Stops early when the work returns false, so a short arrow function that happens to yield
     * false ends the loop. The number is the count of entries visited.
     */
    forEach(work: Check<Key, Value>): number;
    toList(): List<Value>;
    valueSeq(): List<Value>;
    /**
     * Converts nested collections too, unlike toObject and toArray, which convert only the outer
     * level.
     */
    toJS(): unknown;
  }

  /** Records by their identifiers, in no order. */
  export interface Map<Key, Value> extends Collection<Key, Value>, Iterable<[Key, Value]> {
    /**
     * Changes nothing in place: the result must be used, or the change is lost. The same holds for
     * the other methods that return a collection.
     */
    set(key: Key, value: Value): this;
    /**
     * Levels of the path that don't exist yet are created as maps. Neither path nor value is
     * checked against the record's type.
     */
    setIn(path: Iterable<unknown>, value: unknown): this;
    delete(key: Key): this;
    deleteAll(keys: Iterable<Key>): this;
    remove(key: Key): this;
    clear(): this;
    /**
     * The second argument stands in for a missing key: update('a', 0, (n) => n + 1) on an empty
     * map gives 1 under 'a'.
     */
    update(key: Key, other: Value, change: (value: Value) => Value): this;
    update(key: Key, change: (value: Value | undefined) => Value): this;
    /**
     * For a key that occurs more than once the last value wins; nested values are replaced, not
     * merged.
     */
    merge(...others: readonly (Entries<Key, Value> | ById<Value>)[]): this;
    /**
     * The work gets a temporary copy that changes in place, which saves an intermediate map for
     * each step. That copy must not be kept after the call.
     */
    withMutations(work: (map: this) => unknown): this;
    map<Other>(change: (value: Value, key: Key) => Other): Map<Key, Other>;
    /**
     * Must stand before the plain filter: TypeScript takes the first signature that fits, and the
     * other one would not narrow the values.
     */
    filter<Kind extends Value>(check: (value: Value, key: Key) => value is Kind): Map<Key, Kind>;
    filter(check: Check<Key, Value>): this;
    filterNot(check: Check<Key, Value>): this;
    take(count: number): this;
    /**
     * Sorting gives an ordered map, since a plain one could not keep the result.
     */
    sort(compare?: Compare<Value>): OrderedMap<Key, Value>;
    sortBy<By>(by: (value: Value, key: Key) => By, compare?: Compare<By>): OrderedMap<Key, Value>;
    toObject(): { [key: string]: Value };
    toArray(): [Key, Value][];
    [Symbol.iterator](): IterableIterator<[Key, Value]>;
  }
  export function Map<Key, Value>(entries?: Entries<Key, Value>): Map<Key, Value>;
  export function Map<Value>(byId: ById<Value>): Map<string, Value>;
  // Keeps the literal keys of an object as the key type, so that looking up an unknown one is a
  // type error.
  export function Map<Id extends string, Value>(byId: { readonly [id in Id]?: Value }): Map<Id, Value>;
  export namespace Map {
    export { isMap };
  }

  /** Keeps the order in which records came. */
  export interface OrderedMap<Key, Value> extends Map<Key, Value> {
    /**
     * Repeated from Map so that the result is still known to be ordered.
     */
    map<Other>(change: (value: Value, key: Key) => Other): OrderedMap<Key, Other>;
    filter<Kind extends Value>(check: (value: Value, key: Key) => value is Kind): OrderedMap<Key, Kind>;
    filter(check: Check<Key, Value>): this;
  }
  export function OrderedMap<Key, Value>(entries?: Entries<Key, Value>): OrderedMap<Key, Value>;
  export function OrderedMap<Value>(byId: ById<Value>): OrderedMap<string, Value>;

  export interface List<Value> extends Collection<number, Value>, Iterable<Value> {
    push(...values: readonly Value[]): List<Value>;
    /**
     * Returns the list without its last value, not the value that was removed.
     */
    pop(): List<Value>;
    /**
     * Later values move down by one, so indexes taken before the call no longer fit. A negative
     * index counts from the end.
     */
    delete(index: number): List<Value>;
    min(compare?: Compare<Value>): Value | undefined;
    sort(compare?: Compare<Value>): List<Value>;
    map<Other>(change: (value: Value, index: number) => Other): List<Other>;
    flatMap<Other>(change: (value: Value, index: number) => Iterable<Other>): List<Other>;
    filter(check: Check<number, Value>): List<Value>;
    filterNot(check: Check<number, Value>): List<Value>;
    sortBy<By>(by: (value: Value) => By): List<Value>;
    /**
     * Counts by the result of the function: for 'a', 'b', 'a' and the identity, 'a' is 2 and 'b'
     * is 1.
     */
    countBy<By>(by: (value: Value) => By): Map<By, number>;
    /**
     * Gives -1 when nothing matches.
     */
    findIndex(check: Check<number, Value>): number;
    toArray(): Value[];
    [Symbol.iterator](): IterableIterator<Value>;
  }
  export function List<Value>(values?: Iterable<Value>): List<Value>;
  export function Seq<Value>(values: Iterable<Value>): List<Value>;

  export function isCollection(value: unknown): value is Collection<unknown, unknown>;
  // Also true for an ordered map; where order matters, ask isOrderedMap first.
  export function isMap(value: unknown): value is Map<unknown, unknown>;
  export function isOrderedMap(value: unknown): value is OrderedMap<unknown, unknown>;
  // Turns plain objects into maps and arrays into lists at every level. The result is unknown, so
  // a caller has to narrow or cast it.
  export function fromJS(value: unknown): unknown;
  export function hash(value: unknown): number;
  // Compares collections by content: two separate maps of a to 1 are equal here, though === says
  // they are not.
  export function is(one: unknown, other: unknown): boolean;
}
