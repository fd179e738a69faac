/*
 * Checks when memo calls the wrapped function again and when it answers from its cache. Most cases
 * count the calls of a jest.fn, which takes over its implementation's parameter count, the default
 * key length.
 */
import { memo } from './memo';

describe('memo', () => {
  it('keeps one result per tuple of arguments, records by identity', () => {
    const compute = jest.fn((record: { readonly value: number }, factor: number) => ({
      product: record.value * factor,
    }));
    const remembered = memo(compute);
    const record = { value: 2 };

    expect(remembered(record, 3)).toBe(remembered(record, 3));
    expect(remembered(record, 4)).toEqual({ product: 8 });
    expect(remembered({ value: 2 }, 3)).not.toBe(remembered(record, 3));
    // Six uses, three computations: (record, 3), (record, 4) and the equal but distinct record
    // with 3.
    expect(compute).toHaveBeenCalledTimes(3);
  });

  it('keys on the given length when a parameter has a default value', () => {
    const shade = (color: string, amount = 1): string => `${color}/${amount}`;
    // shade.length is 1, as counting stops at the default value. Without the option, 'blue' with 2
    // would get the result kept for 'blue' with 1.
    const remembered = memo(shade, { length: 2 });

    expect([remembered('blue', 1), remembered('blue', 2), remembered('blue')]).toEqual([
      'blue/1',
      'blue/2',
      'blue/1',
    ]);
  });

  it('works a result out anew once it is too old', () => {
    jest.useFakeTimers();
    const compute = jest.fn(() => 1);
    const remembered = memo(compute, { maxAge: 100 });
    remembered();
    // The age must stay below maxAge: 99 < 100 is still fresh, while 100 < 100 is not.
    jest.advanceTimersByTime(99);
    remembered();
    expect(compute).toHaveBeenCalledTimes(1);
    jest.advanceTimersByTime(1);
    remembered();
    expect(compute).toHaveBeenCalledTimes(2);
    jest.useRealTimers();
  });

  it('forgets what was not asked for the longest', () => {
    const compute = jest.fn((text: string) => text.length);
    const remembered = memo(compute, { max: 2 });
    // The second 'a' makes 'b' the oldest, so 'c' pushes 'b' out. The last 'b' is therefore
    // computed again.
    for (const text of ['a', 'b', 'a', 'c', 'a', 'b']) remembered(text);
    expect(compute.mock.calls.map(([text]) => text)).toEqual(['a', 'b', 'c', 'b']);
  });
});
